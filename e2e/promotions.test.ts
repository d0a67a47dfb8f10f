import { companyWith } from '../demo/companies';
import { Permission } from '../src/modules/accounts/types';
import { expect, test } from './test';

const NORTE = 'estudio-norte';

test('a promotion gets a rule, follows what colleagues change, and is deleted', async ({
  page,
  server,
  returnAs,
}) => {
  const norte = companyWith(NORTE, server.world);
  const card = (name: string) => page.getByTestId(/^promotion-/).filter({ hasText: name });
  const slider = (name: string) => page.getByRole('slider', { name, exact: true });
  const sheet = page.getByTestId('promotion');
  await returnAs('luis', { companyId: NORTE, path: '/promociones' });
  await expect(card('Semana del color')).toContainText('Servicio Color · −20 % · del ');
  expect(server.received('POST /api/admin/catalog/sync').map(({ body }) => body)).toContainEqual({
    knownHashes: {},
    lists: ['promotions'],
  });

  await page.getByRole('button', { name: 'Nueva promoción' }).click();
  await page.getByTestId('promotion-save').click();
  await expect(page.getByText('Escribe el nombre de la promoción.')).toBeVisible();
  await page.getByTestId('promotion-name').fill('  Martes  ');
  await page.getByTestId('promotion-add-rule').click();
  await page.getByTestId('rule-save').click();
  await expect(page.getByText('Elige a qué se aplica la regla.')).toBeVisible();
  await page.getByRole('radio', { name: 'Un servicio' }).click();
  await page.getByTestId('rule-pick-corte').click();
  // Pressed again, what is chosen stays.
  await page.getByRole('radio', { name: 'Un servicio' }).click();
  await page.getByTestId('rule-value').fill('12,5');
  await page.getByRole('radio', { name: '%' }).click();
  await page.getByRole('radio', { name: 'Recurrente' }).click();
  await page.getByRole('checkbox', { name: 'dom' }).click();
  await page.getByRole('checkbox', { name: 'lun' }).click();
  await page.getByRole('switch', { name: 'Todo el día' }).click();
  await page.getByTestId('rule-save').click();
  await page.getByTestId('promotion-save').click();
  await expect(sheet).toBeHidden();
  await expect(card('Martes')).toContainText('Servicio Corte · −12,5 % · lun dom · 09:00–18:00');
  const nothing = { startAt: null, endAt: null, allDay: false, status: 0, index: 0 };
  const hours = { startTime: '09:00:00', endTime: '18:00:00', daysOfWeek: [0, 1] };
  expect(server.received('POST /api/admin/promotions')[0]?.body).toEqual({
    name: 'Martes',
    description: '',
    status: 0,
    rules: [
      {
        ...nothing,
        ...hours,
        targetType: 1,
        targetId: 'corte',
        scheduleMode: 1,
        discountType: 0,
        value: -12.5,
        isInclude: true,
      },
    ],
  });

  // From one evening to the morning two days later, and beyond the usual hours.
  await card('Martes').click();
  await page.getByTestId('promotion-rule-0').click();
  await page.getByRole('radio', { name: 'Fecha fija' }).click();
  await expect(page.getByText('1 día de vigencia')).toBeVisible();
  const former = norte.promotions.at(-1)!;
  // The calendar has room on a small phone too.
  await page.setViewportSize({ width: 375, height: 667 });
  await page.getByTestId('rule-from').click();
  await page.getByRole('button', { name: 'Siguiente' }).click();
  await expect(page.getByTestId('date-card')).toBeInViewport({ ratio: 1 });
  await page.getByTestId(/^date-.*-15$/).click();
  await expect(page.getByText('1 día de vigencia')).toBeVisible();
  await page.getByTestId('rule-until').click();
  await page.getByTestId(/^date-.*-17$/).click();
  await expect(page.getByText('3 días de vigencia')).toBeVisible();
  await page.getByRole('switch', { name: 'Todo el día' }).click();
  for (let quarter = 0; quarter < 48; quarter++) await slider('Desde la hora').press('ArrowRight');
  await expect(slider('Desde la hora')).toHaveAttribute('aria-valuetext', '21:00');
  for (let quarter = 0; quarter < 24; quarter++) await slider('Hasta la hora').press('ArrowRight');
  await page.getByTestId('rule-save').click();
  await page.getByTestId('promotion-save').click();
  await expect(sheet).toBeHidden();
  expect(former.rules).toMatchObject([
    { startAt: expect.stringContaining('-15T21:00:00'), endAt: expect.stringContaining('-17T23:59:00') },
  ]);

  // What colleagues change shows at once, and one that they have deleted isn't made anew.
  await card('Manos felices').click();
  await page.getByTestId('promotion-name').fill('Manos');
  norte.promotions = norte.promotions.filter(({ name }) => name !== 'Manos felices');
  server.world.journal.update();
  await expect(card('Manos felices')).toHaveCount(0);
  await page.getByTestId('promotion-save').click();
  await expect(page.getByText('Algo cambió mientras editabas.')).toBeVisible();
  await page.getByTestId('promotion-cancel').click();

  // Nor is a colleague's change of the same rule undone.
  await card('Semana del color').click();
  // It may lie where the card was pressed, where a quick second press counts as none.
  await page.getByTestId('promotion-rule-0').press('Enter');
  await page.getByTestId('rule-value').fill('25');
  const [rule] = norte.promotions.find(({ name }) => name === 'Semana del color')!.rules;
  rule!.value = -30;
  server.world.journal.update();
  await expect(card('Semana del color')).toContainText('−30 %');
  await page.getByTestId('rule-save').click();
  await page.getByTestId('promotion-save').click();
  await expect(page.getByText('Alguien más cambió la misma regla')).toBeVisible();
  await page.getByTestId('promotion-cancel').click();
  expect(rule!.value).toBe(-30);

  server.goAway();
  await page.reload();
  await expect(page.getByText('Sin conexión: ves lo último que se sincronizó.')).toBeVisible();
  await expect(card('Martes')).toBeVisible();
});

test('who may only read promotions changes none, and others don’t get there', async ({
  page,
  server,
  returnAs,
}) => {
  const marta = companyWith(NORTE, server.world).staff.find(({ personId }) => personId === 'marta')!;
  marta.rights = [Permission.PromotionsRead];
  await returnAs('marta', { companyId: NORTE, path: '/promociones' });
  await page.getByText('Manos felices').click();
  await expect(page.getByTestId('promotion-cancel')).toBeVisible();
  await expect(page.getByTestId('promotion-name')).not.toBeEditable();
  await expect(page.getByTestId('promotion-rule-0')).toContainText('Servicio — · −$ 8.000');
  for (const name of ['Guardar', '+ Agregar regla', 'Eliminar promoción', 'Nueva promoción']) {
    await expect(page.getByRole('button', { name })).toHaveCount(0);
  }
  marta.rights = [Permission.BookingsReadOwn];
  await returnAs('marta', { companyId: NORTE, path: '/promociones' });
  await expect(page).toHaveURL('/hoy');
});
