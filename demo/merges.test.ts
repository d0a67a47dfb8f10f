import { act, renderHook } from '@testing-library/react-native';

import { SqliteRowStore } from '#/core/database/row-store';
import { HttpClient } from '#/core/http/http-client';
import type { Infrastructure } from '#/core/infrastructure';
import type { TranslatedText } from '#/core/texts/translated-text';
import type { Toggles } from '#/core/toggles';
import { useSaveAbsence } from '#/features/staff/agenda/absence/use-absence-writes';
import { useSaveFlowMessage } from '#/features/staff/conversations/data/use-flow-message-writes';
import { useHoursRangeForm } from '#/features/staff/schedules/hours/use-hours-range-form';
import { useSaveRow } from '#/features/staff/schedules/use-row-writes';
import {
  type AgendaAccess,
  createAgendaModule,
  type DayOff,
  type HoursRange,
  agendaWindow,
} from '#/modules/agenda';
import { type ArtistSave, createBusinessCatalogModule, type TermsEdits } from '#/modules/business-catalog';
import { createClientsModule, type PackageTemplateSave } from '#/modules/clients';
import { createCompanyOperationsModule } from '#/modules/company-operations';
import {
  createConversationsModule,
  draftOfFlowMessage,
  draftOfTemplate,
  findFlowMessage,
  type FlowMessage,
  groupTemplates,
  type TemplateDraft,
} from '#/modules/conversations';
import { createPromotionsModule, emptyRule, type Promotion, type PromotionRule } from '#/modules/promotions';
import { createTeamModule } from '#/modules/team';
import { withContainer } from '#/testing/with-container';

import { inDays } from './schedule';
import { createDemoServer, type DemoServer } from './server';

const NORTE = 'estudio-norte';

let server: DemoServer;
let app: ReturnType<typeof companyModules>;

beforeEach(async () => {
  await new SqliteRowStore().clearOthers('', '');
  server = await createDemoServer();
  app = companyModules(await server.listen());
});
afterEach(() => server.close());

function companyModules(apiBaseUrl: string) {
  const { accessToken } = server.sessions.start('staff', { sub: 'luis', companyId: NORTE });
  const tokens = { getValidAccessToken: async () => accessToken };
  const staffSessionRepository = tokens as Infrastructure['staffSessionRepository'];
  const staffHttpClient = new HttpClient(apiBaseUrl, tokens);
  const infrastructure = {
    apiBaseUrl,
    staffHttpClient,
    staffSessionRepository,
    rowStore: new SqliteRowStore(),
  };
  const agenda = createAgendaModule(infrastructure);
  return {
    ...agenda,
    ...createBusinessCatalogModule(infrastructure, agenda),
    ...createClientsModule({ ...infrastructure, ledgerHttpClient: staffHttpClient }),
    ...createCompanyOperationsModule(infrastructure),
    ...createConversationsModule(infrastructure),
    ...createPromotionsModule(infrastructure),
    ...createTeamModule(infrastructure),
  };
}

const byId = <Item extends { id: string }>(items: readonly Item[], id: string) =>
  items.find((item) => item.id === id)!;
const artist = async () => byId(await app.getMyArtistsUseCase.execute(NORTE), 'marta');
const terms = () => app.syncArtistServiceTermsUseCase.execute(NORTE, 'marta');
const categories = async () => (await app.getServiceCategoryChoicesUseCase.execute(NORTE)).selectedIds;
const service = async () => byId((await app.getMyBusinessCatalogUseCase.execute(NORTE)).services, 'corte');
const client = async () =>
  (await app.syncClientsUseCase.execute(NORTE)).find(({ clientId }) => clientId === 'ana')!;
const template = async () => byId(await app.syncPackageTemplatesUseCase.execute(NORTE), 'mes-de-manos');
const promotion = async () => byId(await app.syncPromotionsUseCase.execute(NORTE), 'semana-del-color');
const squad = async () => byId(await app.syncSquadsUseCase.execute(NORTE), 'manos');
const role = async () => (await app.syncRolesUseCase.execute(NORTE)).roles.find(({ isSystem }) => !isSystem)!;
const operations = () => app.syncCompanyOperationsUseCase.execute(NORTE);

const agendaAccess = { owner: { companyId: NORTE }, context: { hours: true } } as AgendaAccess;
const hoursRange = async () =>
  (await app.syncCalendarListsUseCase.execute(NORTE, agendaAccess.context)).hoursRanges[0]!;
async function switchDay(range: HoursRange, day: number) {
  const { result } = renderHook(
    () => ({
      form: useHoursRangeForm(range),
      saving: useSaveRow(agendaAccess, 'hoursRanges', range, app.saveHoursRangeUseCase),
    }),
    withContainer(app),
  );
  act(() => result.current.form.toggleDay(day));
  await act(() => result.current.saving.mutateAsync(result.current.form.edit));
}

const absence = async () => {
  const dayOffs = await app.syncAgendaDayOffsUseCase.execute(NORTE, agendaWindow(inDays(0)));
  return byId(dayOffs, 'meeting');
};
async function saveAbsence(opened: DayOff, changes: Partial<DayOff>) {
  const { result } = renderHook(() => useSaveAbsence(agendaAccess, opened), withContainer(app));
  const { id: _, ...fields } = { ...opened, ...changes };
  await act(() => result.current.mutateAsync({ ...fields, untilDate: null }));
}

const messageTemplate = async () => {
  const templates = groupTemplates(await app.syncTemplatesUseCase.execute(NORTE));
  return draftOfTemplate(byId(templates, 'cuidados-color'), 'es', 'es');
};
const saveTemplate = (shown: TemplateDraft, changes: Partial<TemplateDraft>) =>
  app.saveTemplateUseCase.execute({
    companyId: NORTE,
    cellId: 'cuidados-color',
    templateId: 'cuidados-color',
    language: 'es',
    shown,
    draft: { ...shown, ...changes },
    allowedTokens: null,
  });

const flowMessage = async () =>
  findFlowMessage(await app.syncFlowsUseCase.execute(NORTE, 'es', 'es'), 'visit-confirmation')!;
async function saveFlowMessage({ key, kind, ...texts }: FlowMessage, changes: Partial<FlowMessage>) {
  const { result } = renderHook(() => useSaveFlowMessage(NORTE), withContainer(app));
  const shown = draftOfFlowMessage({ key, kind, ...texts });
  const save = {
    key,
    kind,
    language: 'es',
    shown,
    draft: { ...shown, ...changes },
    allowedTokens: null,
  };
  await act(() => result.current.mutateAsync(save));
}

const changeRules = (opened: Promotion, change: (rules: PromotionRule[]) => PromotionRule[]) =>
  app.savePromotionUseCase.execute(NORTE, { promotion: opened, changes: { rules: change(opened.rules) } });
const cheaper = (rule: PromotionRule): PromotionRule => ({ ...rule, magnitude: 30 });
const newRule: PromotionRule = { ...emptyRule(), targetId: 'manos', magnitude: 5 };

type Translate = (id: string, text: Partial<TranslatedText>) => Promise<void>;
const translating = (translate: Translate) => ({
  save: ({ id }: { id: string }, text: Partial<TranslatedText>) => translate(id, text),
  theirs: { name: 'Nom', description: 'Texte' },
  ours: { name: 'Nom neuf' },
  both: { translations: { fr: { name: 'Nom neuf', description: 'Texte' } } },
});

interface Form<Opened, Changes> {
  open: () => Promise<Opened>;
  save: (opened: Opened, changes: Changes) => Promise<unknown>;
  /** What a colleague saves while the form is open. */
  theirs: Changes;
  ours: Changes;
  both: object;
}

function form<Opened, Changes>({ open, save, theirs, ours, both }: Form<Opened, Changes>) {
  return async () => {
    const opened = await open();
    await save(opened, theirs);
    await save(opened, ours);
    expect(await open()).toMatchObject(both);
  };
}

test.each<[string, () => Promise<void>]>([
  [
    'services of an artist',
    form({
      open: artist,
      save: ({ id }, draft: ArtistSave['draft']) => app.saveArtistUseCase.execute(NORTE, { id, draft }),
      theirs: { services: { corte: false }, phone: '573001112233' },
      ours: { services: { cejas: true } },
      both: {
        phone: '573001112233',
        serviceIds: ['cepillado', 'hidratacion', 'color', 'raiz', 'balayage', 'cejas'],
      },
    }),
  ],
  [
    'terms of an artist',
    form({
      open: terms,
      save: (opened, corte: TermsEdits[string]) =>
        app.setArtistServiceTermsUseCase.execute(NORTE, {
          artistId: 'marta',
          serviceIds: opened.map(({ serviceId }) => serviceId),
          edits: { corte },
        }),
      theirs: { commissionValue: 9000, commissionType: 'fixed' },
      ours: { priceOverride: 50_000 },
      both: { 0: { priceOverride: 50_000, commissionValue: 9000, commissionType: 'fixed' } },
    }),
  ],
  [
    'categories, which a colleague has put in another order',
    form({
      open: categories,
      save: (formerIds, change: (ids: string[]) => string[]) =>
        app.setServiceCategoriesUseCase.execute(NORTE, { formerIds, ids: change(formerIds) }),
      theirs: (ids) => ids.toReversed(),
      ours: (ids) => [...ids, 'masajes'],
      both: ['mirada', 'manos', 'color', 'cabello', 'masajes'],
    }),
  ],
  [
    'days of an hours range',
    form({ open: hoursRange, save: switchDay, theirs: 0, ours: 6, both: { daysOfWeek: [1, 2, 3, 4, 5] } }),
  ],
  [
    'fields of a client',
    form({
      open: client,
      save: (opened, typed: object) => app.updateClientUseCase.execute(NORTE, opened, typed),
      theirs: { name: 'Anita' },
      ours: { language: 'fr' },
      both: { name: 'Anita', language: 'fr' },
    }),
  ],
  [
    'services of a package',
    form({
      open: template,
      save: (opened, changes: PackageTemplateSave['changes']) =>
        app.savePackageTemplateUseCase.execute(NORTE, { template: opened, changes }),
      theirs: { services: { pedicure: false } },
      ours: { services: { corte: true }, name: 'Mes' },
      both: { name: 'Mes', serviceIds: ['manicure', 'semipermanente', 'corte'] },
    }),
  ],
  [
    'rules of a promotion',
    form({
      open: promotion,
      save: changeRules,
      theirs: ([color, root]) => [cheaper(color!), root!, newRule],
      ours: ([color, root]) => [color!, cheaper(root!)],
      both: { rules: [{ magnitude: 30 }, { magnitude: 30 }, { targetId: 'manos' }] },
    }),
  ],
  [
    'members of a squad',
    form({
      open: squad,
      save: ({ id, name, leaderId }, members: Toggles) =>
        app.saveSquadUseCase.execute(NORTE, {
          id,
          start: { name, leaderId, memberIds: [] },
          edits: { members },
        }),
      theirs: { camilo: false },
      ours: { marta: true },
      both: { members: [{ id: 'valentina' }, { id: 'marta' }] },
    }),
  ],
  [
    'languages of the company',
    form({
      open: operations,
      save: (shown, changes: object) =>
        app.saveCompanyOperationsUseCase.execute(NORTE, { ...shown, ...changes }, shown),
      theirs: { supportedLanguages: ['es', 'en'] },
      ours: { supportedLanguages: ['es', 'fr'] },
      both: { supportedLanguages: ['es'] },
    }),
  ],
  [
    'fields of an absence',
    form({
      open: absence,
      save: saveAbsence,
      theirs: { description: 'Reunión', date: inDays(40) },
      ours: { endTime: '08:30' },
      both: { description: 'Reunión', date: inDays(40), endTime: '08:30' },
    }),
  ],
  [
    'texts of a message template',
    form({
      open: messageTemplate,
      save: saveTemplate,
      theirs: { footer: 'Hasta pronto', name: 'Color' },
      ours: { body: 'Hola' },
      both: { footer: 'Hasta pronto', name: 'Color', body: 'Hola' },
    }),
  ],
  [
    'texts of a message of the assistant',
    form({
      open: flowMessage,
      save: saveFlowMessage,
      theirs: { body: '¿Vienes?', buttons: ['Claro', 'No puedo'] },
      ours: { footer: 'Hasta pronto', buttons: ['Sí, voy', 'Cancelar'] },
      both: { body: '¿Vienes?', footer: 'Hasta pronto', buttons: ['Claro', 'Cancelar'] },
    }),
  ],
  [
    'texts of a service in another language',
    form({
      open: service,
      ...translating((id, text) => app.saveServiceTranslationUseCase.execute(NORTE, id, 'fr', text)),
    }),
  ],
  [
    'name of a package in another language, which is saved as it was',
    form({
      open: template,
      save: ({ id }, typed: Partial<TranslatedText>) =>
        app.savePackageTemplateTranslationUseCase.execute(NORTE, id, 'fr', typed),
      theirs: { name: 'Mois' },
      ours: {},
      both: { translations: { fr: { name: 'Mois' } } },
    }),
  ],
  [
    'texts of a promotion in another language',
    form({
      open: promotion,
      ...translating((id, text) => app.savePromotionTranslationUseCase.execute(NORTE, id, 'fr', text)),
    }),
  ],
  [
    'texts of a role in another language',
    form({
      open: role,
      ...translating((id, text) => app.saveRoleTranslationUseCase.execute(NORTE, id, 'fr', text)),
    }),
  ],
])('%s: what two people change at the same time is kept', (_, merge) => merge());

test('a package never covers all services because each of two people has taken out one', async () => {
  const opened = await template();
  const takeOut = (...ids: string[]) =>
    app.savePackageTemplateUseCase.execute(NORTE, {
      template: opened,
      changes: { services: Object.fromEntries(ids.map((id) => [id, false])) },
    });
  await takeOut('manicure', 'pedicure');
  await takeOut('semipermanente');
  expect(await template()).toMatchObject({ serviceIds: ['manicure', 'pedicure'] });
});

test('when a colleague has changed the same rule, nothing is saved; a rule that is saved already stays', async () => {
  const opened = await promotion();
  const change = ([color, root]: PromotionRule[]) => [cheaper(color!), root!, newRule];
  await changeRules(opened, change);
  await changeRules(opened, change);
  await expect(changeRules(opened, ([, root]) => [root!])).rejects.toMatchObject({ problem: 'rule-changed' });
  expect(await promotion()).toMatchObject({
    rules: [{ magnitude: 30 }, { magnitude: 20 }, { targetId: 'manos' }],
  });
});
