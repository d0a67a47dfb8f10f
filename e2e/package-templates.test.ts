import { companyWith } from '../demo/companies';
import { expect, test } from './test';

test('a package is added, translated, changed and deleted; what is missing is said', async ({
  page,
  server,
  returnAs,
}) => {
  const norte = companyWith('estudio-norte', server.world);
  const stored = () => norte.packageTemplates.find(({ name }) => name === 'Diez lavados');
  const form = page.getByTestId('package-template');
  const save = page.getByTestId('package-template-save');
  await returnAs('luis', { companyId: 'estudio-norte', path: '/bonos' });

  await page.getByTestId('package-templates-add').click();
  await save.click();
  await expect(form).toContainText('Escribe el nombre del bono.');
  await page.getByTestId('package-template-name').fill('  Diez lavados ');
  await page.getByTestId('package-template-value').fill('120');
  await save.click();
  await expect(form).toContainText('Un descuento en porcentaje no puede pasar de 100 %.');
  // Another unit begins anew.
  await page.getByTestId('package-template-unit-amount').click();
  await expect(page.getByTestId('package-template-value')).toHaveValue('');
  await page.getByTestId('package-template-value').fill('15000');
  await page.getByTestId('package-template-max').fill('0');
  await save.click();
  await expect(form).toContainText('El número de servicios tiene que ser al menos 1.');
  await page.getByTestId('package-template-max').fill('1a0');
  await page.getByTestId('package-template-days-0').click();
  await page.getByTestId('package-template-services-corte').click();
  await save.click();
  await expect(form).toBeHidden();
  expect(stored()).toMatchObject({
    durationType: null,
    maxServices: 10,
    discountType: 1,
    value: -15000,
    isInclude: true,
    status: 0,
    serviceIds: ['corte'],
  });

  const card = page.getByTestId(`package-template-${stored()!.id}`);
  await expect(card).toContainText('Servicios: 10 · $ 15.000 de descuento · A elegir al asignar');
  await expect(card).toContainText('Cubre 1 servicio · se aplica por defecto');
  await card.click();
  await expect(page.getByTestId('package-template-value')).toHaveValue('15.000');
  await page.getByTestId('package-template-active').click();
  await page.getByTestId('package-template-language-en').click();
  await page.getByTestId('package-template-translation-name').fill('Ten washes');
  await page.getByTestId('package-template-translation-save').click();
  // What was changed before is still there.
  await expect(page.getByTestId('package-template-language-en')).toContainText('Traducida');
  await save.click();
  await expect(card).toContainText('Inactivo');

  await card.click();
  await page.getByTestId('package-template-delete').click();
  await page.getByTestId('alert-button-1').click();
  await expect(card).toBeHidden();
  expect(stored()).toBeUndefined();
});
