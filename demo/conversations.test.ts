import { act, renderHook } from '@testing-library/react-native';

import { SqliteRowStore } from '#/core/database/row-store';
import { HttpClient } from '#/core/http/http-client';
import { NewRecordInDoubtError } from '#/core/query/save-new-record';
import {
  useResetFlowMessage,
  useSaveFlowMessage,
} from '#/features/staff/conversations/data/use-flow-message-writes';
import {
  useDeleteTemplate,
  useDeleteTemplateCell,
  useSaveTemplate,
} from '#/features/staff/conversations/data/use-template-writes';
import {
  useAddTemplateTriggers,
  useDeleteTemplateTrigger,
} from '#/features/staff/conversations/data/use-trigger-writes';
import {
  createConversationsModule,
  draftOfFlowMessage,
  EMPTY_TEMPLATE_DRAFT,
  findFlowMessage,
  groupTemplates,
  templateLanguageState,
  TRIGGER_EVENTS,
} from '#/modules/conversations';
import { withContainer } from '#/testing/with-container';

import { createDemoServer, type DemoServer } from './server';

jest.mock('#/platform/form-file', () => jest.requireActual('#/platform/form-file.web'));

const NORTE = 'estudio-norte';
const COLOUR = 'cuidados-color';
const photo = { uri: 'data:image/jpeg,seen', fileName: 'photo-1-0.jpg', mimeType: 'image/jpeg' };
const draft = { ...EMPTY_TEMPLATE_DRAFT, name: '  Corte  ', body: ' Hola {{nombre}} ' };
const isNew = {
  cellId: null,
  templateId: null,
  language: 'es',
  allowedTokens: new Set(['nombre']),
  shown: EMPTY_TEMPLATE_DRAFT,
};

let server: DemoServer;
let address: string;
let luis: ReturnType<typeof messagesOf>;

beforeEach(async () => {
  await new SqliteRowStore().clearOthers('', '');
  server = await createDemoServer();
  address = await server.listen();
  luis = messagesOf('luis');
});
afterEach(() => server.close());

function messagesOf(personId: string) {
  const { accessToken } = server.sessions.start('staff', { sub: personId, companyId: NORTE });
  const client = new HttpClient(address, { getValidAccessToken: async () => accessToken });
  return createConversationsModule({ staffHttpClient: client, rowStore: new SqliteRowStore() });
}

function useWrites() {
  return {
    save: useSaveTemplate(NORTE).mutateAsync,
    erase: useDeleteTemplateCell(NORTE).mutateAsync,
    eraseAll: useDeleteTemplate(NORTE).mutateAsync,
    addTriggers: useAddTemplateTriggers(NORTE, COLOUR).mutateAsync,
    deleteTrigger: useDeleteTemplateTrigger(NORTE, COLOUR).mutateAsync,
    saveFlow: useSaveFlowMessage(NORTE).mutateAsync,
    resetFlow: useResetFlowMessage(NORTE).mutateAsync,
  };
}

const templates = async () => groupTemplates(await luis.syncTemplatesUseCase.execute(NORTE));
const sent = (requests: string) => server.received(requests).map(({ body }) => body);

test('a translation is outdated until it is saved again, under the name that the template has by then', async () => {
  const states = async () => {
    const template = (await templates()).find(({ id }) => id === COLOUR)!;
    return [template.name, ...['en', 'fr'].map((code) => templateLanguageState(template, code, 'es'))];
  };
  expect(await states()).toEqual(['Cuidados del color', 'outdated', 'missing']);
  const { result } = renderHook(useWrites, withContainer(luis));
  const ofColour = { ...isNew, templateId: COLOUR, draft };
  await act(() => result.current.save({ ...ofColour, cellId: 'cuidados-color-en', language: 'en' }));
  await act(() => result.current.save({ ...ofColour, language: 'fr' }));
  expect(await states()).toEqual(['Corte', 'translated', 'translated']);
  expect(sent('POST */translations')).toEqual([
    { language: 'fr', headerKind: 'none', headerText: null, body: 'Hola {{nombre}}', footer: null },
  ]);
  await expect(messagesOf('marta').syncTemplatesUseCase.execute(NORTE)).rejects.toMatchObject({
    status: 403,
  });
});

test('a new template whose picture was not saved is gone on with', async () => {
  const count = (await templates()).length;
  const { result } = renderHook(useWrites, withContainer(luis));
  const withPicture = { ...draft, headerKind: 'image', headerText: '{{unfinished}}' } as const;
  const save = () =>
    act(() => result.current.save({ ...isNew, draft: withPicture, photo }).catch((error) => error));
  server.when('POST */header-image', { status: 500, times: 1 });
  expect(await save()).toMatchObject({ name: 'PhotoNotSavedError' });
  await save();
  const added = (await templates()).find(({ name }) => name === 'Corte')!;
  expect([...added.cells.values()]).toEqual([
    expect.objectContaining({ headerKind: 'image', headerImageFileName: photo.fileName }),
  ]);
  expect(await templates()).toHaveLength(count + 1);
  expect(sent('POST /api/message-templates')).toEqual([
    { name: 'Corte', headerKind: 'image', headerText: null, body: 'Hola {{nombre}}', footer: null },
  ]);
});

test('a template is offered for each service at each event, as far as this version knows them', async () => {
  const [known] = server.world.messageTriggers;
  server.world.messageTriggers.push({ ...known!, id: 'later', eventType: 'CitaCancelada' as never });
  const { result } = renderHook(useWrites, withContainer(luis));
  const added = { serviceIds: ['corte', 'raiz'], defaultSelect: false };
  const events = [...TRIGGER_EVENTS];
  await act(() => result.current.addTriggers({ ...added, events }));
  expect(sent('POST */triggers')).toEqual([{ ...added, eventTypes: ['NuevoServicio', 'ServicioCobrado'] }]);
  const triggers = await luis.getTemplateTriggersUseCase.execute(NORTE, COLOUR);
  expect(triggers.map(({ serviceName }) => serviceName)).toEqual([
    'Color',
    'Corte',
    'Corte',
    'Retoque de raíz',
    'Retoque de raíz',
  ]);
});

test('a template is deleted with the language that others have just added, and again after a failure', async () => {
  await templates();
  const [text] = server.world.messageTexts.filter(({ templateId }) => templateId === COLOUR);
  server.world.messageTexts.push({ ...text!, id: 'cuidados-color-fr', language: 'fr' });
  const { result } = renderHook(useWrites, withContainer(luis));
  server.when('DELETE *-en', { status: 500, times: 1 });
  const eraseAll = () => act(() => result.current.eraseAll(COLOUR).catch((error) => error));
  expect(await eraseAll()).toMatchObject({ status: 500 });
  expect(await eraseAll()).toBeUndefined();
  expect((await templates()).map(({ id }) => id)).not.toContain(COLOUR);
});

test('a write fails when the server has not done it, and not when only its answer was lost', async () => {
  await templates();
  const flows = await luis.syncFlowsUseCase.execute(NORTE, 'es', 'es');
  const { kind, ...message } = findFlowMessage(flows, 'visit-confirmation')!;
  const shown = draftOfFlowMessage({ kind, ...message });
  const { result } = renderHook(useWrites, withContainer(luis));
  const { save, erase, addTriggers, deleteTrigger, saveFlow, resetFlow } = result.current;
  const writeAll = () =>
    act(() =>
      Promise.allSettled([
        save({ ...isNew, draft }),
        save({ ...isNew, cellId: 'opinion-corte', templateId: 'opinion-corte', draft }),
        save({ ...isNew, templateId: 'opinion-corte', language: 'en', draft }),
        erase('cuidados-semipermanente'),
        addTriggers({ serviceIds: ['corte', 'raiz'], events: ['NuevoServicio'], defaultSelect: false }),
        deleteTrigger('cuidados-color-color'),
        saveFlow({
          key: message.key,
          language: 'es',
          kind,
          allowedTokens: null,
          shown,
          draft: { ...shown, body: '¿Vienes, {{nombre}}?' },
        }),
        resetFlow({ key: 'visit-reminder', language: 'en' }),
      ]),
    );
  const treat = (treatment: object) => {
    const lifts = ['POST', 'PUT', 'DELETE'].map((method) => server.when(`${method} *`, treatment));
    return () => lifts.forEach((lift) => lift());
  };

  const lift = treat({ status: 500 });
  expect(new Set((await writeAll()).map(({ status }) => status))).toEqual(new Set(['rejected']));
  lift();
  treat({ isLost: true });
  expect((await writeAll()).filter(({ status }) => status === 'rejected')).toEqual([]);
  expect((await templates()).filter(({ name }) => name === 'Corte')).toHaveLength(2);
  const after = await luis.syncFlowsUseCase.execute(NORTE, 'es', 'fr');
  expect(findFlowMessage(after, message.key)).toMatchObject({
    body: '¿Vienes, {{nombre}}?',
    overriddenLanguages: ['es'],
  });
  expect(findFlowMessage(after, 'visit-reminder')).toMatchObject({ overriddenLanguages: [] });
});

test('a template of which nobody knows whether it was saved is looked for before it is saved again', async () => {
  await templates();
  const { result } = renderHook(useWrites, withContainer(luis));
  const save = () => result.current.save({ ...isNew, draft }).catch((error) => error);
  server.when('POST /api/message-templates', { isLost: true });
  let comeBack = () => {};
  const firstTry = await act(async () => {
    const saved = save();
    while (sent('POST /api/message-templates').length === 0) {
      await new Promise((resolve) => setTimeout(resolve, 10));
    }
    comeBack = server.when('GET */sync', { status: 503 });
    return saved;
  });
  expect(firstTry).toBeInstanceOf(NewRecordInDoubtError);
  comeBack();
  expect(await act(save)).toMatchObject({ name: 'Corte' });
  expect(sent('POST /api/message-templates')).toHaveLength(1);
});
