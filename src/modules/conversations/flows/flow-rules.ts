import { changesBetween } from '#/core/changes-between';
import { InvalidFlowMessageError } from '#/modules/conversations/errors';
import {
  BODY_MAX,
  BUTTON_LABEL_MAX,
  FOOTER_MAX,
  HEADER_MAX,
} from '#/modules/conversations/text-format/limits';
import { cleanPlainLine } from '#/modules/conversations/text-format/plain-line';
import { unknownTokens } from '#/modules/conversations/text-format/tokens';

import type { FlowGroup, FlowMessage } from './flow-schemas';

export const MAX_BUTTONS = 3;

export type FlowMessageDraft = Pick<FlowMessage, 'header' | 'body' | 'footer' | 'buttons'>;

/** Whether the company has a text of its own in a language. */
export function flowLanguageState(
  { overriddenLanguages }: Pick<FlowMessage, 'overriddenLanguages'>,
  language: string,
): 'own' | 'default' {
  return overriddenLanguages.includes(language) ? 'own' : 'default';
}

export function draftOfFlowMessage({ kind, header, body, footer, buttons }: FlowMessage): FlowMessageDraft {
  return { header, body, footer, buttons: kind === 'button' && buttons.length === 0 ? [''] : buttons };
}

/** The newest texts with what somebody has changed in those that were shown. Each answer is a text of its own. */
export function editFlowTexts(
  newest: FlowMessageDraft,
  shown: FlowMessageDraft,
  draft: FlowMessageDraft,
): FlowMessageDraft {
  const texts = { ...newest, ...changesBetween(shown, draft) };
  // With one more or one less, nobody can tell which is which.
  if ([shown, draft].some(({ buttons }) => buttons.length !== newest.buttons.length)) return texts;
  const isKept = (at: number) => draft.buttons[at] === shown.buttons[at];
  return { ...texts, buttons: draft.buttons.map((typed, at) => (isKept(at) ? newest.buttons[at]! : typed)) };
}

/** The JSON that the server keeps of a message's texts. */
export function flowContent(
  kind: FlowMessage['kind'],
  draft: FlowMessageDraft,
  allowed: ReadonlySet<string> | null,
): string {
  const text = draft.body.trim();
  if (!text) throw new InvalidFlowMessageError('body');
  if (draft.body.length > BODY_MAX) throw new InvalidFlowMessageError('body-long');
  const header = cleanPlainLine(draft.header) ?? undefined;
  const footer = cleanPlainLine(draft.footer) ?? undefined;
  if (kind === 'button') {
    if ((header ?? '').length > HEADER_MAX) throw new InvalidFlowMessageError('header-long');
    if ((footer ?? '').length > FOOTER_MAX) throw new InvalidFlowMessageError('footer-long');
  }
  const texts = [draft.header, draft.body, draft.footer, ...draft.buttons];
  if (texts.some((typed) => unknownTokens(typed, allowed).length > 0)) {
    throw new InvalidFlowMessageError('variable');
  }
  if (kind === 'text') return JSON.stringify({ type: 'text', text });

  const labels = draft.buttons.map((label) => label.trim());
  if (labels.length < 1 || labels.length > MAX_BUTTONS) throw new InvalidFlowMessageError('buttons');
  if (labels.includes('')) throw new InvalidFlowMessageError('button-empty');
  if (labels.some((label) => label.length > BUTTON_LABEL_MAX))
    throw new InvalidFlowMessageError('button-long');
  const buttons = labels.map((label, index) => ({ id: String(index + 1), label }));
  return JSON.stringify({ type: 'button', body: text, buttons, header, footer });
}

export function allFlowMessages(groups: readonly FlowGroup[]): FlowMessage[] {
  return groups.flatMap(({ messages }) => messages);
}

export function findFlowMessage(groups: readonly FlowGroup[], key: string): FlowMessage | null {
  return allFlowMessages(groups).find((message) => message.key === key) ?? null;
}
