import { useLocalSearchParams } from 'expo-router';

import { useActingCompanySession, useBusinessModules } from '#/modules/accounts';

import { TemplateLoader } from './template-loader';

/** Changes the template that the address names, in one language, or adds one («new»). */
export function TemplateScreen() {
  const { id, language } = useLocalSearchParams<{ id?: string; language?: string }>();
  const session = useActingCompanySession();
  const { templates } = useBusinessModules();
  if (!session || !templates || !id) return null;
  const { companyId } = session;
  return (
    <TemplateLoader key={`${companyId} ${id}`} companyId={companyId} templateId={id} language={language} />
  );
}
