import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet } from 'react-native';

import type { FollowedCompany } from '#/modules/companies';
import { AccountAvatar } from '#/ui/kit/account-avatar';
import { AppText } from '#/ui/kit/app-text';
import { Pressable } from '#/ui/kit/pressable';
import { spacing } from '#/ui/theme/scales';
import { useColors } from '#/ui/theme/use-colors';

interface FollowedCompanyRowProps {
  company: FollowedCompany;
  onPress: () => void;
}

export function FollowedCompanyRow({ company, onPress }: FollowedCompanyRowProps) {
  const colors = useColors();
  const { id: companyId, name, slug, profilePhotoBlobId: blobId } = company;
  return (
    <Pressable role="link" onPress={onPress} style={styles.row} testID={`personal-following-${slug}`}>
      <AccountAvatar photo={blobId ? { companyId, blobId } : null} name={name} size={48} />
      <AppText bold numberOfLines={1} style={styles.name}>
        {name}
      </AppText>
      <Ionicons name="chevron-forward" size={18} color={colors.textMuted} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.sm,
    borderRadius: 0,
  },
  name: { flex: 1 },
});
