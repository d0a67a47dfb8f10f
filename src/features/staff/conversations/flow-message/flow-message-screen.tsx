import { useLocalSearchParams } from 'expo-router';

import { useActingCompanySession, useBusinessModules } from '#/modules/accounts';

import { FlowMessageLoader } from './flow-message-loader';

/** Changes the assistant's message that the address names, in one language. */
export function FlowMessageScreen() {
  const { key, language } = useLocalSearchParams<{ key?: string; language?: string }>();
  const session = useActingCompanySession();
  const { flows } = useBusinessModules();
  if (!session || !flows || !key) return null;
  const { companyId } = session;
  return <FlowMessageLoader key={companyId} companyId={companyId} messageKey={key} language={language} />;
}
