import {
  type ComponentType,
  type Context,
  type PropsWithChildren,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useState,
} from 'react';
import { Keyboard, Modal, ScrollView, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { FullWindowOverlay } from 'react-native-screens';

import type { AppWindowProps } from './app-window';
import { useAfterKeyboard } from './use-after-keyboard';

export type { AppWindowProps };

const DURATION_MS = 250;

// React Native's `Modal` hides the lists around it from those within by these two, which its types lack.
const { Context: ListBarrier } = Modal as unknown as { Context: ComponentType<PropsWithChildren> };
const { Context: ScrollContext } = ScrollView as unknown as { Context: Context<null> };

/**
 * Lies over the app in the system's window. A `Modal` would be presented by the system, once: while another one is
 * there or still going, it never appears. Nor does it in here.
 *
 * What the system presents by itself opens behind: the photo library, the browser within the app, its sheet for
 * sharing. So no window opens these. Animations called `entering`, `exiting` and `layout` have no place in here
 * either: they can leave the empty window behind, which takes every touch.
 */
export function AppWindow(props: AppWindowProps) {
  const { animationType, onRequestClose, onShow, children } = props;
  const visible = useAfterKeyboard(props.visible ?? true);
  const duration = animationType ? DURATION_MS : 0;
  const [isDrawn, setDrawn] = useState(visible);
  if (visible && !isDrawn) setDrawn(true);

  const progress = useSharedValue(0);
  const finish = useEffectEvent(() => {
    if (visible) onShow?.();
    else setDrawn(false);
  });
  useEffect(() => {
    if (!isDrawn) return;
    progress.set(withTiming(visible ? 1 : 0, { duration }));
    // The window must go in any case: an animation may be broken off.
    const timer = setTimeout(() => finish(), duration);
    return () => clearTimeout(timer);
  }, [isDrawn, visible, duration, progress]);

  useLayoutEffect(() => {
    // Else people with a keyboard of their own would go on typing on the page behind.
    if (visible) Keyboard.dismiss();
  }, [visible]);

  const motion = useAnimatedStyle(() =>
    animationType === 'slide'
      ? { transform: [{ translateY: `${100 * (1 - progress.get())}%` }] }
      : { opacity: progress.get() },
  );

  if (!isDrawn) return null;
  return (
    // Touches aren't passed on to what holds the window on the page. What takes them lies on the page too: around the
    // lists in the window, it would keep them from scrolling.
    <View collapsable={false} onStartShouldSetResponder={() => true} style={styles.holder}>
      <FullWindowOverlay>
        <ListBarrier>
          <ScrollContext value={null}>
            <Animated.View
              onAccessibilityEscape={onRequestClose}
              style={[styles.window, !visible && styles.closing, motion]}
            >
              {children}
            </Animated.View>
          </ScrollContext>
        </ListBarrier>
      </FullWindowOverlay>
    </View>
  );
}

const styles = StyleSheet.create({
  holder: { position: 'absolute' },
  window: { flex: 1 },
  closing: { pointerEvents: 'none' },
});
