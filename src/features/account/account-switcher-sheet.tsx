import Ionicons from '@expo/vector-icons/Ionicons';
import { useRouter, useSegments } from 'expo-router';
import { ScrollView, View } from 'react-native';

import { useSessionStore } from '#/core/sessions/session-store';
import { useT } from '#/core/texts/use-t';
import { useAccountsStore } from '#/modules/accounts';
import { AccountAvatar } from '#/ui/business/account-avatar';
import { useClientsStyles } from '#/ui/business/use-clients-styles';
import { AppText } from '#/ui/kit/app-text';
import { BottomSheet } from '#/ui/kit/bottom-sheet';
import { FailureText } from '#/ui/kit/failure-text';
import { Loading } from '#/ui/kit/loading';
import { Pressable } from '#/ui/kit/pressable';
import { useOneAtATime } from '#/ui/kit/use-one-at-a-time';
import { makeStyles } from '#/ui/theme/make-styles';
import { radii, spacing } from '#/ui/theme/scales';
import { useColors } from '#/ui/theme/use-colors';

import { accountMode, modeHomeRoute, routeMode } from './mode-home-route';
import { useSwitchAccount } from './use-switch-account';

interface AccountSwitcherSheetProps {
  visible: boolean;
  onClose: () => void;
}

export function AccountSwitcherSheet({ visible, onClose }: AccountSwitcherSheetProps) {
  const t = useT();
  const styles = useStyles();
  const sheetStyles = useClientsStyles();
  const { borderStrong } = useColors();
  const router = useRouter();
  const mode = routeMode(useSegments());
  const clientName = useSessionStore((state) => state.clientName);
  const { companies, active, companySession } = useAccountsStore();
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
  const rowOf = (companyId: string | null) => ({
    isSelected: companyId === activeId,
    isSwitching: switchAccount.isPending && switchAccount.variables === companyId,
    disabled: switchAccount.isPending,
    onPress: () => press(companyId),
  });

  return (
    <BottomSheet
      visible={visible}
      label={t('quorvane.accounts.switch')}
      onClose={onClose}
      grabberColor={borderStrong}
      testID="account-switcher-sheet"
      style={[sheetStyles.sheet, styles.sheet]}
    >
      <AppText role="heading" variant="title">
        {t('quorvane.accounts.switch')}
      </AppText>
      <ScrollView role="radiogroup" aria-label={t('quorvane.accounts.switch')} style={styles.rows}>
        <AccountRow
          {...rowOf(null)}
          rowKey="personal"
          name={clientName ?? ''}
          subtitle={t('quorvane.accounts.personal')}
          photo={null}
        />
        {companies.map(({ companyId, name, profilePhotoBlobId: blobId }) => (
          <AccountRow
            {...rowOf(companyId)}
            key={companyId}
            rowKey={companyId}
            name={name}
            subtitle={t('quorvane.accounts.company')}
            photo={blobId ? { companyId, blobId } : null}
          />
        ))}
      </ScrollView>
      {switchAccount.isError && <FailureText>{t('quorvane.accounts.switch-failed')}</FailureText>}
    </BottomSheet>
  );
}

interface AccountRowProps {
  rowKey: string;
  name: string;
  subtitle: string;
  photo: { companyId: string; blobId: string } | null;
  isSelected: boolean;
  isSwitching: boolean;
  disabled: boolean;
  onPress: () => void;
}

function AccountRow(props: AccountRowProps) {
  const { rowKey, name, subtitle, photo, isSelected, isSwitching, disabled, onPress } = props;
  const styles = useStyles();
  const colors = useColors();
  return (
    <Pressable
      role="radio"
      aria-checked={isSelected}
      aria-busy={isSwitching}
      disabled={disabled}
      onPress={onPress}
      testID={`account-row-${rowKey}`}
      style={styles.row}
    >
      <AccountAvatar photo={photo} name={name} size={48} />
      <View style={styles.texts}>
        <AppText bold numberOfLines={1}>
          {name}
        </AppText>
        <AppText variant="small" tone="tertiary">
          {subtitle}
        </AppText>
      </View>
      {isSwitching ? (
        <Loading inline afterMs={0} color={colors.text} />
      ) : isSelected ? (
        <Ionicons name="checkmark-circle" size={24} color={colors.text} />
      ) : (
        <View style={styles.emptyMark} />
      )}
    </Pressable>
  );
}

const useStyles = makeStyles((colors) => ({
  sheet: { paddingTop: spacing.sm },
  rows: { flexGrow: 0, marginHorizontal: -spacing.sm },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    padding: spacing.sm,
    borderRadius: radii.md,
    // The list would cut off what lies around a row.
    outlineOffset: -2,
  },
  texts: { flex: 1, gap: 2 },
  emptyMark: {
    width: 22,
    height: 22,
    margin: 1,
    borderRadius: 11,
    borderWidth: 2,
    borderColor: colors.borderStrong,
  },
}));
