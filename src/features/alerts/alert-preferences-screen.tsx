import { useT } from '#/core/texts/use-t';
import { useActingCompanySession } from '#/modules/accounts';
import { ScrollPage } from '#/ui/layout/scroll-page';
import { useWindowClass } from '#/ui/layout/window-class';

import { AlertPreferencesPanel } from './alert-preferences-panel';
import type { AlertAudience } from './use-alert-preferences';

export function AlertPreferencesScreen({ audience, scope }: AlertAudience) {
  const t = useT();
  const hasTabRail = useWindowClass() !== 'compact' && audience === 'staff';
  return (
    <ScrollPage title={t('quorvane.alerts.title')} testID="alerts" underTabBar={!hasTabRail}>
      <AlertPreferencesPanel audience={audience} scope={scope} />
    </ScrollPage>
  );
}

/** The alerts of whoever acts for a company. */
export function StaffAlertPreferencesScreen() {
  const session = useActingCompanySession();
  return session && <AlertPreferencesScreen audience="staff" scope={session.companyId} />;
}
