import { byName } from '#/core/by-name';
import { compareTexts } from '#/core/compare-texts';
import { InvalidTemplateError } from '#/modules/conversations/errors';
import { BODY_MAX, FOOTER_MAX, HEADER_MAX } from '#/modules/conversations/text-format/limits';
import { cleanPlainLine } from '#/modules/conversations/text-format/plain-line';
import { unknownTokens } from '#/modules/conversations/text-format/tokens';

import type { TemplateCell } from './template-schemas';

export const TEMPLATE_NAME_MAX = 200;

export interface MessageTemplate {
  id: string;
  name: string;
  /** By language. */
  cells: ReadonlyMap<string, TemplateCell>;
}

export type TemplateDraft = Pick<TemplateCell, 'name' | 'headerKind' | 'headerText' | 'body' | 'footer'>;

/** What is sent of a draft. */
export interface TemplateInput {
  name: string;
  headerKind: TemplateCell['headerKind'];
  headerText: string | null;
  body: string;
  footer: string | null;
}

export type TemplateLanguageState = 'base' | 'missing' | 'outdated' | 'translated';

export const EMPTY_TEMPLATE_DRAFT: TemplateDraft = {
  name: '',
  headerKind: 'none',
  headerText: '',
  body: '',
  footer: '',
};

/** A template has the name of the text that was changed last. */
export function groupTemplates(cells: readonly TemplateCell[]): MessageTemplate[] {
  const groups = new Map<string, { id: string; newest: TemplateCell; cells: Map<string, TemplateCell> }>();
  for (const cell of cells) {
    const group = groups.get(cell.templateId) ?? { id: cell.templateId, newest: cell, cells: new Map() };
    groups.set(group.id, group);
    group.cells.set(cell.language, cell);
    if (cell.updatedAt >= group.newest.updatedAt) group.newest = cell;
  }
  return [...groups.values()]
    .map(({ newest, ...template }) => ({ ...template, name: newest.name }))
    .sort(byName);
}

/** The text that translations follow: the oldest when there is none in the base language. */
export function baseCell({ cells }: MessageTemplate, base: string): TemplateCell | null {
  const [oldest = null] = [...cells.values()].sort((a, b) => compareTexts(a.updatedAt, b.updatedAt));
  return cells.get(base) ?? oldest;
}

export function templateLanguageState(
  template: MessageTemplate,
  language: string,
  base: string,
): TemplateLanguageState {
  if (language === base) return 'base';
  const cell = template.cells.get(language);
  if (!cell) return 'missing';
  return baseCell(template, base)!.updatedAt > cell.updatedAt ? 'outdated' : 'translated';
}

export function draftOfCell({ name, headerKind, headerText, body, footer }: TemplateCell): TemplateDraft {
  return { name, headerKind, headerText, body, footer };
}

/**
 * What a form shows in one language as long as nothing is typed. Only the base language changes a template's name: a
 * translation is saved under the one that the template has by then.
 */
export function draftOfTemplate(template: MessageTemplate, language: string, base: string): TemplateDraft {
  const { name, cells } = template;
  const cell = cells.get(language);
  if (!cell) {
    const { headerKind = 'none' } = baseCell(template, base) ?? {};
    return { ...EMPTY_TEMPLATE_DRAFT, name, headerKind };
  }
  return language === base ? draftOfCell(cell) : { ...draftOfCell(cell), name };
}

export function templateInput(draft: TemplateDraft, allowed: ReadonlySet<string> | null): TemplateInput {
  const { headerKind } = draft;
  const name = draft.name.trim();
  if (!name) throw new InvalidTemplateError('name');
  if (name.length > TEMPLATE_NAME_MAX) throw new InvalidTemplateError('name-long');
  const headerText = headerKind === 'text' ? cleanPlainLine(draft.headerText) : null;
  if (headerKind === 'text' && headerText === null) throw new InvalidTemplateError('header');
  if ((headerText ?? '').length > HEADER_MAX) throw new InvalidTemplateError('header-long');
  const body = draft.body.trim();
  if (!body) throw new InvalidTemplateError('body');
  if (draft.body.length > BODY_MAX) throw new InvalidTemplateError('body-long');
  const footer = cleanPlainLine(draft.footer);
  if ((footer ?? '').length > FOOTER_MAX) throw new InvalidTemplateError('footer-long');
  const texts = [draft.headerText, draft.body, draft.footer];
  if (texts.some((text) => unknownTokens(text, allowed).length > 0)) {
    throw new InvalidTemplateError('variable');
  }
  return { name, headerKind, headerText, body, footer };
}
