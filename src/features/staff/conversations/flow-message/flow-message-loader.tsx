import { useT } from '#/core/texts/use-t';
import { languageName } from '#/features/staff/business-catalog/languages/language-name';
import { useFlows } from '#/features/staff/conversations/data/use-flows';
import { UnreadMessage } from '#/features/staff/conversations/unread-message';
import { findFlowMessage } from '#/modules/conversations';
import { useCompanyLanguages } from '#/queries/company-settings/use-company-languages';

import { FlowMessageForm } from './flow-message-form';

interface FlowMessageLoaderProps {
  companyId: string;
  messageKey: string;
  /** As the address asks for it: one that the company doesn't write in stands for its own. */
  language?: string;
}

export function FlowMessageLoader({ companyId, messageKey, language: asked }: FlowMessageLoaderProps) {
  const t = useT();
  const { base, all, isMulti, isPending } = useCompanyLanguages(companyId);
  const language = all.find((code) => code === asked) ?? base;
  const isBase = language === base;
  const flows = useFlows(companyId, language, !isPending);
  const baseFlows = useFlows(companyId, base, !isPending && !isBase);
  const message = findFlowMessage(flows.data ?? [], messageKey);
  const baseMessage = isBase ? message : findFlowMessage(baseFlows.data ?? [], messageKey);

  const label = message?.label ?? '';
  const title = label && !isBase ? `${label} · ${languageName(language)}` : label;
  if (!message || !baseMessage) {
    return (
      <UnreadMessage
        title={title}
        isWaiting={isPending}
        reads={isBase ? [flows] : [flows, baseFlows]}
        notFound={t('quorvane.conversations.flows.not-found')}
      />
    );
  }
  return (
    <FlowMessageForm
      key={`${messageKey} ${language}`}
      companyId={companyId}
      message={message}
      baseMessage={baseMessage}
      base={base}
      language={language}
      title={title}
      languages={isMulti ? all : []}
    />
  );
}
