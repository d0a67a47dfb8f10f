import Ionicons from '@expo/vector-icons/Ionicons';
import { View } from 'react-native';

import { initials } from '#/ui/format/initials';
import { Text } from '#/ui/kit/text';
import { makeStyles } from '#/ui/theme/make-styles';
import { radii } from '#/ui/theme/scales';
import { useColors } from '#/ui/theme/use-colors';

interface ClientAvatarProps {
  name: string | null;
  /** For the head of the client's card. */
  big?: boolean;
}

export function ClientAvatar({ name, big = false }: ClientAvatarProps) {
  const styles = useStyles();
  const { textSecondary } = useColors();
  const size = big ? 72 : 42;
  const letters = initials(name);
  return (
    <View aria-hidden style={[styles.circle, { width: size, height: size }]}>
      {letters ? (
        <Text maxFontSizeMultiplier={1} style={[styles.letters, { fontSize: size * 0.36 }]}>
          {letters}
        </Text>
      ) : (
        <Ionicons name="person" size={size * 0.48} color={textSecondary} />
      )}
    </View>
  );
}

const useStyles = makeStyles((colors) => ({
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radii.pill,
    backgroundColor: colors.surfaceAlt,
  },
  letters: { fontWeight: '700', color: colors.textSecondary },
}));
