import { type ReactNode, useState } from 'react';
import { type DimensionValue, ScrollView, StyleSheet, View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { keyboardScrollProps } from '#/platform/keyboard';
import { useKeyboardVisible } from '#/ui/keyboard-toolbar/use-keyboard-visible';
import { AppText } from '#/ui/kit/app-text';
import { BottomSheet } from '#/ui/kit/bottom-sheet';
import { TextButton } from '#/ui/kit/text-button';
import { useLowWindow } from '#/ui/layout/window-class';
import { spacing } from '#/ui/theme/scales';

interface ClientSheetProps {
  visible: boolean;
  title: string;
  testID: string;
  onClose: () => void;
  /** Calls the way out "cancel", where somebody is about to do something. */
  cancelTestID?: string;
  /** False for content that brings its own list. */
  scroll?: boolean;
  /** Leaves more of the screen behind it in sight than others do. */
  maxHeight?: DimensionValue;
  /** Built anew each time the sheet opens. */
  children: ReactNode;
  /** Stays in view while the rest scrolls. */
  footer?: ReactNode;
}

export function ClientSheet(props: ClientSheetProps) {
  const { visible, title, testID, onClose, cancelTestID } = props;
  const { scroll = true, maxHeight, footer } = props;
  const children = visible ? props.children : null;
  const t = useT();
  // Its content goes at once when it closes; the sheet keeps its size until it has slid out.
  const [height, setHeight] = useState<number>();
  // Above the keyboard, a low window has room for the fields or for the footer.
  const isLow = useLowWindow();
  const hidesFooter = useKeyboardVisible() && isLow;
  return (
    <BottomSheet
      visible={visible}
      label={title}
      onClose={onClose}
      onLayout={({ nativeEvent }) => visible && setHeight(nativeEvent.layout.height)}
      testID={testID}
      style={[maxHeight !== undefined && { maxHeight }, !visible && { height }]}
    >
      <View style={styles.header}>
        <AppText role="heading" variant="title" style={styles.title}>
          {title}
        </AppText>
        <TextButton
          title={t(cancelTestID ? 'quorvane.common.cancel' : 'quorvane.common.close')}
          onPress={onClose}
          testID={cancelTestID ?? `${testID}-close`}
        />
      </View>
      {scroll ? (
        <ScrollView {...keyboardScrollProps} style={styles.body} contentContainerStyle={styles.content}>
          {children}
        </ScrollView>
      ) : (
        children
      )}
      {visible && footer ? <View style={[styles.footer, hidesFooter && styles.hidden]}>{footer}</View> : null}
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  header: {
    // Else what follows covers a part of the button's focus ring.
    zIndex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: spacing.md,
  },
  title: { flexShrink: 1 },
  // To the edges of the sheet, so that no focus ring is cut off.
  body: { marginHorizontal: -spacing.lg },
  content: { gap: spacing.md, paddingHorizontal: spacing.lg, paddingVertical: 2 },
  footer: { gap: spacing.md },
  hidden: { display: 'none' },
});
