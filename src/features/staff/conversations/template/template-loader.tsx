import { useState } from 'react';

import { useT } from '#/core/texts/use-t';
import { languageName } from '#/features/staff/business-catalog/languages/language-name';
import { useTemplates } from '#/features/staff/conversations/data/use-templates';
import { UnreadMessage } from '#/features/staff/conversations/unread-message';
import type { MessageTemplate } from '#/modules/conversations';
import { useCompanyLanguages } from '#/queries/company-settings/use-company-languages';

import { TemplateForm } from './template-form';

interface TemplateLoaderProps {
  companyId: string;
  /** «new» for one that is to be added. */
  templateId: string;
  /** As the address asks for it: one that the company doesn't write in stands for its own. */
  language?: string;
}

export function TemplateLoader({ companyId, templateId, language: asked }: TemplateLoaderProps) {
  const t = useT();
  const isNew = templateId === 'new';
  const { base, all, isPending } = useCompanyLanguages(companyId);
  const language = (!isNew && all.find((code) => code === asked)) || base;
  const { templates, ...read } = useTemplates(companyId, !isNew && !isPending);
  // Once it is deleted, here or by others, its form stays until it is closed.
  const found = templates.find(({ id }) => id === templateId);
  const [lastFound, setLastFound] = useState<MessageTemplate>();
  if (found && found !== lastFound) setLastFound(found);
  const template = found ?? lastFound ?? null;

  const name = isNew ? t('quorvane.conversations.templates.new') : (template?.name ?? '');
  const title = name && language !== base ? `${name} · ${languageName(language)}` : name;
  if (isPending || (!isNew && !template)) {
    return (
      <UnreadMessage
        title={title}
        isWaiting={isPending}
        reads={[read]}
        notFound={t('quorvane.conversations.templates.not-found')}
      />
    );
  }
  return (
    <TemplateForm
      key={language}
      companyId={companyId}
      template={template}
      base={base}
      language={language}
      languages={all}
      title={title}
    />
  );
}
