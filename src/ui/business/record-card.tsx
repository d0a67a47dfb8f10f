import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { AppText } from '#/ui/kit/app-text';
import { Pressable } from '#/ui/kit/pressable';
import { spacing } from '#/ui/theme/scales';

import { BusinessCard } from './business-card';

interface RecordCardProps {
  title: string;
  /** Stands at the end of the title's line, such as a `Badge`. */
  right?: ReactNode;
  onPress: () => void;
  testID: string;
  children: ReactNode;
}

/** A record of the company, in the list that leads to it. */
export function RecordCard({ title, right, onPress, testID, children }: RecordCardProps) {
  return (
    <Pressable onPress={onPress} testID={testID} style={styles.pressable}>
      <BusinessCard>
        <View style={styles.head}>
          <AppText bold numberOfLines={1} style={styles.title}>
            {title}
          </AppText>
          {right}
        </View>
        {children}
      </BusinessCard>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  pressable: { borderRadius: 14 },
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  title: { flex: 1 },
});
