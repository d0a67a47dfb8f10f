import { useLocalSearchParams } from 'expo-router';

import { useActingCompanySession } from '#/modules/accounts';

import { FlowMessageLoader } from './flow-message-loader';

/** Changes the assistant's message that the address names, in one language. */
export function FlowMessageScreen() {
  const { key, language } = useLocalSearchParams<{ key?: string; language?: string }>();
  const session = useActingCompanySession();
  if (!session || !key) return null;
  const { companyId } = session;
  return <FlowMessageLoader key={companyId} companyId={companyId} messageKey={key} language={language} />;
}
