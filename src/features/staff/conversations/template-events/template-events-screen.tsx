import { useLocalSearchParams } from 'expo-router';

import { useActingCompanySession } from '#/modules/accounts';

import { TemplateEvents } from './template-events';

export function TemplateEventsScreen() {
  const { id } = useLocalSearchParams<{ id?: string }>();
  const session = useActingCompanySession();
  if (!session || !id) return null;
  const { companyId } = session;
  return <TemplateEvents key={`${companyId} ${id}`} companyId={companyId} templateId={id} />;
}
