import { Permission } from '../src/modules/accounts/types';

import { companyWith } from '../demo/companies';
import { expect, test } from './test';

const FLOW = 'PUT /api/admin/flows/messages/*';
const IMAGE = 'POST /api/message-templates/*/header-image';

test("staff write the assistant's messages and their own, with a picture, in each language, and say when they are offered", async ({
  page,
  server,
  returnAs,
}) => {
  const { world } = server;
  // The screens below the open one are on the page as well.
  const shown = (testId: string | RegExp) => page.getByTestId(testId).filter({ visible: true });
  const choose = async (...testIds: string[]) => {
    for (const testId of testIds) await shown(testId).click();
  };
  const sent = (requests: string) => server.received(requests).map(({ body }) => body);

  await returnAs('luis', { companyId: 'estudio-norte', path: '/clientes' });
  await choose('clients-segment-conversations', 'conversations-flows', 'flow-message-visit-confirmation');
  await shown('flow-body').fill('¿Confirmas tu cita?');
  await shown('flow-button-0').fill(' Sí ');
  await shown('flow-button-1').fill('No');
  await shown('flow-footer').fill('Responde con el número');
  await choose('flow-button-add', 'flow-save');
  await expect(page.getByRole('alert')).toHaveText('Escribe el texto de todos los botones.');
  expect(sent(FLOW)).toEqual([]);
  await choose('flow-button-remove-2', 'flow-save');
  await expect(shown('flow-form')).toBeHidden();
  expect(sent(FLOW)).toEqual([
    {
      content:
        '{"type":"button","body":"¿Confirmas tu cita?","buttons":[{"id":"1","label":"Sí"},{"id":"2","label":"No"}],"footer":"Responde con el número"}',
      language: 'es',
    },
  ]);
  await choose('flow-message-visit-confirmation', 'flow-languages-en');
  await expect(shown('flow-original')).toContainText('¿Confirmas tu cita?1: Sí2: No');
  await shown('flow-body').fill('Coming?');
  await choose('flow-save');
  await expect(shown('flow-languages-en')).toContainText('Personalizado');
  await choose('flow-languages-en', 'flow-reset', 'alert-button-1');
  await expect(shown('flow-languages-en')).toContainText('Por defecto');
  expect(world.ownFlowTexts.map(({ key, language }) => `${key} ${language}`)).toEqual([
    'visit-reminder en',
    'visit-confirmation es',
  ]);

  // A colleague changes the other answer meanwhile.
  await shown('flow-button-1').fill('No puedo');
  const confirmation = world.ownFlowTexts.at(-1)!;
  confirmation.content = confirmation.content.replace('Sí', 'Claro');
  world.journal.update();
  await expect(shown('flow-button-0')).toHaveValue('Claro');
  await choose('flow-save');
  await expect(shown('flow-form')).toBeHidden();
  expect(world.ownFlowTexts.at(-1)!.content).toMatch(/Claro.*No puedo/);

  // Whoever leaves before it is saved stays where they are by then.
  await choose('flow-message-visit-reminder');
  await shown('flow-body').fill('Hoy nos vemos.');
  const saved = page.waitForResponse(/visit-reminder/);
  const answer = server.when(FLOW, { delayMs: 60_000, times: 1 });
  await choose('flow-save', 'flow-back', 'flow-message-waitlist-offer');
  answer();
  await saved;
  await page.waitForTimeout(700);
  await expect(page).toHaveURL('/flujo-mensaje?key=waitlist-offer');

  await page.goto('/plantillas');
  await choose('templates-new', 'template-header-kind-text');
  await shown('template-name').fill('  Corte  ');
  await shown('template-header').fill('*Hola*');
  await shown('template-body').fill(' Hola {{nombre}} ');
  await choose('template-save');
  await expect(shown(/^template-/).filter({ hasText: /^Corte/ })).toContainText(
    'Con encabezadoESEN · FaltaFR · Falta',
  );
  expect(sent('POST /api/message-templates')).toEqual([
    { name: 'Corte', headerKind: 'text', headerText: 'Hola', body: 'Hola {{nombre}}', footer: null },
  ]);

  await choose('templates-new', 'template-header-kind-image');
  await shown('template-name').fill('Promo');
  await shown('template-body').fill('Ven a vernos');
  const chooser = page.waitForEvent('filechooser');
  await choose('template-image-pick');
  // Nothing is saved before the picture is there.
  await choose('template-save');
  await (await chooser).setFiles('assets/icon.png');
  await expect(shown('template-image')).toContainText('photo-');
  server.when(IMAGE, { status: 409, times: 1 });
  await choose('template-save');
  await expect(page.getByRole('alert')).toContainText('No pudimos guardar el cambio.');
  await expect(shown('template-image')).toContainText('photo-');
  await choose('template-save');
  await expect(shown('template-form')).toBeHidden();
  await expect(page).toHaveURL('/plantillas');
  expect(world.messageTexts.filter(({ name }) => name === 'Promo')).toMatchObject([
    { headerKind: 'image', image: { fileName: expect.stringContaining('photo-') } },
  ]);

  // What a colleague changes meanwhile shows where nothing was typed.
  await choose('template-opinion-corte');
  await shown('template-footer').fill('Gracias');
  Object.assign(
    world.messageTexts.find(({ id }) => id === 'opinion-corte')!,
    {
      body: '¿Volverás?',
      updatedAt: world.now(),
    },
  );
  world.journal.update();
  await expect(shown('template-body')).toHaveValue('¿Volverás?');
  await expect(shown('template-footer')).toHaveValue('Gracias');
  await choose('template-events', 'trigger-services-corte', 'trigger-services-cepillado');
  await choose('trigger-event-NuevoServicio', 'trigger-event-ServicioCobrado', 'trigger-default');
  await choose('trigger-add');
  await expect(page.getByText('Eventos configurados: 4')).toBeVisible();
  await expect(shown('trigger-services-corte')).not.toBeChecked();
  await expect(page.getByRole('switch')).not.toBeChecked();
  await expect(shown('trigger-add')).toBeDisabled();
  expect(sent('POST /api/message-templates/*/triggers')).toEqual([
    {
      serviceIds: ['corte', 'cepillado'],
      eventTypes: ['NuevoServicio', 'ServicioCobrado'],
      defaultSelect: false,
    },
  ]);
  await choose('template-events-back');

  const luis = companyWith('estudio-norte', world).staff.find(({ personId }) => personId === 'luis')!;
  const rights = [Permission.ClientsRead, Permission.MessageTemplatesRead, Permission.FlowsRead];
  Object.assign(luis, { isOwner: false, rights });
  await choose('template-save');
  await expect(page.getByRole('alert')).toHaveText('No tienes permiso para hacer esto.');
  await expect(shown('template-footer')).toHaveValue('Gracias');

  await returnAs('luis', { companyId: 'estudio-norte', path: '/plantillas' });
  await expect(shown('templates-new')).toBeHidden();
  await choose('template-cuidados-color');
  await expect(shown('template-body')).not.toBeEditable();
  await expect(shown('template-languages-en')).toContainText('Desactualizada');
  for (const id of ['template-save', 'template-delete', 'template-body-bar']) {
    await expect(shown(id)).toBeHidden();
  }
});
