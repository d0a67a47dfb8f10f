import type { Page } from '@playwright/test';

import { companyWith } from '../../demo/companies';
import type { World } from '../../demo/world';

import type { Write } from './write';

const NORTE = 'estudio-norte';
const inNorte = { as: 'luis', companyId: NORTE };
const norte = (world: World) => companyWith(NORTE, world);

const request = { personId: 'pablo', id: NORTE };
const answering = {
  ...inNorte,
  path: (world: World) => {
    world.followRequests.push({ ...request, at: world.now() });
    return '/follow-requests';
  },
  saysDone: 'No tienes solicitudes',
  saysFailed: 'No pudimos enviar tu respuesta',
};

const inSettings = { ...inNorte, path: '/company-settings' };
/** What isn't saved has a button below it. */
const pageWithout = (testId: string) => (page: Page) =>
  page.getByTestId('company-admin').filter({ hasNot: page.getByTestId(testId) });

export const companySettings: Record<string, Write> = {
  'letting somebody follow the company': {
    ...answering,
    press: [`follow-request-accept-${request.personId}`],
    request: 'POST /api/admin/follow-requests/*/accept',
    done: ({ followedCompanies }) =>
      followedCompanies.filter(({ personId, id }) => personId === request.personId && id === NORTE).length,
  },
  'turning somebody away who asks to follow the company': {
    ...answering,
    press: [`follow-request-reject-${request.personId}`],
    request: 'POST /api/admin/follow-requests/*/reject',
    done: ({ followRequests }) => followRequests.length === 0,
  },
  'changing the description of the company': {
    ...inSettings,
    prepare: (page) => page.getByTestId('settings-company-description').fill('Solo cortes'),
    press: ['settings-company-save-description'],
    request: 'PATCH /api/admin/my-company/description',
    done: (world) => norte(world).description === 'Solo cortes',
    saysDone: pageWithout('settings-company-save-description'),
    saysFailed: 'No pudimos guardar la descripción',
  },
  'changing the address of the company': {
    ...inSettings,
    prepare: (page) => page.getByTestId('settings-company-address').fill('Calle 45 # 12-34'),
    press: ['settings-company-save-address'],
    request: 'PUT /api/admin/my-company/address',
    done: (world) => norte(world).address === 'Calle 45 # 12-34',
    saysDone: pageWithout('settings-company-save-address'),
    saysFailed: 'No pudimos guardar la dirección',
  },
  'changing the number that clients write to': {
    ...inSettings,
    prepare: (page) => page.getByTestId('settings-company-whatsapp').fill('3005556677'),
    press: ['settings-company-save-whatsapp'],
    request: 'PATCH /api/admin/my-company/contact-whatsapp',
    done: (world) => norte(world).whatsApp === '573005556677',
    saysDone: pageWithout('settings-company-save-whatsapp'),
    saysFailed: 'No pudimos guardar el WhatsApp',
  },
  'marking where the company is': {
    ...inSettings,
    prepare: (page) =>
      page
        .getByTestId('settings-company-location')
        .frameLocator('iframe')
        .locator('#map')
        .click({ position: { x: 100, y: 200 } }),
    press: ['settings-company-save-location'],
    request: 'PUT /api/admin/my-company/location',
    done: (world) => norte(world).position?.latitude !== 4.6438,
    saysDone: pageWithout('settings-company-save-location'),
    saysFailed: 'No pudimos guardar la ubicación',
  },
  'changing the photo of the company': {
    ...inSettings,
    prepare: async (page) => {
      page.on('filechooser', (chooser) => chooser.setFiles('assets/icon.png'));
    },
    press: ['settings-company-photo'],
    request: 'POST /api/admin/my-company/photo',
    done: (world) => norte(world).photoBlobId !== '1',
    saysDone: (page) => page.getByTestId('settings-company-photo').locator('img:not([src$="v=1"])'),
    saysFailed: 'No pudimos subir la foto',
  },
  'making the company private': {
    ...inNorte,
    path: '/privacy',
    press: ['privacy-private'],
    isSwitch: true,
    request: 'PUT /api/admin/my-company/privacy',
    done: (world) => norte(world).isPrivate,
    saysDone: (page) => page.getByRole('switch', { name: 'Cuenta privada', checked: true }),
    saysFailed: 'No pudimos guardar el cambio',
  },
  'hiding the prices': {
    ...inNorte,
    path: '/mi-negocio',
    press: ['business-show-prices'],
    isSwitch: true,
    request: 'PATCH /api/admin/my-company/show-prices',
    done: (world) => !norte(world).showPrices,
    saysDone: (page) => page.getByRole('switch', { name: 'Mostrar precios', checked: false }),
    saysFailed: 'No se pudo guardar',
  },
};
