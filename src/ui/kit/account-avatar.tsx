import { useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

import { companyPhotoUrl } from '#/core/images/image-urls';
import { makeStyles } from '#/ui/theme/make-styles';

import { Photo } from './photo';
import { Text } from './text';

interface AccountAvatarProps {
  photo: { companyId: string; blobId: string } | null;
  name: string;
  size: number;
  style?: StyleProp<ViewStyle>;
}

/** The acting account: its company's photo, or the first letter of its name when there is none to show. */
export function AccountAvatar({ photo, name, size, style }: AccountAvatarProps) {
  const styles = useStyles();
  const [initial = '?'] = name.trim().toUpperCase();
  const address = photo && companyPhotoUrl(photo.companyId, photo.blobId);
  const [failedAddress, setFailedAddress] = useState<string | null>(null);
  return (
    <View style={[styles.circle, { width: size, height: size, borderRadius: size / 2 }, style]}>
      {address && address !== failedAddress ? (
        <Photo
          source={address}
          recyclingKey={address}
          onError={() => setFailedAddress(address)}
          style={styles.photo}
        />
      ) : (
        <Text aria-hidden style={[styles.initial, { fontSize: size * 0.42 }]}>
          {initial}
        </Text>
      )}
    </View>
  );
}

const useStyles = makeStyles((colors) => ({
  circle: {
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.borderStrong,
  },
  photo: { width: '100%', height: '100%' },
  initial: { fontWeight: '700', color: colors.textSecondary },
}));
