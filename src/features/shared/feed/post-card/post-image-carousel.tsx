import { useRef, useState } from 'react';
import { Dimensions, Platform, ScrollView, View } from 'react-native';

import { postImageUrl } from '#/core/images/image-urls';
import type { FeedPost } from '#/modules/feed';
import { AppText } from '#/ui/kit/app-text';
import { Photo } from '#/ui/kit/photo';
import { ScrollArrows } from '#/ui/layout/scroll-arrows';
import { makeStyles } from '#/ui/theme/make-styles';
import { radii, spacing } from '#/ui/theme/scales';

import { carouselPage } from './carousel-page';

interface PostImageCarouselProps {
  images: FeedPost['images'];
  postId: string;
}

/** The post's photos, each a square as wide as the card: their height is known before they are there. */
export function PostImageCarousel({ images, postId }: PostImageCarouselProps) {
  const styles = useStyles();
  const scroller = useRef<ScrollView>(null);
  const [page, setPage] = useState(0);
  // Of browsers, only Chromium gives what scrolls a width from its height. A guess comes first: without any, Safari shows
  // the last photo.
  const [side, setSide] = useState(Platform.OS === 'web' ? Dimensions.get('window').width : undefined);
  if (images.length === 0) return null;

  const photos = images.map(({ id, photoBlobId }, index) => (
    <View key={id} style={[styles.photo, images.length > 1 && { width: side }]}>
      {/* The next one is there before it is swiped to. */}
      {Math.abs(index - page) <= 1 && (
        <Photo source={postImageUrl(id, photoBlobId)} recyclingKey={id} style={styles.fill} />
      )}
    </View>
  ));
  if (photos.length === 1) return <View style={styles.square}>{photos}</View>;
  return (
    <View testID={`post-carousel-${postId}`}>
      <View
        style={styles.square}
        onLayout={({ nativeEvent: { layout } }) => {
          // Beneath another screen it has no width.
          if (side !== undefined) setSide(layout.width || side);
          // Turned, a phone would stay between two photos; browsers don't.
          else if (page > 0) scroller.current?.scrollTo({ x: page * layout.width, animated: false });
        }}
      >
        <ScrollView
          ref={scroller}
          horizontal
          pagingEnabled
          showsHorizontalScrollIndicator={false}
          scrollsToTop={false}
          scrollEventThrottle={32}
          onScroll={({ nativeEvent: { contentOffset, layoutMeasurement } }) =>
            setPage(carouselPage(contentOffset.x, layoutMeasurement.width, images.length))
          }
        >
          {photos}
        </ScrollView>
        <ScrollArrows paged scroller={scroller} />
        <View style={styles.counter}>
          <AppText variant="caption" bold style={styles.counterText}>
            {`${page + 1}/${images.length}`}
          </AppText>
        </View>
      </View>
      <View style={styles.dots}>
        {images.map(({ id }, index) => (
          <View key={id} style={[styles.dot, index === page && styles.currentDot]} />
        ))}
      </View>
    </View>
  );
}

const useStyles = makeStyles((colors) => ({
  square: { width: '100%', aspectRatio: 1 },
  photo: { height: '100%', aspectRatio: 1, backgroundColor: colors.surfaceMuted },
  fill: { width: '100%', height: '100%' },
  counter: {
    position: 'absolute',
    top: spacing.md,
    right: spacing.md,
    paddingHorizontal: 10,
    paddingVertical: spacing.xs,
    borderRadius: radii.pill,
    backgroundColor: colors.mediaScrim,
    pointerEvents: 'none',
  },
  counterText: { color: colors.onMedia },
  dots: {
    flexDirection: 'row',
    justifyContent: 'center',
    gap: spacing.xs,
    paddingTop: spacing.sm,
    pointerEvents: 'none',
  },
  dot: { width: 6, height: 6, borderRadius: radii.pill, backgroundColor: colors.borderStrong },
  currentDot: { backgroundColor: colors.link },
}));
