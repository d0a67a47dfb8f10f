import type { Page } from '@playwright/test';

import { ONE_TIME_CODE } from '../../demo/one-time-codes';
import { openTab } from '../test';

import type { Write } from './write';

const firstScreen = (page: Page) => openTab(page, 'Inicio');

export const account: Record<string, Write> = {
  'changing the name': {
    as: 'ana',
    path: '/edit-profile',
    prepare: (page) => page.getByTestId('settings-name').fill('Ana Ríos'),
    press: ['settings-save'],
    request: 'PUT /api/clients/me',
    done: ({ people }) => people[0]?.name === 'Ana Ríos',
    saysDone: (page) =>
      page.getByTestId('edit-profile-scroll').filter({ hasNot: page.getByTestId('settings-save') }),
    saysFailed: 'No pudimos guardar tus datos',
  },
  'completing the profile': {
    isAlone: true,
    as: 'noa',
    path: '/',
    prepare: async (page) => {
      await page.getByTestId('complete-profile-name-input').fill('Noa');
      await page.getByTestId('complete-profile-phone-input').fill('3001112233');
    },
    press: ['complete-profile-submit-button'],
    request: 'PUT /api/clients/me',
    done: ({ people }) => people[1]?.name === 'Noa',
    saysDone: 'Antes de seguir',
    saysFailed: 'No pudimos guardar tus datos.',
  },
  'accepting new terms': {
    isAlone: true,
    as: 'pablo',
    path: '/',
    prepare: (page) => page.getByRole('checkbox').click(),
    press: ['accept-terms-submit'],
    request: 'POST /api/clients/me/terms-acceptance',
    done: ({ people }) => 2 - people.find(({ id }) => id === 'pablo')!.termsToAccept.length,
    saysDone: firstScreen,
    saysFailed: 'No se pudo guardar tu aceptación.',
  },
  'merging two accounts': {
    isAlone: true,
    as: 'luis',
    path: '/merge-account?phone=573004445566',
    prepare: async (page) => {
      await page.getByTestId('merge-send-button').click();
      await page.getByTestId('merge-code-input').fill(ONE_TIME_CODE);
    },
    press: ['merge-confirm-button'],
    adds: true,
    request: 'POST /api/clients/merge',
    done: ({ people }) => people.every(({ id }) => id !== 'ana'),
    saysDone: firstScreen,
    saysFailed: 'No pudimos unir tus cuentas.',
  },
  'asking for the deletion': {
    isAlone: true,
    as: 'ana',
    path: '/delete-account',
    prepare: async (page) => {
      await page.getByTestId('delete-account-send-code').click();
      await page.getByTestId('delete-account-code').fill(ONE_TIME_CODE);
      await page.getByTestId('delete-account-type').fill('ELIMINAR');
    },
    press: ['delete-account-confirm'],
    request: 'POST /api/clients/me/delete-account',
    done: ({ deletions }) => deletions.has('ana'),
    saysDone: 'Solicitud enviada',
    saysFailed: 'No pudimos pedir la eliminación.',
  },
  'keeping the account after all': {
    isAlone: true,
    as: 'eva',
    path: '/',
    press: ['deletion-pending-cancel'],
    request: 'DELETE /api/clients/me/delete-account',
    done: ({ deletions }) => !deletions.has('eva'),
    saysDone: firstScreen,
    saysFailed: 'No pudimos cancelarla.',
  },
};
