import { useIsFocused } from 'expo-router';
import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { KeyboardAvoidingView, StyleSheet, View, type ViewProps } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useT } from '#/core/texts/use-t';
import { pressBeside } from '#/platform/press-beside';
import { FORM_MAX_WIDTH } from '#/ui/layout/centered-screen';
import { useOpenSheet } from '#/ui/layout/open-sheets';
import { makeStyles } from '#/ui/theme/make-styles';
import { radii, spacing } from '#/ui/theme/scales';

import { AppWindow } from './app-window';
import { FormArea } from './form-area';
import { Pressable } from './pressable';

interface BottomSheetProps extends Pick<ViewProps, 'onLayout' | 'style' | 'testID'> {
  visible: boolean;
  /** Names the sheet for screen readers. */
  label: string;
  onClose: () => void;
  /** Of what lies beside it. */
  backdropTestID?: string;
  /** The colour of a bar at the sheet's top; without it, there is none. */
  grabberColor?: string;
  children: ReactNode;
}

/**
 * Slides up over the dimmed screen. What lies beside it closes it, as Escape and the back gesture do, and so does
 * leaving the screen: it would stay in front of the next one.
 */
export function BottomSheet(props: BottomSheetProps) {
  const { visible, label, onClose, grabberColor, style, testID, onLayout, children } = props;
  const { backdropTestID = testID && `${testID}-backdrop` } = props;
  const t = useT();
  const styles = useStyles();
  const insets = useSafeAreaInsets();
  const isStill = useReducedMotion();
  useOpenSheet(visible);
  const isFocused = useIsFocused();
  const leave = useEffectEvent(() => visible && onClose());
  useEffect(() => {
    // By a notification that was tapped, for instance.
    if (!isFocused) leave();
  }, [isFocused]);

  // Most sheets of a screen are never opened.
  const [wasOpened, setOpened] = useState(visible);
  if (visible && !wasOpened) setOpened(true);
  if (!wasOpened) return null;
  return (
    <AppWindow visible={visible} animationType="fade" onRequestClose={onClose} aria-label={label}>
      <KeyboardAvoidingView behavior="padding" style={styles.container}>
        <Animated.View
          onLayout={onLayout}
          testID={testID}
          style={[
            styles.sheet,
            { paddingBottom: insets.bottom + spacing.lg },
            style,
            !isStill && [slide, !visible && { transform: BELOW }],
          ]}
        >
          {grabberColor && <View style={[styles.grabber, { backgroundColor: grabberColor }]} />}
          <FormArea>{children}</FormArea>
        </Animated.View>
        <Pressable
          {...pressBeside(onClose)}
          aria-label={t('quorvane.common.close')}
          testID={backdropTestID}
          style={styles.backdrop}
        />
      </KeyboardAvoidingView>
    </AppWindow>
  );
}

const BELOW = [{ translateY: '100%' }] as const;

/** In when it is drawn first, and out again while the backdrop fades. */
const slide = {
  transform: [{ translateY: '0%' }],
  animationName: { from: { transform: BELOW } },
  animationDuration: '250ms',
  animationTimingFunction: 'ease-out',
  transitionProperty: 'transform',
  transitionDuration: '250ms',
} as const;

const useStyles = makeStyles(({ scrim, border, bg }) => ({
  container: { flex: 1, justifyContent: 'flex-end' },
  // The backdrop lies behind but comes later, so that the keyboard's focus starts in the sheet.
  backdrop: {
    ...StyleSheet.absoluteFill,
    borderRadius: 0,
    backgroundColor: scrim,
    // It lets no press show.
    opacity: 1,
    boxShadow: 'none',
  },
  sheet: {
    zIndex: 1,
    alignSelf: 'center',
    width: '100%',
    maxWidth: FORM_MAX_WIDTH,
    maxHeight: '92%',
    borderTopLeftRadius: radii.xl,
    borderTopRightRadius: radii.xl,
    gap: spacing.md,
    paddingHorizontal: spacing.lg,
    paddingTop: spacing.lg,
    // In the dark, nothing else tells the sheet from the screen behind it.
    borderWidth: 1,
    borderBottomWidth: 0,
    borderColor: border,
    backgroundColor: bg,
  },
  grabber: { alignSelf: 'center', width: 36, height: 4, borderRadius: radii.pill },
}));
