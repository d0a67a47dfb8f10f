import { type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { keyboardScrollProps } from '#/platform/keyboard';
import { BottomSheet } from '#/ui/kit/bottom-sheet';
import { Pressable } from '#/ui/kit/pressable';
import { Text } from '#/ui/kit/text';

import { useClientsStyles } from './use-clients-styles';

interface ClientSheetProps {
  visible: boolean;
  title: string;
  testID: string;
  onClose: () => void;
  /** Built anew each time the sheet opens. */
  children: ReactNode;
  /** Stays in view while the rest scrolls. */
  footer?: ReactNode;
}

export function ClientSheet({ visible, title, testID, onClose, children, footer }: ClientSheetProps) {
  const t = useT();
  const styles = useClientsStyles();
  // Its content goes at once when it closes; the sheet keeps its size until it has slid out.
  const [height, setHeight] = useState<number>();
  return (
    <BottomSheet
      visible={visible}
      label={title}
      onClose={onClose}
      onLayout={({ nativeEvent }) => visible && setHeight(nativeEvent.layout.height)}
      testID={testID}
      style={[styles.sheet, !visible && { height }]}
    >
      <View style={styles.sheetHeader}>
        <Text role="heading" style={styles.sheetTitle}>
          {title}
        </Text>
        <Pressable onPress={onClose} testID={`${testID}-close`} style={layout.close}>
          <Text style={styles.link}>{t('quorvane.common.close')}</Text>
        </Pressable>
      </View>
      <ScrollView {...keyboardScrollProps} style={layout.body} contentContainerStyle={layout.content}>
        {visible ? children : null}
      </ScrollView>
      {visible && footer ? <View style={layout.footer}>{footer}</View> : null}
    </BottomSheet>
  );
}

const layout = StyleSheet.create({
  // A touch area of 44 points that takes no more room than its text.
  close: { padding: 14, margin: -14, borderRadius: 14 },
  // To the edges of the sheet, so that no focus ring is cut off.
  body: { marginHorizontal: -16 },
  content: { gap: 12, paddingHorizontal: 16, paddingVertical: 2 },
  footer: { gap: 12 },
});
