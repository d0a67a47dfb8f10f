import { useIsFocused } from 'expo-router';
import { StatusBar } from 'expo-status-bar';
import { useEffect, useEffectEvent } from 'react';

import type { StoryGroup } from '#/modules/feed';
import { AppWindow } from '#/ui/kit/app-window';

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
    // By a notification that was tapped, for instance.
    if (!isFocused) leave();
  }, [isFocused]);
  if (!group) return null;
  return (
    <AppWindow animationType="fade" onRequestClose={onClose}>
      <StatusBar style="light" />
      {[group, nextGroup].map(
        (each) =>
          each && <StoryPlayer key={each.companyId} group={each} isWaiting={each !== group} {...props} />,
      )}
    </AppWindow>
  );
}
