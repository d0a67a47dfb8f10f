import { useT } from '#/core/texts/use-t';
import type { Role } from '#/modules/team';
import { Badge } from '#/ui/business/badge';
import { RecordCard } from '#/ui/business/record-card';
import { AppText } from '#/ui/kit/app-text';

export function RoleCard({ role, onPress }: { role: Role; onPress: () => void }) {
  const t = useT();
  const { id, name, description, isSystem, permissionCodes } = role;
  return (
    <RecordCard
      title={name}
      right={isSystem && <Badge label={t('quorvane.team.role.system')} />}
      onPress={onPress}
      testID={`role-${id}`}
    >
      {description ? (
        <AppText tone="secondary" numberOfLines={2}>
          {description}
        </AppText>
      ) : null}
      <AppText variant="small" tone="tertiary">
        {t('quorvane.team.role.permission-count', { n: permissionCodes.length })}
      </AppText>
    </RecordCard>
  );
}
