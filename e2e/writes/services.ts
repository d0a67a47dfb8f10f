import type { Page } from '@playwright/test';

import { companyWith } from '../../demo/companies';
import type { World } from '../../demo/world';

import { pageWithout } from './page-without';
import type { Write } from './write';

const NORTE = 'estudio-norte';
const serviceOf = (id: string, world: World) =>
  companyWith(NORTE, world).services.find((service) => service.id === id)!;

const here = {
  as: 'luis',
  companyId: NORTE,
  saysFailed: 'No se pudo guardar',
};
const saysClosed = (page: Page) => pageWithout(page, 'service-form');

export const services: Record<string, Write> = {
  'adding a service': {
    ...here,
    path: '/service-form?categoryId=mirada',
    prepare: async (page) => {
      await page.getByTestId('service-name').fill('Tinte de cejas');
      await page.getByTestId('service-price').fill('25.000');
    },
    press: ['service-save'],
    request: 'POST /api/admin/my-business/services',
    done: (world) =>
      companyWith(NORTE, world).services.filter(({ name }) => name === 'Tinte de cejas').length,
    saysDone: saysClosed,
  },
  'changing a service': {
    ...here,
    path: '/service-form?serviceId=corte',
    prepare: (page) => page.getByTestId('service-price').fill('50.000'),
    press: ['service-save'],
    request: 'PUT /api/admin/my-business/services/*',
    done: (world) => serviceOf('corte', world).price === 50_000,
    saysDone: saysClosed,
  },
  "removing a service's photo": {
    ...here,
    path: '/service-form?serviceId=corte',
    press: ['service-photo-remove'],
    request: 'DELETE /api/admin/services/*/photo',
    done: (world) => serviceOf('corte', world).photoBlobId === null,
    saysDone: 'Agregar foto',
    saysFailed: 'Quitar foto',
    looksFailedBefore: true,
  },
  'deleting a service': {
    ...here,
    path: (world) => {
      world.bookings = world.bookings.filter(({ serviceId }) => serviceId !== 'lifting');
      return '/service-form?serviceId=lifting';
    },
    press: ['service-delete', 'alert-button-1'],
    request: 'DELETE /api/admin/my-business/services/*',
    done: (world) => !serviceOf('lifting', world),
    saysDone: saysClosed,
  },
  'pausing a service': {
    ...here,
    path: '/my-services',
    press: ['my-service-corte-visible'],
    isSwitch: true,
    request: 'PATCH /api/admin/my-business/services/*/visibility',
    done: (world) => !serviceOf('corte', world).isActive,
    saysDone: 'Pausado',
  },
  'translating a service': {
    ...here,
    path: '/service-language?serviceId=corte&language=fr',
    prepare: (page) => page.getByTestId('service-translation-name').fill('Coupe sur mesure'),
    press: ['service-translation-save'],
    request: 'PUT /api/admin/services/*/translations/fr',
    done: (world) => serviceOf('corte', world).translations.fr?.name === 'Coupe sur mesure',
    saysDone: (page) => pageWithout(page, 'service-language-form'),
  },
};
