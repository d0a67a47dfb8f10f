import type { Page } from '@playwright/test';

import type { World } from '../../demo/world';
import { choosePhoto } from '../choose-photo';

import { pageWithout } from './page-without';
import type { Write } from './write';

const NORTE = 'estudio-norte';
const inNorte = { as: 'luis', companyId: NORTE, saysFailed: 'No pudimos publicar' };
const saysClosed = (testId: string) => (page: Page) => pageWithout(page, testId);
/** The newest one, which stands first. */
const workOfMarta = ({ posts }: World) => posts.find(({ id }) => id === `${NORTE}-1`);
const feed = (world: World) => {
  Object.assign(workOfMarta(world)!, { employeeId: 'marta', createdAt: world.now() });
  return '/business-posts';
};
const menu = `post-more-${NORTE}-1`;

export const content: Record<string, Write> = {
  'publishing a post': {
    ...inNorte,
    path: '/new-post',
    prepare: async (page) => {
      await choosePhoto(page, 'new-post-photo-1');
      await page.getByTestId('new-post-caption').fill('Recién\nsalida');
      await page.getByTestId('post-category-cabello').click();
    },
    press: ['new-post-publish'],
    request: 'POST /api/admin/posts',
    done: ({ posts }) => posts.filter(({ caption }) => caption?.startsWith('Recién')).length,
    saysDone: saysClosed('new-post-screen'),
  },
  'publishing a story': {
    ...inNorte,
    path: '/new-story',
    prepare: async (page) => {
      await choosePhoto(page, 'new-story-photo');
      await page.getByTestId('photo-text-editor-close').click();
      await page.getByTestId('post-category-cabello').click();
    },
    press: ['new-story-publish'],
    adds: true,
    request: 'POST /api/admin/posts',
    done: ({ posts }) =>
      posts.filter(({ expiresAt, images }) => expiresAt && images[0]!.id.length === 36).length,
    saysDone: saysClosed('new-story-screen'),
  },
  'changing the text of a post': {
    ...inNorte,
    path: feed,
    prepare: async (page) => {
      await page.getByTestId(menu).click();
      await page.getByRole('button', { name: 'Editar descripción' }).click();
      await page.getByTestId('edit-caption-text').fill('Otra vez');
    },
    press: ['edit-caption-save'],
    request: 'PATCH /api/admin/posts/*/caption',
    done: (world) => workOfMarta(world)?.caption === 'Otra vez',
    saysDone: saysClosed('edit-caption-screen'),
    saysFailed: 'No pudimos guardar la descripción',
  },
  'hiding a post': {
    ...inNorte,
    path: feed,
    press: [menu, 'Ocultar'],
    request: 'PATCH /api/admin/posts/*/hidden',
    done: (world) => workOfMarta(world)!.isHidden,
    saysDone: (page) => page.getByTestId(`post-hidden-${NORTE}-1`),
    saysFailed: 'No se pudo guardar',
  },
  'deleting a post': {
    ...inNorte,
    path: feed,
    press: [menu, 'Eliminar', 'Eliminar'],
    request: 'DELETE /api/admin/posts/*',
    done: (world) => !workOfMarta(world),
    saysDone: saysClosed(`post-card-${NORTE}-1`),
    saysFailed: 'No se pudo guardar',
  },
};
