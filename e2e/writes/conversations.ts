import type { Page } from '@playwright/test';

import type { World } from '../../demo/world';
import { choosePhoto } from '../choose-photo';

import { pageWithout } from './page-without';
import type { Write } from './write';

const here = {
  as: 'luis',
  companyId: 'estudio-norte',
  saysFailed: (page: Page) => page.getByRole('alert'),
};
const saysClosed = (form: string) => (page: Page) => pageWithout(page, form);
const textOf = (id: string, { messageTexts }: World) => messageTexts.find((text) => text.id === id);
const ownText = (language: string, { ownFlowTexts }: World) =>
  ownFlowTexts.find((text) => text.key === 'visit-reminder' && text.language === language);

export const conversations: Record<string, Write> = {
  'adding a template': {
    ...here,
    path: '/plantilla?id=new',
    prepare: async (page) => {
      await page.getByTestId('template-name').fill('Cumpleaños');
      await page.getByTestId('template-body').fill('¡Feliz cumpleaños!');
    },
    press: ['template-save'],
    request: 'POST /api/message-templates',
    done: ({ messageTexts }) => messageTexts.filter(({ name }) => name === 'Cumpleaños').length,
    saysDone: saysClosed('template-form'),
  },
  'changing a template': {
    ...here,
    path: '/plantilla?id=opinion-corte',
    prepare: (page) => page.getByTestId('template-body').fill('¿Te gustó?'),
    press: ['template-save'],
    request: 'PUT /api/message-templates/*',
    done: (world) => textOf('opinion-corte', world)?.body === '¿Te gustó?',
    saysDone: saysClosed('template-form'),
  },
  'translating a template': {
    ...here,
    path: '/plantilla?id=opinion-corte&language=fr',
    prepare: (page) => page.getByTestId('template-copy-base').click(),
    press: ['template-save'],
    request: 'POST /api/message-templates/*/translations',
    done: ({ messageTexts }) => messageTexts.filter(({ language }) => language === 'fr').length,
    saysDone: saysClosed('template-form'),
  },
  'giving a template a picture': {
    ...here,
    path: '/plantilla?id=opinion-corte',
    prepare: async (page) => {
      await page.getByTestId('template-header-kind-image').click();
      await choosePhoto(page, 'template-image-pick');
      await page.getByText(/^Imagen: photo-/).waitFor();
    },
    press: ['template-save'],
    request: 'POST /api/message-templates/*/header-image',
    done: (world) => Boolean(textOf('opinion-corte', world)?.image),
    saysDone: saysClosed('template-form'),
  },
  'deleting a translation': {
    ...here,
    path: '/plantilla?id=cuidados-color&language=en',
    press: ['template-remove-translation', 'alert-button-1'],
    request: 'DELETE /api/message-templates/*',
    done: (world) => !textOf('cuidados-color-en', world),
    saysDone: saysClosed('template-form'),
  },
  'deleting a template': {
    ...here,
    path: '/plantilla?id=cuidados-semipermanente',
    press: ['template-delete', 'alert-button-1'],
    request: 'DELETE /api/message-templates/*',
    done: (world) => !textOf('cuidados-semipermanente', world),
    saysDone: saysClosed('template-form'),
  },
  'offering a template with a service': {
    ...here,
    path: '/plantilla-eventos?id=opinion-corte',
    prepare: async (page) => {
      await page.getByTestId('trigger-services-color').click();
      await page.getByTestId('trigger-event-NuevoServicio').click();
    },
    press: ['trigger-add'],
    request: 'POST /api/message-templates/*/triggers',
    done: ({ messageTriggers }) =>
      messageTriggers.filter(({ eventType }) => eventType === 'NuevoServicio').length,
    saysDone: 'Eventos configurados: 2',
  },
  'no longer offering a template with a service': {
    ...here,
    path: '/plantilla-eventos?id=cuidados-color',
    press: ['trigger-remove-cuidados-color-color', 'alert-button-1'],
    request: 'DELETE /api/message-templates/triggers/*',
    done: ({ messageTriggers }) => !messageTriggers.some(({ id }) => id === 'cuidados-color-color'),
    saysDone: 'Todavía no hay eventos.',
  },
  "changing the assistant's message": {
    ...here,
    path: '/flujo-mensaje?key=visit-reminder',
    prepare: (page) => page.getByTestId('flow-body').fill('Hoy nos vemos, {{nombre}}.'),
    press: ['flow-save'],
    request: 'PUT /api/admin/flows/messages/*',
    done: (world) => Boolean(ownText('es', world)),
    saysDone: saysClosed('flow-form'),
  },
  "going back to the assistant's own message": {
    ...here,
    path: '/flujo-mensaje?key=visit-reminder&language=en',
    press: ['flow-reset', 'alert-button-1'],
    request: 'DELETE /api/admin/flows/messages/*',
    done: (world) => !ownText('en', world),
    saysDone: saysClosed('flow-form'),
  },
};
