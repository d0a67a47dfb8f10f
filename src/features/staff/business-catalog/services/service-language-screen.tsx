/*
 * Opens the translation form for the service and language in the address. It waits for both the
 * service and the company's languages, and goes back when the language is the base one or isn't
 * among the company's. Nothing is drawn without an acting company.
 */
import { useFocusEffect, useLocalSearchParams, useRouter } from 'expo-router';
import { useCallback } from 'react';

import { useT } from '#/core/texts/use-t';
import { languageName } from '#/features/staff/business-catalog/languages/language-name';
import { useActingCompanySession } from '#/modules/accounts';
import { useCompanyLanguages } from '#/queries/company-settings/use-company-languages';

import { ServiceLanguageForm } from './service-language-form';
import { UnreadService } from './unread-service';
import { useServiceToEdit } from './use-service-to-edit';

/** Translates the service that the address names. */
export function ServiceLanguageScreen() {
  const { serviceId, language = '' } = useLocalSearchParams<{ serviceId?: string; language?: string }>();
  const companyId = useActingCompanySession()?.companyId;
  return (
    companyId && (
      <FoundService
        key={`${serviceId}-${language}`}
        companyId={companyId}
        serviceId={serviceId}
        language={language}
      />
    )
  );
}

interface FoundServiceProps {
  companyId: string;
  serviceId?: string;
  language: string;
}

function FoundService({ companyId, serviceId, language }: FoundServiceProps) {
  const t = useT();
  const { service, ...read } = useServiceToEdit(companyId, serviceId);
  const { base, all, isPending } = useCompanyLanguages(companyId);
  const title = t('quorvane.translations.title', { language: languageName(language) });
  // The languages are known a moment after the service when the page is opened by its address.
  if (!service || isPending) {
    // Counts the wait for the languages as fetching, so that the placeholder shows loading
    // although the service itself may have been read.
    return <UnreadService title={title} read={{ ...read, isFetching: read.isFetching || isPending }} />;
  }
  // Has to follow the pending check: judged before the languages are known, a valid language could
  // be turned away.
  if (language === base || !all.includes(language)) return <GoBack />;
  return (
    <ServiceLanguageForm
      companyId={companyId}
      service={service}
      language={language}
      title={title}
      baseLanguage={base}
    />
  );
}

function GoBack() {
  const router = useRouter();
  // Navigating is a side effect and can't happen during render. The callback is memoized because
  // useFocusEffect runs again whenever it gets a new function, which could go back twice.
  useFocusEffect(useCallback(() => router.back(), [router]));
  return null;
}
