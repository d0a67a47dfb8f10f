import { useRouter } from 'expo-router';
import { Fragment } from 'react';

import { useT } from '#/core/texts/use-t';
import { useFlows } from '#/features/staff/conversations/data/use-flows';
import { type FlowMessage, flowLanguageState } from '#/modules/conversations';
import { useCompanyLanguages } from '#/queries/company-settings/use-company-languages';
import { ClientsScreen } from '#/ui/business/clients-screen';
import { NoRecords } from '#/ui/business/no-records';
import { OfflineStrip } from '#/ui/business/offline-strip';
import { SectionTitle } from '#/ui/business/section-title';
import { AppText } from '#/ui/kit/app-text';

import { MessageCard } from './message-card';

/** What the platform's assistant says for the company, conversation by conversation. */
export function Flows({ companyId }: { companyId: string }) {
  const t = useT();
  const router = useRouter();
  const { base, all, isMulti } = useCompanyLanguages(companyId);
  const flows = useFlows(companyId, base);
  const groups = flows.data?.filter(({ messages }) => messages.length > 0) ?? [];

  const describe = ({ kind, overriddenLanguages }: FlowMessage) => {
    const words = t(`quorvane.conversations.flows.kind-${kind}`);
    if (isMulti) return words;
    const state = overriddenLanguages.length > 0 ? 'own' : 'default';
    return `${words} · ${t(`quorvane.conversations.status.${state}`)}`;
  };
  return (
    <ClientsScreen
      title={t('quorvane.conversations.flows.title')}
      header={flows.isSyncFailed && groups.length > 0 && <OfflineStrip text={t('quorvane.agenda.offline')} />}
      onRefresh={flows.refetch}
      backTestID="flows-back"
      testID="flows-screen"
    >
      <AppText tone="secondary">{t('quorvane.conversations.flows.hint')}</AppText>
      {groups.length === 0 && (
        <NoRecords read={flows} icon="git-network-outline" text={t('quorvane.conversations.flows.empty')} />
      )}
      {groups.map(({ flowKey, label, messages }) => (
        <Fragment key={flowKey}>
          <SectionTitle title={label} />
          {messages.map((message) => (
            <MessageCard
              key={message.key}
              title={message.label}
              subtitle={describe(message)}
              languages={
                isMulti ? all.map((code) => ({ code, status: flowLanguageState(message, code) })) : undefined
              }
              onPress={() => router.push({ pathname: '/flujo-mensaje', params: { key: message.key } })}
              testID={`flow-message-${message.key}`}
            />
          ))}
        </Fragment>
      ))}
    </ClientsScreen>
  );
}
