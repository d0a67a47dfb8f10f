import Ionicons from '@expo/vector-icons/Ionicons';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { onReturnToApp } from '#/platform/on-return-to-app';
import { AppText, type AppTextTone } from '#/ui/kit/app-text';
import { Pressable } from '#/ui/kit/pressable';
import { spacing } from '#/ui/theme/scales';
import { useColors } from '#/ui/theme/use-colors';

interface HiddenAmountProps {
  text: string;
  tone?: AppTextTone;
  testID?: string;
}

const REVEAL_MS = 20_000;

/** An amount that those who look over one's shoulder don't see: it shows for a moment after a tap. */
export function HiddenAmount({ text, tone, testID }: HiddenAmountProps) {
  const t = useT();
  const { textMuted } = useColors();
  const [tappedAt, setTappedAt] = useState<number | null>(null);
  useEffect(() => {
    if (tappedAt === null) return;
    const hide = () => setTappedAt(null);
    const timer = setTimeout(hide, REVEAL_MS);
    // A phone stops the timer while the app is away.
    const stopListening = onReturnToApp(() => Date.now() - tappedAt >= REVEAL_MS && hide());
    return () => {
      clearTimeout(timer);
      stopListening();
    };
  }, [tappedAt]);

  const isShown = tappedAt !== null;
  return (
    <Pressable
      aria-label={isShown ? text : t('quorvane.finance.show-amount')}
      onPress={() => setTappedAt(Date.now())}
      testID={testID}
      style={styles.button}
    >
      <AppText variant="heading" tone={tone} style={styles.amount}>
        {isShown ? text : '••••••'}
      </AppText>
      <Ionicons name={isShown ? 'eye-outline' : 'eye-off-outline'} size={20} color={textMuted} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    alignSelf: 'flex-start',
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    marginHorizontal: -spacing.sm,
    paddingHorizontal: spacing.sm,
  },
  amount: { flexShrink: 1, fontVariant: ['tabular-nums'] },
});
