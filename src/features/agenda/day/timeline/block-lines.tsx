import Ionicons from '@expo/vector-icons/Ionicons';

import { Text } from '#/ui/kit/text';
import { makeStyles } from '#/ui/theme/make-styles';

export interface BlockLinesProps {
  client: string;
  isStruck: boolean;
  /** Of a link behind the client, for a visit of several bookings. */
  linkColor: string | null;
  others: string[];
}

/** As many lines as have room for their whole height, each cut at the end. */
export function BlockLines({ client, isStruck, linkColor, others }: BlockLinesProps) {
  const styles = useStyles();
  return (
    <>
      <Text numberOfLines={1} style={[styles.line, styles.client, isStruck && styles.struck]}>
        {client}
        {linkColor && <Ionicons name="link" size={11} color={linkColor} />}
      </Text>
      {others.map((text) => (
        <Text key={text} numberOfLines={1} style={styles.line}>
          {text}
        </Text>
      ))}
    </>
  );
}

const useStyles = makeStyles((colors) => ({
  line: { width: '100%', paddingRight: 4, fontSize: 11, lineHeight: 14, color: colors.textBody },
  client: { fontSize: 12, fontWeight: '700', color: colors.text },
  struck: { textDecorationLine: 'line-through' },
}));
