import type { z } from 'zod';

import type {
  MessageTemplateDtoSchema,
  TriggerEvent,
} from '../src/modules/conversations/templates/template-schemas';

import { tell } from './agenda';
import { fillIn } from './message-variables';
import type { Booking } from './records';
import type { World } from './world';

/** What a company tells its clients, in one language. The first of a template gives the template its id. */
export interface MessageText {
  id: string;
  companyId: string;
  templateId: string;
  language: string;
  name: string;
  headerKind: 'none' | 'text' | 'image';
  headerText: string | null;
  image: { fileName: string; blobId: string } | null;
  body: string;
  footer: string | null;
  updatedAt: string;
}

/** Where the staff are offered to send a template. */
export interface MessageTrigger {
  id: string;
  companyId: string;
  templateId: string;
  serviceId: string;
  eventType: TriggerEvent;
  defaultSelect: boolean;
}

/** Estudio Norte's: one is outdated in English and missing in French. */
export function createMessageTexts(): MessageText[] {
  const text = (id: string, name: string, body: string, details: Partial<MessageText> = {}): MessageText => ({
    id,
    name,
    body,
    companyId: 'estudio-norte',
    templateId: id,
    language: 'es',
    headerKind: 'none',
    headerText: null,
    image: null,
    footer: null,
    updatedAt: '2026-05-02T10:00:00.000Z',
    ...details,
  });
  const colour = {
    headerKind: 'text',
    headerText: 'Tu color, como el primer día',
    footer: 'El equipo de Estudio Norte',
  } as const;
  return [
    text(
      'cuidados-color',
      'Cuidados del color',
      'Hola {{nombre}}, gracias por venir.\n\n' +
        '• Espera *dos días* antes de lavar tu cabello.\n• Usa champú _sin sulfatos_.',
      { ...colour, updatedAt: '2026-06-10T10:00:00.000Z' },
    ),
    text(
      'cuidados-color-en',
      'Cuidados del color',
      'Hi {{nombre}}, thank you for coming.\n\n• Wait *two days* before you wash your hair.',
      { ...colour, templateId: 'cuidados-color', language: 'en', headerText: 'Your colour, like day one' },
    ),
    text(
      'cuidados-semipermanente',
      'Cuidados de tus uñas',
      'Usa guantes con los productos de limpieza, y vuelve en *tres semanas* para el retiro.',
    ),
    text(
      'opinion-corte',
      '¿Cómo te fue con el corte?',
      'Cuéntanos qué tal quedó, {{nombre}}: leemos todo lo que nos escribes.',
    ),
  ];
}

export function createMessageTriggers(): MessageTrigger[] {
  const charged = (templateId: string, serviceId: string, defaultSelect: boolean): MessageTrigger => ({
    id: `${templateId}-${serviceId}`,
    companyId: 'estudio-norte',
    templateId,
    serviceId,
    eventType: 'ServicioCobrado',
    defaultSelect,
  });
  return [
    charged('cuidados-color', 'color', true),
    charged('cuidados-semipermanente', 'semipermanente', true),
    charged('opinion-corte', 'corte', false),
  ];
}

/** A template has the name of the text that was changed last. */
export function templateName({ messageTexts }: World, templateId: string): string {
  const texts = messageTexts.filter((text) => text.templateId === templateId);
  return texts.sort((a, b) => (a.updatedAt < b.updatedAt ? 1 : -1))[0]?.name ?? '';
}

export function describeText(text: MessageText) {
  const { id, templateId, language, name, headerKind, headerText, image, body, footer, updatedAt } = text;
  return {
    id,
    language,
    name,
    headerKind,
    headerText,
    body,
    footer,
    updatedAt,
    translationGroupId: templateId === id ? null : templateId,
    headerImageFileName: image?.fileName ?? null,
  } satisfies z.input<typeof MessageTemplateDtoSchema>;
}

/** Of the chosen messages, a booking sends those of its own service. */
export function sendMessages(world: World, booking: Booking, chosenIds: readonly string[]): void {
  const { companyId, serviceId } = booking;
  for (const trigger of world.messageTriggers) {
    const isChosen = chosenIds.includes(trigger.id) && trigger.companyId === companyId;
    if (isChosen && trigger.serviceId === serviceId) sendTemplate(world, booking, trigger.templateId);
  }
}

/** In the client's language, or else in the one that the template began in. */
function sendTemplate(world: World, booking: Booking, templateId: string): void {
  const { personId, companyId } = booking;
  const texts = world.messageTexts.filter((text) => text.templateId === templateId);
  const language = world.people.find(({ id }) => id === personId)?.language;
  const text = texts.find((other) => other.language === language) ?? texts[0];
  if (!text) return;
  const { headerText, body, footer, image } = text;
  tell(world, {
    personId,
    companyId,
    type: 'ServiceEvent',
    message: {
      title: fillIn(headerText ?? text.name, booking, world),
      body: fillIn(body, booking, world),
      footer: footer ? fillIn(footer, booking, world) : undefined,
      imageBlobId: image?.blobId,
    },
  });
}
