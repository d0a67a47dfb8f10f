import { type ReactNode, useState } from 'react';

import { ClientsScreen } from '#/ui/business/clients-screen';
import { FailedRead } from '#/ui/business/failed-read';
import { Loading } from '#/ui/kit/loading';
import { Notice } from '#/ui/kit/notice';

import { useCompanySettingsRead } from './use-company-settings';
import { FormSettings } from './use-form-money';

interface MoneyFormProps {
  companyId: string;
  /** The form is a page of its own. */
  page?: boolean;
  children: ReactNode;
}

/**
 * Shows a form in which amounts are typed once it is known how the company writes them, and keeps to that until it
 * closes: what was typed as 30.000 would be read as 30.
 */
export function MoneyForm({ companyId, page = false, children }: MoneyFormProps) {
  const { data, isError, refetch } = useCompanySettingsRead(companyId);
  const [settings, keepSettings] = useState(data);
  if (!settings && data) keepSettings(data);
  if (settings) return <FormSettings value={settings}>{children}</FormSettings>;

  const Failure = page ? Notice : FailedRead;
  const state = isError ? <Failure onRetry={refetch} /> : <Loading />;
  return page ? (
    <ClientsScreen title="" scroll={false}>
      {state}
    </ClientsScreen>
  ) : (
    state
  );
}
