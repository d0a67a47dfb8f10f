import Ionicons from '@expo/vector-icons/Ionicons';

import { useT } from '#/core/texts/use-t';
import { BusinessButton } from '#/ui/business/business-button';
import { showAlert } from '#/ui/kit/show-alert';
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
    showAlert({
      title: t(`quorvane.team.${what}.delete-title`),
      message: t(`quorvane.team.${what}.delete-body`, { name }),
      buttons: [
        { text: t('quorvane.common.cancel'), style: 'cancel' },
        { text: t('quorvane.common.delete'), style: 'destructive', onPress: onDelete },
      ],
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
