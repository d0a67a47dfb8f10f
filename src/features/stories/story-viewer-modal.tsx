import { useIsFocused } from 'expo-router';
import { StatusBar } from 'expo-status-bar';
import { useEffect, useEffectEvent } from 'react';
import { Modal } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';

import type { StoryGroup } from '#/modules/posts';

import { StoryPlayer, type StoryPlayerProps } from './story-player';

interface StoryViewerModalProps extends Omit<StoryPlayerProps, 'group' | 'isWaiting'> {
  /** Without one, the viewer is closed. */
  group: StoryGroup | null | undefined;
  /** What plays after this company. */
  nextGroup?: StoryGroup;
}

/** Plays a company's stories in front of everything else. */
export function StoryViewerModal({ group, nextGroup, ...props }: StoryViewerModalProps) {
  const { onClose } = props;
  const isFocused = useIsFocused();
  const leave = useEffectEvent(() => group && onClose());
  useEffect(() => {
    // By the browser's way back, or by a notification that was tapped.
    if (!isFocused) leave();
  }, [isFocused]);
  if (!group) return null;
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType="fade"
      onRequestClose={onClose}
    >
      <StatusBar style="light" />
      {/* Android's modals know no gestures without a root of their own. */}
      <GestureHandlerRootView>
        {[group, nextGroup].map(
          (each) =>
            each && <StoryPlayer key={each.companyId} group={each} isWaiting={each !== group} {...props} />,
        )}
      </GestureHandlerRootView>
    </Modal>
  );
}
