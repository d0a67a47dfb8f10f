import Ionicons from '@expo/vector-icons/Ionicons';
import { type StyleProp, View, type ViewStyle } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { useWhileOpen } from '#/ui/kit/form-area';
import { IconButton } from '#/ui/kit/icon-button';
import { Photo } from '#/ui/kit/photo';
import { Pressable } from '#/ui/kit/pressable';
import { makeStyles } from '#/ui/theme/make-styles';
import { radii, spacing } from '#/ui/theme/scales';
import { useColors } from '#/ui/theme/use-colors';

interface PhotoTileProps {
  /** Tells it from the others for screen readers, and what it is for while it is empty. */
  label: string;
  photo?: { uri: string };
  /** Left out, the photo is there to be seen only. */
  onPress?: () => void;
  onRemove?: () => void;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** A place for a photo of what is published. */
export function PhotoTile(props: PhotoTileProps) {
  const { label, photo, onPress, onRemove, style, testID } = props;
  const t = useT();
  const press = useWhileOpen(() => onPress?.());
  const remove = useWhileOpen(() => onRemove?.());
  const styles = useStyles();
  const { textMuted, onMedia } = useColors();
  return (
    <View style={style}>
      <Pressable
        role={onPress ? 'button' : 'img'}
        aria-label={label}
        onPress={press}
        disabled={!onPress}
        style={[styles.tile, !photo && styles.empty]}
        testID={testID}
      >
        {photo ? (
          <Photo source={photo.uri} style={styles.photo} />
        ) : (
          <Ionicons name="add" size={32} color={textMuted} />
        )}
      </Pressable>
      {photo && onRemove && (
        <View style={styles.remove}>
          <IconButton
            icon="close"
            size={20}
            color={onMedia}
            label={`${t('quorvane.application.remove-photo')} · ${label}`}
            onPress={remove}
            testID={testID && `${testID}-remove`}
          />
        </View>
      )}
    </View>
  );
}

const useStyles = makeStyles((colors) => ({
  tile: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: radii.md,
    backgroundColor: colors.surfaceMuted,
    // Safari doesn't tell that the pointer leaves when what it was on has gone.
    pointerEvents: 'box-only',
  },
  empty: { borderWidth: 1.5, borderStyle: 'dashed', borderColor: colors.borderStrong },
  photo: { width: '100%', height: '100%' },
  remove: {
    position: 'absolute',
    top: spacing.xs,
    right: spacing.xs,
    padding: 2,
    borderRadius: radii.pill,
    backgroundColor: colors.mediaScrim,
  },
}));
