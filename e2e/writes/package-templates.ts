import type { Page } from '@playwright/test';

import { companyWith } from '../../demo/companies';
import type { World } from '../../demo/world';

import { pageWithout } from './page-without';
import type { Write } from './write';

const NORTE = 'estudio-norte';
const templatesOf = (world: World) => companyWith(NORTE, world).packageTemplates;
const cortes = (world: World) => templatesOf(world).find(({ id }) => id === 'cortes');

const here = {
  as: 'luis',
  companyId: NORTE,
  path: '/bonos',
  saysFailed: (page: Page) => page.getByTestId('package-template').getByRole('alert'),
};
const saysClosed = (page: Page) => pageWithout(page, 'package-template');

export const packageTemplates: Record<string, Write> = {
  'adding a package to sell': {
    ...here,
    prepare: async (page) => {
      await page.getByTestId('package-templates-add').click();
      await page.getByTestId('package-template-name').fill('Diez lavados');
      await page.getByTestId('package-template-value').fill('10');
    },
    press: ['package-template-save'],
    request: 'POST /api/admin/package-templates',
    done: (world) => templatesOf(world).filter(({ name }) => name === 'Diez lavados').length,
    saysDone: saysClosed,
  },
  'changing a package to sell': {
    ...here,
    prepare: async (page) => {
      await page.getByTestId('package-template-cortes').click();
      await page.getByTestId('package-template-name').fill('Diez cortes');
    },
    press: ['package-template-save'],
    request: 'PUT /api/admin/package-templates/*',
    done: (world) => cortes(world)?.name === 'Diez cortes',
    saysDone: saysClosed,
  },
  'translating a package to sell': {
    ...here,
    prepare: async (page) => {
      await page.getByTestId('package-template-cortes').click();
      await page.getByTestId('package-template-language-fr').click();
      await page.getByTestId('package-template-translation-name').fill('Dix coupes');
    },
    press: ['package-template-translation-save'],
    request: 'PUT /api/admin/package-templates/*/translations/fr',
    done: (world) => cortes(world)?.translations?.fr?.name === 'Dix coupes',
    saysDone: (page) => page.getByTestId('package-template-name'),
    saysFailed: (page) => page.getByTestId('package-template-translation').getByRole('alert'),
  },
  'deleting a package to sell': {
    ...here,
    prepare: (page) => page.getByTestId('package-template-cortes').click(),
    press: ['package-template-delete', 'alert-button-1'],
    request: 'DELETE /api/admin/package-templates/*',
    done: (world) => !cortes(world),
    saysDone: saysClosed,
  },
};
