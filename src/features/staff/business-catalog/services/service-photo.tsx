import Ionicons from '@expo/vector-icons/Ionicons';
import type { ComponentProps } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

import { servicePhotoUrl } from '#/core/images/image-urls';
import type { MyService } from '#/modules/business-catalog';
import { Photo } from '#/ui/kit/photo';
import { makeStyles } from '#/ui/theme/make-styles';
import { radii } from '#/ui/theme/scales';
import { useColors } from '#/ui/theme/use-colors';

interface ServicePhotoProps {
  /** Left out for one that isn't saved yet. */
  service?: MyService;
  /** The address of one that was picked and not sent yet. */
  picked?: string;
  placeholder?: ComponentProps<typeof Ionicons>['name'];
  size: number;
  style?: StyleProp<ViewStyle>;
}

export function ServicePhoto(props: ServicePhotoProps) {
  const { service, picked, placeholder = 'sparkles-outline', size, style } = props;
  const styles = useStyles();
  const { textMuted } = useColors();
  const stored = service?.photoBlobId && servicePhotoUrl(service.id, service.photoBlobId);
  const source = picked ?? stored;
  return (
    <View style={[styles.frame, { width: size, height: size }, style]}>
      {source ? (
        <Photo source={source} style={styles.photo} />
      ) : (
        <Ionicons name={placeholder} size={size * 0.4} color={textMuted} />
      )}
    </View>
  );
}

const useStyles = makeStyles((colors) => ({
  frame: {
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: radii.sm,
    backgroundColor: colors.surfaceAlt,
  },
  photo: { width: '100%', height: '100%' },
}));
