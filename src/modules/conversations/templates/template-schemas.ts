import { z } from 'zod';

/** The texts of a template in one language. */
export interface TemplateCell {
  id: string;
  /** Shared by all languages of a template. */
  templateId: string;
  language: string;
  name: string;
  headerKind: 'none' | 'text' | 'image';
  headerText: string;
  headerImageFileName: string | null;
  body: string;
  footer: string;
  /** Compared as text. */
  updatedAt: string;
}

export const MessageTemplateDtoSchema = z
  .object({
    id: z.string(),
    name: z.string(),
    headerKind: z.enum(['none', 'text', 'image']).catch('none'),
    headerText: z.string().nullable().default(null),
    headerImageFileName: z.string().nullable().default(null),
    body: z.string(),
    footer: z.string().nullable().default(null),
    language: z.string().nullable().default(null),
    translationGroupId: z.string().nullable().default(null),
    updatedAt: z.string().default(''),
  })
  .transform(({ translationGroupId, ...cell }): TemplateCell => ({
    ...cell,
    templateId: translationGroupId ?? cell.id,
    language: cell.language ?? 'es',
    headerText: cell.headerText ?? '',
    footer: cell.footer ?? '',
  }));

/** What makes a message go out, in the order in which it is offered. */
export const TRIGGER_EVENTS = ['NuevoServicio', 'ServicioCobrado'] as const;
export type TriggerEvent = (typeof TRIGGER_EVENTS)[number];

export interface TemplateTrigger {
  id: string;
  serviceId: string;
  serviceName: string;
  eventType: TriggerEvent;
  /** The message is already chosen when staff come to it. */
  defaultSelect: boolean;
}

/** Leaves out the events that this version of the app doesn't know. */
export const TemplateTriggersDtoSchema = z
  .array(
    z.object({
      id: z.string(),
      serviceId: z.string(),
      serviceName: z.string(),
      eventType: z.string(),
      defaultSelect: z.boolean(),
    }),
  )
  .transform((triggers) =>
    triggers.flatMap((trigger): TemplateTrigger[] => {
      const eventType = TRIGGER_EVENTS.find((event) => event === trigger.eventType);
      return eventType ? [{ ...trigger, eventType }] : [];
    }),
  );

export const SendTemplateResultDtoSchema = z.object({ sent: z.boolean() });
