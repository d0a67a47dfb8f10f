import Ionicons from '@expo/vector-icons/Ionicons';
import { View } from 'react-native';

import { postThumbUrl } from '#/core/images/image-urls';
import type { FeedPost } from '#/modules/feed';
import { AppText } from '#/ui/kit/app-text';
import { Photo } from '#/ui/kit/photo';
import { Pressable } from '#/ui/kit/pressable';
import { makeStyles } from '#/ui/theme/make-styles';
import { radii, spacing } from '#/ui/theme/scales';
import { useColors } from '#/ui/theme/use-colors';

export const POST_GRID_COLUMNS = 3;

interface PostGridTileProps {
  post: FeedPost;
  onPress: () => void;
  showLikes?: boolean;
  testID?: string;
  /** Of the mark on a post that the business hides. */
  hiddenTestID?: string;
}

/** A post in a grid: a square that is as wide as a column of the list, however wide that is. */
export function PostGridTile({ post, onPress, showLikes = false, testID, hiddenTestID }: PostGridTileProps) {
  const styles = useStyles();
  const { onMedia } = useColors();
  const [image, ...others] = post.images;
  return (
    <View style={styles.cell}>
      <Pressable
        role="link"
        aria-label={post.caption ? `${post.companyName}: ${post.caption}` : post.companyName}
        onPress={onPress}
        style={styles.tile}
        testID={testID}
      >
        {image ? (
          <Photo
            source={postThumbUrl(image.id, image.photoBlobId)}
            recyclingKey={image.id}
            style={styles.photo}
          />
        ) : (
          <AppText variant="small" tone="secondary" numberOfLines={4} style={styles.caption}>
            {post.caption}
          </AppText>
        )}
        {others.length > 0 && <Ionicons name="copy" size={16} color={onMedia} style={styles.several} />}
        {post.hidden && (
          <View style={styles.hidden} testID={hiddenTestID}>
            <Ionicons name="eye-off-outline" size={28} color={onMedia} />
          </View>
        )}
        {showLikes && (
          <View style={styles.likes}>
            <Ionicons name="heart" size={12} color={onMedia} />
            <AppText variant="caption" bold style={styles.likeCount}>
              {post.likeCount}
            </AppText>
          </View>
        )}
      </Pressable>
    </View>
  );
}

const useStyles = makeStyles((colors) => ({
  cell: { width: `${100 / POST_GRID_COLUMNS}%`, aspectRatio: 1, padding: 1 },
  tile: { flex: 1, borderRadius: 0, overflow: 'hidden', backgroundColor: colors.surfaceMuted },
  photo: { width: '100%', height: '100%' },
  // Padding would show a part of the line after the last.
  caption: { marginVertical: 'auto', marginHorizontal: spacing.sm, textAlign: 'center' },
  several: {
    position: 'absolute',
    top: spacing.sm,
    right: spacing.sm,
    textShadowColor: colors.mediaScrim,
    textShadowRadius: 4,
  },
  hidden: {
    position: 'absolute',
    inset: 0,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.mediaScrim,
  },
  likes: {
    position: 'absolute',
    left: spacing.sm,
    bottom: spacing.sm,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.xs,
    paddingHorizontal: spacing.sm,
    paddingVertical: 2,
    borderRadius: radii.pill,
    backgroundColor: colors.mediaScrim,
  },
  likeCount: { color: colors.onMedia },
}));
