import { useLocalSearchParams } from 'expo-router';

import { useActingCompanySession, useBusinessModules } from '#/modules/accounts';

import { TemplateEvents } from './template-events';

export function TemplateEventsScreen() {
  const { id } = useLocalSearchParams<{ id?: string }>();
  const session = useActingCompanySession();
  const { templates } = useBusinessModules();
  if (!session || !templates || !id) return null;
  const { companyId } = session;
  return <TemplateEvents key={`${companyId} ${id}`} companyId={companyId} templateId={id} />;
}
