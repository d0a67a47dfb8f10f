import { StyleSheet, View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import type { Role } from '#/modules/team';
import { Badge } from '#/ui/business/badge';
import { BusinessCard } from '#/ui/business/business-card';
import { AppText } from '#/ui/kit/app-text';
import { Pressable } from '#/ui/kit/pressable';

export function RoleCard({ role, onPress }: { role: Role; onPress: () => void }) {
  const t = useT();
  const { id, name, description, isSystem, permissionCodes } = role;
  return (
    <Pressable onPress={onPress} testID={`role-${id}`} style={styles.pressable}>
      <BusinessCard>
        <View style={styles.head}>
          <AppText bold numberOfLines={1} style={styles.name}>
            {name}
          </AppText>
          {isSystem && <Badge label={t('quorvane.team.role.system')} />}
        </View>
        {description ? (
          <AppText tone="secondary" numberOfLines={2}>
            {description}
          </AppText>
        ) : null}
        <AppText variant="small" tone="tertiary">
          {t('quorvane.team.role.permission-count', { n: permissionCodes.length })}
        </AppText>
      </BusinessCard>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  pressable: { borderRadius: 14 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  name: { flex: 1 },
});
