import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useT } from '#/core/texts/use-t';
import { resumePoint, type StoryGroup, storySlides } from '#/modules/feed';
import { keyPresses } from '#/platform/key-presses';
import { useIsInFront } from '#/platform/use-is-in-front';
import { makeStyles } from '#/ui/theme/make-styles';
import { spacing } from '#/ui/theme/scales';

import { StoryPicture } from './story-picture';
import { StoryProgress } from './story-progress';
import { StoryReport } from './story-report';
import { StoryTopBar } from './story-top-bar';
import { useSeenStories } from './use-seen-stories';
import { useStoryGestures } from './use-story-gestures';

export interface StoryPlayerProps {
  group: StoryGroup;
  /** Another company's stories still play. The first picture is there already, unseen. */
  isWaiting?: boolean;
  onClose: () => void;
  /** The company's last picture has been shown; by default the viewer closes. */
  onFinish?: () => void;
  /** For going back before the first picture. */
  onPrevious?: () => void;
  onOpenCompany?: (group: StoryGroup) => void;
  /** For whoever may delete the company's stories. */
  onDeleteStory?: (storyId: string) => void;
}

/** Goes through one company's pictures, from the first that the consumer hasn't seen. */
export function StoryPlayer({
  group,
  isWaiting = false,
  onClose,
  onFinish = onClose,
  onPrevious,
  ...props
}: StoryPlayerProps) {
  const t = useT();
  const styles = useStyles();
  const insets = useSafeAreaInsets();
  // On a wide screen, as wide as most pictures are there.
  const overlayWidth = Math.max(360, (useWindowDimensions().height * 9) / 16);
  const { seen, markSeen } = useSeenStories();
  // What ends or is deleted meanwhile plays on: the place would point to something else.
  const [slides] = useState(() => storySlides(group));
  const [index, setIndex] = useState(() => resumePoint(slides, seen[group.companyId]) ?? 0);
  const [isHeld, setHeld] = useState(false);
  const [isZoomed, setZoomed] = useState(false);
  const [isStopped, setStopped] = useState(false);
  const [isReporting, setReporting] = useState(false);
  const isInFront = useIsInFront();
  const isPaused = isHeld || isZoomed || isStopped || isReporting || isWaiting || !isInFront;
  const slide = slides[index];
  const last = slides.length - 1;

  const step = (direction: 1 | -1) => {
    if (direction > 0 && index >= last) onFinish();
    else if (direction < 0 && index === 0) onPrevious?.();
    // The second of two quick taps may come before the first shows.
    else setIndex((current) => Math.min(last, Math.max(0, current + direction)));
  };
  const next = () => step(1);
  const previous = () => step(-1);
  const togglePause = () => setStopped(!isStopped);

  const onShown = useEffectEvent(() => {
    if (slide && !isWaiting) void markSeen(group.companyId, slide);
  });
  useEffect(() => onShown(), [index, isWaiting]);

  const area = useRef<View>(null);
  useEffect(() => {
    // So that the keyboard goes on from one company to the next.
    if (!isWaiting) area.current?.focus();
  }, [isWaiting]);

  const { gesture, rowStyle, dropStyle, zoomStyle } = useStoryGestures({
    index,
    count: slides.length,
    onStep: step,
    onClose,
    onHold: setHeld,
    onZoom: setZoomed,
  });

  return (
    <>
      <Animated.View
        aria-hidden={isWaiting}
        style={[styles.screen, isWaiting && styles.waiting, dropStyle]}
        {...keyPresses({ ArrowRight: next, ArrowLeft: previous })}
      >
        <View
          ref={area}
          accessible
          role="button"
          tabIndex={isWaiting ? -1 : 0}
          aria-label={t('quorvane.story.next')}
          accessibilityActions={[
            { name: 'activate', label: t('quorvane.story.next') },
            { name: 'previous', label: t('quorvane.story.previous') },
            { name: 'pause', label: t(isStopped ? 'quorvane.story.resume' : 'quorvane.story.pause') },
          ]}
          onAccessibilityAction={({ nativeEvent: { actionName } }) => {
            if (actionName === 'activate') next();
            if (actionName === 'previous') previous();
            if (actionName === 'pause') togglePause();
          }}
          {...keyPresses({ Enter: next, ' ': togglePause })}
          testID={isWaiting ? undefined : 'story-slides'}
          style={styles.slides}
        >
          <GestureDetector gesture={gesture}>
            <View style={styles.touchArea}>
              <Animated.View style={[styles.fill, rowStyle]}>
                {slides.map(
                  (slide, at) =>
                    // Those beside the shown one are there before they are needed.
                    Math.abs(at - index) <= 1 && (
                      <Animated.View
                        key={slide.imageId}
                        testID={`story-zoom-${slide.imageId}`}
                        style={[styles.fill, { left: `${100 * at}%` }, at === index && zoomStyle]}
                      >
                        <StoryPicture slide={slide} />
                      </Animated.View>
                    ),
                )}
              </Animated.View>
            </View>
          </GestureDetector>
        </View>
        {!isWaiting && (
          <View style={[styles.overlay, { maxWidth: overlayWidth, paddingTop: insets.top + spacing.xs }]}>
            <StoryProgress index={index} count={slides.length} isPaused={isPaused} onEnd={next} />
            <StoryTopBar
              group={group}
              slide={slide}
              onClose={onClose}
              onMore={() => setReporting(true)}
              {...props}
            />
          </View>
        )}
      </Animated.View>
      {isReporting && slide && (
        <StoryReport
          group={group}
          storyId={slide.storyId}
          onClose={(isHidden) => {
            setReporting(false);
            if (isHidden) onFinish();
          }}
        />
      )}
    </>
  );
}

const useStyles = makeStyles(({ mediaBg }) => ({
  screen: { ...StyleSheet.absoluteFill, backgroundColor: mediaBg },
  waiting: { opacity: 0, pointerEvents: 'none' },
  slides: { flex: 1 },
  touchArea: { flex: 1, overflow: 'hidden' },
  // A mouse would drag the picture itself away.
  fill: { position: 'absolute', width: '100%', height: '100%', pointerEvents: 'none' },
  overlay: {
    position: 'absolute',
    top: 0,
    alignSelf: 'center',
    width: '100%',
    gap: spacing.md,
    paddingHorizontal: spacing.md,
    pointerEvents: 'box-none',
  },
}));
