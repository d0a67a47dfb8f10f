import type { Write } from './write';

const NORTE = 'estudio-norte';

export const serviceCategories: Record<string, Write> = {
  'choosing a category of services': {
    as: 'luis',
    companyId: NORTE,
    path: '/service-categories',
    press: ['category-belleza-unas'],
    isSwitch: true,
    request: 'PUT /api/admin/categories',
    done: ({ companies }) =>
      companies.find(({ id }) => id === NORTE)!.categories.some(({ id }) => id === 'unas'),
    saysDone: (page) => page.getByTestId('chosen-category-unas'),
    saysFailed: 'No se pudo guardar',
  },
};
