import { useRouter, useSegments } from 'expo-router';
import { ScrollView, StyleSheet } from 'react-native';

import { useSessionStore } from '#/core/sessions/session-store';
import { useT } from '#/core/texts/use-t';
import { useAccountsStore } from '#/modules/accounts';
import { BusinessRow } from '#/ui/business/business-row';
import { AccountAvatar } from '#/ui/kit/account-avatar';
import { AppText } from '#/ui/kit/app-text';
import { BottomSheet } from '#/ui/kit/bottom-sheet';
import { FailureText } from '#/ui/kit/failure-text';
import { Loading } from '#/ui/kit/loading';
import { useOneAtATime } from '#/ui/kit/use-one-at-a-time';
import { spacing } from '#/ui/theme/scales';
import { useColors } from '#/ui/theme/use-colors';

import { accountMode, modeHomeRoute, routeMode } from './mode-home-route';
import { useSwitchAccount } from './use-switch-account';

interface AccountSwitcherSheetProps {
  visible: boolean;
  onClose: () => void;
}

export function AccountSwitcherSheet({ visible, onClose }: AccountSwitcherSheetProps) {
  const t = useT();
  const { borderStrong } = useColors();
  const router = useRouter();
  const mode = routeMode(useSegments());
  const clientName = useSessionStore((state) => state.clientName);
  const { companies, loadFailed, active, companySession } = useAccountsStore();
  const switchAccount = useSwitchAccount();
  const oneAtATime = useOneAtATime();

  const activeId = active.kind === 'company' ? active.companyId : null;
  const press = (companyId: string | null) => {
    if (companyId !== activeId) {
      // What failed is shown below the rows.
      return void oneAtATime(() => switchAccount.mutateAsync(companyId).then(onClose, () => {}));
    }
    onClose();
    if (accountMode(active) !== mode) router.replace(modeHomeRoute(active, companySession));
  };
  const rowOf = (companyId: string | null) => {
    const isSwitching = switchAccount.isPending && switchAccount.variables === companyId;
    return {
      role: 'radio',
      selected: companyId === activeId,
      right: isSwitching ? <Loading inline afterMs={0} /> : undefined,
      disabled: switchAccount.isPending,
      onPress: () => press(companyId),
      testID: `account-row-${companyId ?? 'personal'}`,
    } as const;
  };

  return (
    <BottomSheet
      visible={visible}
      label={t('quorvane.accounts.switch')}
      onClose={onClose}
      grabberColor={borderStrong}
      testID="account-switcher-sheet"
      style={styles.sheet}
    >
      <AppText role="heading" variant="title">
        {t('quorvane.accounts.switch')}
      </AppText>
      <ScrollView role="radiogroup" aria-label={t('quorvane.accounts.switch')} style={styles.rows}>
        <BusinessRow
          {...rowOf(null)}
          title={clientName ?? ''}
          subtitle={t('quorvane.accounts.personal')}
          left={<AccountAvatar photo={null} name={clientName ?? ''} size={48} />}
        />
        {companies.map(({ companyId, name, profilePhotoBlobId: blobId }) => (
          <BusinessRow
            {...rowOf(companyId)}
            key={companyId}
            title={name}
            subtitle={t('quorvane.accounts.company')}
            left={<AccountAvatar photo={blobId ? { companyId, blobId } : null} name={name} size={48} />}
          />
        ))}
      </ScrollView>
      {loadFailed && companies.length === 0 && (
        <FailureText>{t('quorvane.accounts.load-failed')}</FailureText>
      )}
      {switchAccount.isError && <FailureText>{t('quorvane.accounts.switch-failed')}</FailureText>}
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  sheet: { paddingTop: spacing.sm },
  // To the edges of the sheet.
  rows: { flexGrow: 0, marginHorizontal: -spacing.lg },
});
