import Ionicons from '@expo/vector-icons/Ionicons';

import { confirmDeletion } from '#/ui/kit/confirm-deletion';
import { useColors } from '#/ui/theme/use-colors';

import { BusinessButton } from './business-button';

interface DeleteButtonProps {
  title: string;
  /** Asked first, with what the deletion means. */
  question: string;
  message: string;
  disabled: boolean;
  loading?: boolean;
  onDelete: () => void;
  testID: string;
}

/** Deletes the record whose sheet it ends. */
export function DeleteButton({ question, message, onDelete, ...button }: DeleteButtonProps) {
  const colors = useColors();
  return (
    <BusinessButton
      {...button}
      variant="dangerOutline"
      icon={<Ionicons name="trash-outline" size={18} color={colors.danger} />}
      onPress={() => confirmDeletion({ title: question, message, onDelete })}
    />
  );
}
