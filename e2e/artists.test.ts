import { choosePhoto } from './choose-photo';
import { expect, test } from './test';

test('an artist is invited once, though the photo fails at first; own terms are changed only when they are known', async ({
  page,
  server,
  returnAs,
}) => {
  const { employees } = server.world.companies[0]!;
  const form = page.getByTestId('artist-form');
  const save = page.getByTestId('artist-save');
  await returnAs('luis', { companyId: 'estudio-norte', path: '/my-artists' });
  await page.getByTestId('my-artists-add').click();
  await save.click();
  await expect(form.getByRole('alert')).toHaveText([/Escribe el nombre/, /Escribe el correo/]);
  // What is missing may be far above the button.
  await expect(page.getByTestId('artist-name')).toBeFocused();
  await expect(page.getByText('Escribe el nombre')).toBeInViewport();
  await page.getByTestId('artist-name').fill('Nadia Paz');
  await save.scrollIntoViewIfNeeded();
  await save.click();
  await expect(page.getByTestId('artist-email')).toBeFocused();
  await page.getByTestId('artist-email').fill(' Nadia@Example.com');
  await page.getByTestId('artist-service-corte').click();
  await page.getByTestId('artist-terms-corte').click();
  await page.getByTestId('artist-terms-has-commission').click();
  await page.getByTestId('artist-terms-commission').fill('101');
  await page.getByTestId('artist-terms-apply').click();
  await expect(page.getByText('El porcentaje va de 0 a 100.')).toBeVisible();
  await page.getByTestId('artist-terms-commission').fill('12,5');
  await page.getByTestId('artist-terms-apply').click();
  await expect(page.getByTestId('artist-service-corte')).toContainText('Comisión 12,5');
  await choosePhoto(page, 'artist-photo');

  const acceptPhotos = server.when('POST /api/admin/employees/*/photo', { status: 409 });
  await save.click();
  await expect(page.getByText('No pudimos guardar. Intenta de nuevo.')).toBeVisible();
  await page.keyboard.press('Escape');
  acceptPhotos();
  await save.click();
  await expect(page.getByText('Le llegará un correo a nadia@example.com')).toBeVisible();
  await page.keyboard.press('Escape');
  const nadia = employees.at(-1)!;
  await expect(page.getByTestId(`my-artist-${nadia.id}`)).toContainText(
    'Nadia Paz1 servicio · CabelloInvitada',
  );
  expect(employees.filter(({ name }) => name === 'Nadia Paz')).toEqual([nadia]);
  expect(nadia).toMatchObject({
    photoBlobId: expect.any(String),
    commissions: { corte: { value: 12.5, type: 0 } },
  });

  const answerTerms = server.when('POST /api/admin/catalog/sync', { status: 409 });
  await page.getByTestId('my-artist-ines').click();
  const editTerms = page.getByTestId('artist-terms-color');
  const readTermsAgain = form.getByRole('button', { name: 'Intentar de nuevo' }).first();
  await expect(readTermsAgain).toBeVisible();
  await expect(editTerms).toBeDisabled();
  answerTerms();
  await readTermsAgain.click();
  await editTerms.click();
  await page.getByTestId('artist-terms-duration').fill('90');
  await page.getByTestId('artist-terms-apply').click();
  await expect(page.getByTestId('artist-email')).not.toBeEditable();
  employees[1]!.name = 'Inés Lara';
  // A colleague takes the service from her meanwhile, then gives it back.
  const { services } = employees[1]!;
  employees[1]!.services = services.filter(({ serviceId }) => serviceId !== 'color');
  await save.click();
  await expect(page.getByText('Algo cambió mientras editabas')).toBeVisible();
  await page.keyboard.press('Escape');
  employees[1]!.services = services;
  await save.click();
  await expect(form).toBeHidden();
  expect(employees[1]).toMatchObject({
    name: 'Inés Lara',
    services: expect.arrayContaining([{ serviceId: 'color', price: 160_000, durationMinutes: 90 }]),
    commissions: { color: { value: 45, type: 0 }, corte: { value: 45, type: 0 } },
  });

  // Nobody takes away their own rights, nor before others' changes are heard of again.
  server.when('POST /hubs/calendar/negotiate', { status: 503 });
  await page.reload();
  await page.getByTestId('my-artists-add').click();
  await page.getByTestId('artist-name').fill('Luis');
  await page.getByTestId('artist-email').fill('luis@example.com');
  await save.scrollIntoViewIfNeeded();
  await save.click();
  await expect(form).toBeHidden();
  for (const [id, canAssign] of [
    ['ines', true],
    [employees.at(-1)!.id, false],
  ] as const) {
    await page.getByTestId(`my-artist-${id}`).click();
    await expect(page.getByTestId('artist-active')).toBeVisible();
    await expect(page.getByTestId('artist-role-row')).toBeVisible({ visible: canAssign });
    await page.getByTestId('artist-form-back').click();
  }

  await page.getByTestId('my-artist-camilo').click();
  await page.getByTestId('artist-active').click();
  await page.getByTestId('alert-button-1').click();
  await expect(page.getByTestId('my-artist-camilo')).toContainText('Desactivada');

  await page.goto('/artist-form?artistId=nobody');
  await expect(page.getByTestId('my-artists')).toBeVisible();

  // She may only see who works there.
  await returnAs('ines', { companyId: 'estudio-norte', path: '/my-artists' });
  await expect(page.getByTestId('my-artist-marta')).toBeVisible();
  await expect(page.getByTestId('my-artists').getByRole('button')).toHaveCount(1);
});

test('a change of the WhatsApp message leaves the other languages as they are by then', async ({
  page,
  server,
  returnAs,
}) => {
  const company = server.world.companies[0]!;
  company.services = [];
  company.whatsAppMessages = { es: 'Hola, quiero agendar {servicio} con {artista}', en: 'Hello' };
  const spanish = page.getByTestId('whatsapp-message-es');
  const answer = server.when('GET /api/admin/my-business/catalog', { status: 409 });
  await returnAs('luis', { companyId: company.id, path: '/whatsapp-message' });
  await expect(page.getByTestId('whatsapp-message').getByText('No pudimos cargar tu negocio.')).toBeVisible();
  await expect(spanish).toBeHidden();
  answer();
  await page.getByTestId('retry').click();
  await expect(page.getByTestId('whatsapp-message-preview')).toContainText(
    'Hola, quiero agendar Corte de dama con Laura',
  );
  company.whatsAppMessages.en = 'Hello there';
  await spanish.fill(' Buenas ');
  await page.getByTestId('whatsapp-message-save').click();
  await expect(spanish).toBeHidden();
  expect(company.whatsAppMessages).toEqual({ es: 'Buenas', en: 'Hello there' });
});
