import { z } from 'zod';

import { jsonOrNull } from '#/core/http/json-or-null';
import { readableList } from '#/core/sync/readable-list';
import { type MessageVariable, MessageVariableDtoSchema } from '#/modules/conversations/variable-schema';

/** The texts of a message as the server keeps them, which is as JSON. */
const MessageContentDtoSchema = z.object({
  type: z.string(),
  text: z.string().optional(),
  body: z.string().optional(),
  header: z.string().nullish(),
  footer: z.string().nullish(),
  buttons: z.array(z.object({ id: z.string(), label: z.string() })).optional(),
});

const FlowMessageDtoSchema = z
  .object({
    key: z.string(),
    label: z.string(),
    kind: z.enum(['text', 'button']).catch('text'),
    content: z.string(),
    isOverridden: z.boolean(),
    variables: z.array(MessageVariableDtoSchema).default([]),
    language: z.string().nullable().default(null),
    defaultFooter: z.string().nullable().default(null),
    overriddenLanguages: z.array(z.string()).nullish(),
  })
  .transform(({ content, overriddenLanguages, ...message }) => ({
    ...message,
    ...textsIn(content, message.kind),
    overriddenLanguages: overriddenLanguages ?? [],
  }));

export const FlowGroupDtoSchema = z.object({
  flowKey: z.string(),
  label: z.string(),
  messages: readableList('flow messages', FlowMessageDtoSchema),
});

/** What the platform's assistant says in one of its conversations. */
export interface FlowGroup {
  flowKey: string;
  label: string;
  messages: FlowMessage[];
}

/** Nothing but the texts of a message can be changed, in each language by itself. */
export interface FlowMessage {
  key: string;
  label: string;
  kind: 'text' | 'button';
  language: string;
  /** The texts are the company's own, not the platform's. */
  isOverridden: boolean;
  header: string;
  body: string;
  footer: string;
  /** Their labels. */
  buttons: string[];
  variables: MessageVariable[];
  /** The languages in which the company has texts of its own. */
  overriddenLanguages: string[];
  /** The platform's, which stands where the company has none. */
  defaultFooter: string | null;
}

function textsIn(
  content: string,
  kind: FlowMessage['kind'],
): Pick<FlowMessage, 'header' | 'body' | 'footer' | 'buttons'> {
  const { data } = MessageContentDtoSchema.safeParse(jsonOrNull(content));
  if (data?.type !== 'button') {
    const body = data?.text ?? (kind === 'button' ? data?.body : undefined) ?? '';
    return { header: '', body, footer: '', buttons: [] };
  }
  const { header, body = '', footer, buttons = [] } = data;
  return { header: header ?? '', body, footer: footer ?? '', buttons: buttons.map(({ label }) => label) };
}
