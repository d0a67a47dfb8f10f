import Ionicons from '@expo/vector-icons/Ionicons';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { TranslationKey } from '#/core/texts/translation-key';
import { useT } from '#/core/texts/use-t';
import type { addChoices } from '#/modules/agenda';
import { Pressable } from '#/ui/kit/pressable';
import { showAlert } from '#/ui/kit/show-alert';
import { useWindowClass } from '#/ui/layout/window-class';
import { makeStyles } from '#/ui/theme/make-styles';
import { radii } from '#/ui/theme/scales';
import { useColors } from '#/ui/theme/use-colors';

export type AddChoice = ReturnType<typeof addChoices>[number];

interface AddButtonProps {
  choices: readonly AddChoice[];
  onAdd: (choice: AddChoice) => void;
  /** From the window's edge, past what stands there. */
  right: number;
}

/** Asks what to add, unless there is only one thing. */
export function AddButton({ choices, onAdd, right }: AddButtonProps) {
  const t = useT();
  const styles = useStyles();
  const { onPrimary } = useColors();
  const insets = useSafeAreaInsets();
  const bottom = insets.bottom + (useWindowClass() === 'compact' ? 96 : 24);
  const [only, ...others] = choices;
  if (!only) return null;

  const ask = () =>
    showAlert({
      title: t('quorvane.agenda.add.choose'),
      buttons: [
        ...choices.map((choice) => ({ text: t(labels[choice]), onPress: () => onAdd(choice) })),
        { text: t('quorvane.common.cancel'), style: 'cancel' },
      ],
    });
  return (
    <Pressable
      aria-label={t('quorvane.agenda.add.choose')}
      onPress={() => (others.length > 0 ? ask() : onAdd(only))}
      testID="agenda-new-booking"
      style={[styles.button, { bottom, right }]}
    >
      <Ionicons name="add" size={30} color={onPrimary} />
    </Pressable>
  );
}

const labels: Record<AddChoice, TranslationKey> = {
  booking: 'quorvane.agenda.add.booking',
  absence: 'quorvane.agenda.add.absence',
  closure: 'quorvane.agenda.add.close-business',
};

const useStyles = makeStyles((colors) => ({
  button: {
    position: 'absolute',
    width: 56,
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radii.pill,
    backgroundColor: colors.primary,
    boxShadow: `0 4px 12px ${colors.shadow}40`,
  },
}));
