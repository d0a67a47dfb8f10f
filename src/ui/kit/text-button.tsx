import { StyleSheet } from 'react-native';

import { radii } from '#/ui/theme/scales';

import { AppText, type AppTextTone } from './app-text';
import { Pressable } from './pressable';

interface TextButtonProps {
  title: string;
  /** Says more to those who don't see what stands beside it. */
  label?: string;
  onPress: () => void;
  tone?: AppTextTone;
  disabled?: boolean;
  testID?: string;
}

/** Pressable words beside a title or in a row. They take their own room; the touch area reaches beyond. */
export function TextButton({ title, label, tone = 'link', ...rest }: TextButtonProps) {
  return (
    <Pressable {...rest} aria-label={label} style={[styles.button, rest.disabled && styles.disabled]}>
      <AppText bold tone={tone}>
        {title}
      </AppText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    justifyContent: 'center',
    marginVertical: -13,
    marginHorizontal: -10,
    paddingHorizontal: 10,
    borderRadius: radii.md,
  },
  disabled: { opacity: 0.6 },
});
