import type { Page } from '@playwright/test';

import type { World } from '../../demo/world';
import { choosePhoto } from '../choose-photo';

import { pageWithout } from './page-without';
import type { Write } from './write';

const here = { as: 'luis', companyId: 'estudio-norte', saysFailed: 'No se pudo guardar' };
const salon = ({ companies }: World) => companies.find(({ id }) => id === here.companyId)!;
const artist = (id: string, world: World) => salon(world).employees.find((employee) => employee.id === id)!;
const change = { ...here, saysDone: (page: Page) => pageWithout(page, 'artist-form') };

export const artists: Record<string, Write> = {
  'adding an artist': {
    ...here,
    path: '/artist-form',
    prepare: async (page) => {
      await page.getByTestId('artist-name').fill('Nadia Paz');
      await page.getByTestId('artist-email').fill('nadia@example.com');
    },
    press: ['artist-save'],
    request: 'POST /api/admin/my-business/artists',
    done: (world) => salon(world).employees.filter(({ name }) => name === 'Nadia Paz').length,
    saysDone: 'Invitación enviada',
  },
  'changing an artist': {
    ...change,
    path: '/artist-form?artistId=marta',
    prepare: (page) => page.getByTestId('artist-name').fill('Marta Gil'),
    press: ['artist-save'],
    request: 'PUT /api/admin/my-business/artists/*',
    done: (world) => artist('marta', world).name === 'Marta Gil',
  },
  'giving an artist a photo': {
    ...change,
    path: '/artist-form?artistId=marta',
    prepare: async (page) => {
      await choosePhoto(page, 'artist-photo');
    },
    press: ['artist-save'],
    request: 'POST /api/admin/employees/*/photo',
    done: (world) => artist('marta', world).photoBlobId !== '1',
  },
  'giving an artist a price': {
    ...change,
    path: '/artist-form?artistId=marta',
    prepare: async (page) => {
      await page.getByTestId('artist-terms-corte').click();
      await page.getByTestId('artist-terms-price').fill('50000');
      await page.getByTestId('artist-terms-apply').click();
    },
    press: ['artist-save'],
    request: 'PUT /api/admin/employees/*/services',
    done: (world) => artist('marta', world).services.some(({ price }) => price === 50_000),
    saysFailed: (page) => page.getByText(/^No se pud/),
  },
  'deactivating an artist': {
    ...change,
    path: '/artist-form?artistId=marta',
    press: ['artist-active', 'alert-button-1'],
    request: 'PATCH /api/admin/my-business/artists/*/active',
    done: (world) => !artist('marta', world).isActive,
  },
  'changing the WhatsApp message': {
    ...here,
    path: '/whatsapp-message',
    prepare: (page) => page.getByTestId('whatsapp-message-es').fill('Buenas'),
    press: ['whatsapp-message-save'],
    request: 'PUT /api/admin/my-company/whatsapp-message',
    done: (world) => salon(world).whatsAppMessages.es === 'Buenas',
    saysDone: (page) => pageWithout(page, 'whatsapp-message'),
  },
};
