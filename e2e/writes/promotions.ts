import type { Page } from '@playwright/test';

import type { World } from '../../demo/world';

import { pageWithout } from './page-without';
import type { Write } from './write';

const inNorte = { as: 'luis', companyId: 'estudio-norte', path: '/promociones' };
const saysFailed = (page: Page) => page.getByTestId('promotion').getByRole('alert');
const promotionsOf = ({ companies }: World) => companies[0]!.promotions;
const manosFelices = (world: World) => promotionsOf(world).find(({ id }) => id === 'manos-felices');
const listWithoutSheet = (page: Page) => pageWithout(page, 'promotion');
const open = (page: Page) => page.getByTestId('promotion-manos-felices').click();

export const promotions: Record<string, Write> = {
  'adding a promotion': {
    ...inNorte,
    prepare: async (page) => {
      await page.getByTestId('promotions-add').click();
      await page.getByTestId('promotion-name').fill('Martes');
      await page.getByTestId('promotion-add-rule').click();
      await page.getByTestId('rule-pick-cabello').click();
      await page.getByTestId('rule-value').fill('10');
      await page.getByTestId('rule-save').click();
    },
    press: ['promotion-save'],
    request: 'POST /api/admin/promotions',
    done: (world) => promotionsOf(world).filter(({ name }) => name === 'Martes').length,
    saysDone: (page) => listWithoutSheet(page).getByText('Martes', { exact: true }),
    saysFailed,
  },
  'changing a promotion': {
    ...inNorte,
    prepare: async (page) => {
      await open(page);
      await page.getByTestId('promotion-name').fill('Manos');
    },
    press: ['promotion-save'],
    request: 'PUT /api/admin/promotions/*',
    done: (world) => manosFelices(world)?.name === 'Manos',
    saysDone: (page) => listWithoutSheet(page).getByText('Manos', { exact: true }),
    saysFailed,
  },
  'translating a promotion': {
    ...inNorte,
    prepare: async (page) => {
      await open(page);
      await page.getByTestId('promotion-language-en').click();
      await page.getByTestId('promotion-translation-name').fill('Happy hands');
    },
    press: ['promotion-translation-save'],
    request: 'PUT /api/admin/promotions/*/translations/en',
    done: (world) => manosFelices(world)?.translations?.en?.name === 'Happy hands',
    saysDone: (page) => page.getByTestId('promotion-language-en').getByText('Traducida'),
    saysFailed: (page) => page.getByTestId('promotion-translation').getByRole('alert'),
  },
  'deleting a promotion': {
    ...inNorte,
    prepare: open,
    press: ['promotion-delete', 'Eliminar'],
    request: 'DELETE /api/admin/promotions/*',
    done: (world) => !manosFelices(world),
    saysDone: (page) => pageWithout(page, 'promotion-manos-felices'),
    saysFailed,
  },
};
