import { useT } from '#/core/texts/use-t';
import { useActingCompanySession } from '#/modules/accounts';
import { ClientsScreen } from '#/ui/business/clients-screen';
import { ScrollPage } from '#/ui/layout/scroll-page';

import { AlertPreferencesPanel } from './alert-preferences-panel';

export function ClientAlertPreferencesScreen() {
  const t = useT();
  return (
    <ScrollPage title={t('quorvane.alerts.title')} testID="alerts" underTabBar>
      <AlertPreferencesPanel audience="client" scope="client" />
    </ScrollPage>
  );
}

/** The alerts of whoever acts for a company. */
export function StaffAlertPreferencesScreen() {
  const t = useT();
  const session = useActingCompanySession();
  return (
    session && (
      <ClientsScreen title={t('quorvane.alerts.title')} testID="alerts-screen" backTestID="alerts-back">
        <AlertPreferencesPanel audience="staff" scope={session.companyId} />
      </ClientsScreen>
    )
  );
}
