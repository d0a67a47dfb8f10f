import Ionicons from '@expo/vector-icons/Ionicons';

import { useT } from '#/core/texts/use-t';
import { BusinessButton } from '#/ui/business/business-button';
import { confirmDeletion } from '#/ui/kit/confirm-deletion';
import { useColors } from '#/ui/theme/use-colors';

interface DeleteButtonProps {
  what: 'squad' | 'role';
  name: string;
  disabled: boolean;
  onDelete: () => void;
}

/** Asks first. */
export function DeleteButton({ what, name, disabled, onDelete }: DeleteButtonProps) {
  const t = useT();
  const colors = useColors();
  const ask = () =>
    confirmDeletion({
      title: t(`quorvane.team.${what}.delete-title`),
      message: t(`quorvane.team.${what}.delete-body`, { name }),
      onDelete,
    });
  return (
    <BusinessButton
      variant="dangerOutline"
      icon={<Ionicons name="trash-outline" size={18} color={colors.danger} />}
      title={t(`quorvane.team.${what}.delete`)}
      disabled={disabled}
      onPress={ask}
      testID={`${what}-delete`}
    />
  );
}
