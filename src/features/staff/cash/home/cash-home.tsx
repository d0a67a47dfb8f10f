import Ionicons from '@expo/vector-icons/Ionicons';
import { useRouter } from 'expo-router';
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { useLanguage, useT } from '#/core/texts/use-t';
import { CloseDaySheet } from '#/features/staff/cash/close-day/close-day-sheet';
import { CashScreen } from '#/features/staff/cash/kit/cash-screen';
import { RegisterCard } from '#/features/staff/finance/business/register-card';
import { canOpenCashScreen, type CashAccessFlags } from '#/modules/accounts';
import { NO_BUSINESS_FINANCE } from '#/modules/finance';
import { useCompanySettings } from '#/queries/company-settings/use-company-settings';
import { useMoney } from '#/queries/company-settings/use-money';
import { useBusinessFinance } from '#/queries/finance/use-business-finance';
import { BusinessCard } from '#/ui/business/business-card';
import { BusinessRow } from '#/ui/business/business-row';
import { OfflineStrip } from '#/ui/business/offline-strip';
import { Row } from '#/ui/business/row';
import { dayLabel } from '#/ui/format/date-labels';
import { AppText } from '#/ui/kit/app-text';
import { Loading } from '#/ui/kit/loading';
import { MasterDetail } from '#/ui/layout/master-detail';
import { PaneProvider } from '#/ui/layout/pane';
import { useWindowClass } from '#/ui/layout/window-class';
import { useColors } from '#/ui/theme/use-colors';

import { CASH_SECTIONS } from './cash-sections';

interface CashHomeProps {
  companyId: string;
  access: CashAccessFlags;
  /** YYYY-MM-DD. */
  today: string;
}

/** Today's register, and the way to all else that has to do with the company's money. */
export function CashHome({ companyId, access, today }: CashHomeProps) {
  const t = useT();
  const language = useLanguage();
  const router = useRouter();
  const colors = useColors();
  const hasPane = useWindowClass() === 'expanded';
  const { money } = useMoney(companyId);
  const { requiresCashRegister } = useCompanySettings(companyId);
  const finance = useBusinessFinance(companyId, today, access.readBook || access.close);
  const { register, cash, balances } = finance.data ?? NO_BUSINESS_FINANCE;
  const [isClosing, setClosing] = useState(false);
  const [chosen, setChosen] = useState<string | null>(null);

  const owedCount = balances?.filter(({ balance }) => balance > 0).length ?? 0;
  const sections = CASH_SECTIONS.filter(({ name }) => canOpenCashScreen(name, access));
  const shown = sections.find(({ name }) => name === chosen) ?? sections[0];
  return (
    <>
      <MasterDetail
        master={
          <CashScreen
            root
            title={t('quorvane.tabs.cash')}
            header={
              finance.data && finance.isSyncFailed && <OfflineStrip text={t('quorvane.cash.offline')} />
            }
            onRefresh={finance.refetch}
            testID="cash-screen"
          >
            <AppText tone="secondary">{dayLabel(today, language)}</AppText>
            {requiresCashRegister && access.close && (
              <RegisterCard
                register={register}
                money={money}
                onClose={() => setClosing(true)}
                onRetry={finance.isSyncSettled ? finance.refetch : undefined}
                testID="cash-register-today"
                closeTestID="cash-close-register"
              >
                {cash && <Row label={t('quorvane.finance.total')} amount={money(cash.total)} />}
                {!register && !finance.isSyncSettled && <Loading style={styles.figures} />}
              </RegisterCard>
            )}
            <BusinessCard rows>
              {sections.map((section) => {
                const { name, icon, title, hint } = section;
                const isShown = hasPane && section === shown;
                return (
                  <BusinessRow
                    key={name}
                    title={t(title)}
                    subtitle={
                      name === 'artistas' && owedCount > 0
                        ? t('quorvane.cash.artists.owed', { n: owedCount })
                        : t(hint)
                    }
                    left={<Ionicons name={icon} size={22} color={colors.text} />}
                    right={<Ionicons name="chevron-forward" size={18} color={colors.textMuted} />}
                    selected={hasPane ? isShown : undefined}
                    onPress={() => (hasPane ? setChosen(name) : router.push(`/${name}`))}
                    testID={`cash-open-${name}`}
                    style={isShown && { backgroundColor: colors.selected }}
                  />
                );
              })}
            </BusinessCard>
          </CashScreen>
        }
        detail={
          shown && (
            <PaneProvider value>
              <shown.Section key={shown.name} />
            </PaneProvider>
          )
        }
      />
      {register?.sessionId && (
        <CloseDaySheet
          visible={isClosing}
          onClose={() => setClosing(false)}
          companyId={companyId}
          sessionId={register.sessionId}
          date={today}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  // As high as what will stand there, so that the rows below don't move away from the finger.
  figures: { minHeight: 100 },
});
