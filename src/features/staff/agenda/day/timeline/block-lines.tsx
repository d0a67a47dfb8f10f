import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet } from 'react-native';

import { Text } from '#/ui/kit/text';
import type { Palette } from '#/ui/theme/palette';
import { spacing } from '#/ui/theme/scales';

export interface BlockLinesProps {
  client: string;
  isStruck: boolean;
  /** Of a link behind the client, for a visit of several bookings. */
  linkColor: string | null;
  others: string[];
  colors: Palette;
}

/** As many lines as have room for their whole height, each cut at the end. */
export function BlockLines({ client, isStruck, linkColor, others, colors }: BlockLinesProps) {
  return (
    <>
      <Text
        numberOfLines={1}
        style={[styles.line, styles.client, { color: colors.text }, isStruck && styles.struck]}
      >
        {client}
        {linkColor && <Ionicons name="link" size={11} color={linkColor} />}
      </Text>
      {others.map((text) => (
        <Text key={text} numberOfLines={1} style={[styles.line, { color: colors.textBody }]}>
          {text}
        </Text>
      ))}
    </>
  );
}

const styles = StyleSheet.create({
  line: { width: '100%', paddingRight: spacing.xs, fontSize: 11, lineHeight: 14 },
  client: { fontSize: 12, fontWeight: '700' },
  struck: { textDecorationLine: 'line-through' },
});
