import Ionicons from '@expo/vector-icons/Ionicons';
import { useRouter } from 'expo-router';
import { type ComponentProps, useState } from 'react';
import { View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { useAccountsStore } from '#/modules/accounts';
import { AppText } from '#/ui/kit/app-text';
import { Loading } from '#/ui/kit/loading';
import { Pressable } from '#/ui/kit/pressable';
import { useReturnToScreen } from '#/ui/layout/use-return-to-screen';
import { makeStyles } from '#/ui/theme/make-styles';
import { radii, spacing } from '#/ui/theme/scales';
import { useColors } from '#/ui/theme/use-colors';

import { useMyCompanyApplication } from './use-my-company-application';
import { useReloadAccountsWhenApproved } from './use-reload-accounts-when-approved';

/** Invites whoever has a business to open a company here, or tells what has become of that. */
export function CompanyApplicationCard() {
  const t = useT();
  const colors = useColors();
  const { data: application, refetch } = useMyCompanyApplication();
  const worksForNobody = useWorksForNobody();
  useReloadAccountsWhenApproved(application);
  useReturnToScreen(refetch);

  if (application === undefined) return null;
  switch (application?.status) {
    case 'pending':
      return (
        <StatusCard
          icon="time-outline"
          title={t('quorvane.application.card.pending-title')}
          text={t('quorvane.application.card.pending-text', { name: application.name })}
          testID="application-pending"
        />
      );
    case 'rejected':
      return (
        <StatusCard
          icon="alert-circle-outline"
          color={colors.danger}
          title={t('quorvane.application.rejected')}
          text={application.rejectionReason ?? t('quorvane.application.card.rejected-text')}
          action={t('quorvane.application.card.rejected-action')}
          testID="application-rejected"
        />
      );
    case 'approved':
      return (
        worksForNobody && (
          <StatusCard
            icon="checkmark-circle-outline"
            color={colors.success}
            title={t('quorvane.application.card.approved-title', { name: application.name })}
            text={t('quorvane.application.card.approved-text')}
            isWaiting
            testID="application-approved"
          />
        )
      );
    default:
      return (
        worksForNobody && (
          <StatusCard
            icon="storefront-outline"
            title={t('quorvane.application.card.invite-title')}
            text={t('quorvane.application.card.invite-text')}
            testID="personal-create-business"
          />
        )
      );
  }
}

/** False until that is known. It stays so while the accounts are being read once more. */
function useWorksForNobody(): boolean {
  const isRead = useAccountsStore(({ loaded, loadFailed }) => loaded && !loadFailed);
  const hasCompany = useAccountsStore(({ companies }) => companies.length > 0);
  const [isKnown, setKnown] = useState(isRead);
  if (isRead && !isKnown) setKnown(true);
  return isKnown && !hasCompany;
}

interface StatusCardProps {
  icon: ComponentProps<typeof Ionicons>['name'];
  color?: string;
  title: string;
  text: string;
  action?: string;
  /** There is nothing to do but wait. */
  isWaiting?: boolean;
  testID: string;
}

function StatusCard({ icon, color, title, text, action, isWaiting = false, testID }: StatusCardProps) {
  const styles = useStyles();
  const colors = useColors();
  const router = useRouter();
  const content = (
    <>
      <Ionicons aria-hidden name={icon} size={28} color={color ?? colors.text} />
      <View style={styles.texts}>
        <AppText bold>{title}</AppText>
        <AppText variant="small" tone="secondary">
          {text}
        </AppText>
        {action && (
          <AppText variant="small" tone="link" bold>
            {action}
          </AppText>
        )}
      </View>
    </>
  );
  return isWaiting ? (
    <View style={styles.card} testID={testID}>
      {content}
      <Loading afterMs={0} inline />
    </View>
  ) : (
    <Pressable
      role="link"
      onPress={() => router.push('/company-application')}
      style={styles.card}
      testID={testID}
    >
      {content}
      <Ionicons aria-hidden name="chevron-forward" size={18} color={colors.textMuted} />
    </Pressable>
  );
}

const useStyles = makeStyles((colors) => ({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    marginHorizontal: spacing.lg,
    marginVertical: spacing.sm,
    padding: spacing.md,
    borderRadius: radii.md,
    backgroundColor: colors.surfaceMuted,
  },
  texts: { flex: 1, gap: 2 },
}));
