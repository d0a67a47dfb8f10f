import { changesBetween } from '#/core/changes-between';
import { type LastTry, saveNewRecord } from '#/core/query/save-new-record';
import { settleWrite } from '#/core/query/settle-write';

import type { DeltaTemplatesRepository } from './delta-templates-repository';
import {
  draftOfCell,
  groupTemplates,
  type TemplateDraft,
  type TemplateInput,
  templateInput,
} from './template-rules';
import type { TemplateCell } from './template-schemas';

export interface TemplateSave extends LastTry {
  companyId: string;
  /** Null for a text that isn't there yet. */
  cellId: string | null;
  /** Null for a new template, which begins in the company's base language. */
  templateId: string | null;
  language: string;
  /** What the draft was changed from: the rest stays as others have left it. */
  shown: TemplateDraft;
  draft: TemplateDraft;
  /** Null while they aren't known. */
  allowedTokens: ReadonlySet<string> | null;
}

const HEADER = ['headerKind', 'headerText'] as const;

export class SaveTemplateUseCase {
  constructor(private readonly templates: DeltaTemplatesRepository) {}

  async execute({ draft, shown, allowedTokens, ...save }: TemplateSave): Promise<TemplateCell> {
    const { companyId, cellId, templateId, language } = save;
    const isNew = cellId === null && templateId === null;
    const stored = isNew ? [] : await this.templates.syncTemplates(companyId);
    const newest = stored.find(({ id }) => id === cellId);
    const { name = draft.name } = groupTemplates(stored).find(({ id }) => id === templateId) ?? {};
    const changes = changesBetween(shown, draft, [HEADER]);
    const texts = { ...draft, ...(newest && draftOfCell(newest)), name, ...changes };
    // What was typed before another kind of header was chosen is no part of the message.
    const headerText = texts.headerKind === 'text' ? texts.headerText : '';
    const input = templateInput({ ...texts, headerText }, allowedTokens);

    const find = async (isIt: (cell: TemplateCell) => boolean) =>
      (await this.templates.syncTemplates(companyId)).find((cell) => isIt(cell) && hasTexts(cell, input));
    const settle = async (send: () => Promise<TemplateCell>, isIt: (cell: TemplateCell) => boolean) =>
      (await settleWrite({ send, isDone: async () => (await find(isIt)) ?? false }))!;

    const update = (former: Pick<TemplateCell, 'id' | 'updatedAt'>) =>
      settle(
        () => this.templates.updateCell(companyId, former.id, input),
        // Saved as it was, a translation counts as up to date again.
        (cell) => cell.id === former.id && cell.name === input.name && cell.updatedAt !== former.updatedAt,
      );

    if (cellId) return update(newest ?? { id: cellId, updatedAt: '' });
    if (templateId) {
      const added = await settle(
        () => this.templates.addTranslation(companyId, templateId, language, input),
        (cell) => cell.templateId === templateId && cell.language === language,
      );
      // The server gives it the name that the template had. The base language may bring a new one.
      return added.name === input.name ? added : update(added);
    }
    return saveNewRecord({
      otherIds: save.otherIds,
      readAll: () => this.templates.syncTemplates(companyId),
      isLike: (cell) => cell.name === input.name && hasTexts(cell, input),
      create: () => this.templates.createTemplate(companyId, input),
    });
  }
}

function hasTexts(cell: TemplateCell, { headerKind, headerText, body, footer }: TemplateInput): boolean {
  return (
    cell.headerKind === headerKind &&
    cell.headerText === (headerText ?? '') &&
    cell.body === body &&
    cell.footer === (footer ?? '')
  );
}
