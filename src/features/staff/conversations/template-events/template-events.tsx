import { useT } from '#/core/texts/use-t';
import { useTemplateTriggers } from '#/features/staff/conversations/data/use-template-triggers';
import { useTemplates } from '#/features/staff/conversations/data/use-templates';
import { UnreadMessage } from '#/features/staff/conversations/unread-message';
import { useBusinessModules } from '#/modules/accounts';
import { ClientsScreen } from '#/ui/business/clients-screen';
import { FailedRead } from '#/ui/business/failed-read';
import { SectionTitle } from '#/ui/business/section-title';
import { AppText } from '#/ui/kit/app-text';
import { Loading } from '#/ui/kit/loading';

import { AddTriggers } from './add-triggers';
import { TriggerCard } from './trigger-card';
import { useTriggerRemovals } from './use-trigger-removals';

interface TemplateEventsProps {
  companyId: string;
  templateId: string;
}

/** At which services, and when, staff are offered to send a template. */
export function TemplateEvents({ companyId, templateId }: TemplateEventsProps) {
  const t = useT();
  const { manageTemplates } = useBusinessModules();
  const { templates, ...read } = useTemplates(companyId);
  const name = templates.find(({ id }) => id === templateId)?.name;
  const { data: triggers = [], isPending, isError, refetch } = useTemplateTriggers(companyId, templateId);
  const removals = useTriggerRemovals(companyId, templateId);
  const title = t('quorvane.conversations.events.title');
  if (name === undefined && read.isSyncSettled && !read.isSyncFailed) {
    const notFound = t('quorvane.conversations.templates.not-found');
    return <UnreadMessage title={title} isWaiting={false} reads={[read]} notFound={notFound} />;
  }
  return (
    <ClientsScreen title={title} backTestID="template-events-back" testID="template-events-screen">
      {name && <AppText bold>{name}</AppText>}
      <AppText tone="secondary">{t('quorvane.conversations.events.hint')}</AppText>
      {!isPending && !isError && (
        <SectionTitle title={t('quorvane.conversations.events.configured', { n: triggers.length })} />
      )}
      {isPending ? (
        <Loading />
      ) : isError ? (
        <FailedRead onRetry={refetch} />
      ) : triggers.length === 0 ? (
        <AppText tone="secondary">{t('quorvane.conversations.events.none')}</AppText>
      ) : (
        triggers.map((trigger) => (
          <TriggerCard
            key={trigger.id}
            trigger={trigger}
            isLeaving={removals.isLeaving(trigger)}
            onRemove={manageTemplates ? () => removals.confirm(trigger) : undefined}
          />
        ))
      )}
      {manageTemplates && (
        <AddTriggers companyId={companyId} templateId={templateId} removalFailure={removals.failure} />
      )}
    </ClientsScreen>
  );
}
