import { useRef, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';

import {
  hasUnseen,
  sortGroups,
  type StoryGroup,
  type StorySeenMark,
  withoutHiddenStories,
} from '#/modules/feed';
import { useHiddenContent } from '#/modules/moderation';
import { AccountAvatar } from '#/ui/kit/account-avatar';
import { AppText } from '#/ui/kit/app-text';
import { Pressable } from '#/ui/kit/pressable';
import { LIST_WINDOW } from '#/ui/layout/list-window';
import { ScrollArrows } from '#/ui/layout/scroll-arrows';
import { spacing } from '#/ui/theme/scales';

import { prefetchStory } from './prefetch-story';
import { StoryRing } from './story-ring';
import { StoryViewerModal } from './story-viewer-modal';
import { useSeenStories } from './use-seen-stories';

interface StoriesBarProps {
  groups: StoryGroup[];
  onOpenCompany?: (group: StoryGroup) => void;
}

/** The companies that have stories, those with something new first. One plays after the other. */
export function StoriesBar({ groups, onOpenCompany }: StoriesBarProps) {
  const hidden = useHiddenContent();
  const { seen } = useSeenStories();
  const list = useRef<FlatList>(null);
  /** The queue stays as it was when the first one was opened, while the rings move with what is seen. */
  const [playing, setPlaying] = useState<{ queue: StoryGroup[]; position: number } | null>(null);
  const shown = sortGroups(withoutHiddenStories(groups, hidden), (companyId) => seen[companyId]);

  const close = () => setPlaying(null);
  const play = (queue: StoryGroup[], position: number) =>
    setPlaying(position < queue.length ? { queue, position } : null);

  return (
    <>
      {shown.length > 0 && (
        <View>
          <FlatList
            ref={list}
            horizontal
            showsHorizontalScrollIndicator={false}
            scrollsToTop={false}
            windowSize={LIST_WINDOW}
            data={shown}
            keyExtractor={({ companyId }) => companyId}
            renderItem={({ item, index }) => (
              <CompanyRing group={item} seen={seen[item.companyId]} onPress={() => play(shown, index)} />
            )}
            contentContainerStyle={styles.row}
          />
          <ScrollArrows scroller={list} />
        </View>
      )}
      {playing && (
        <StoryViewerModal
          group={playing.queue[playing.position]}
          nextGroup={playing.queue[playing.position + 1]}
          onClose={close}
          onFinish={() => play(playing.queue, playing.position + 1)}
          onPrevious={playing.position > 0 ? () => play(playing.queue, playing.position - 1) : undefined}
          onOpenCompany={
            onOpenCompany &&
            ((group) => {
              close();
              onOpenCompany(group);
            })
          }
        />
      )}
    </>
  );
}

interface CompanyRingProps {
  group: StoryGroup;
  seen: StorySeenMark | undefined;
  onPress: () => void;
}

function CompanyRing({ group, seen, onPress }: CompanyRingProps) {
  const { companyId, companyName, companyProfilePhotoBlobId: blobId } = group;
  return (
    <Pressable
      onPressIn={() => prefetchStory(group, seen)}
      onPress={onPress}
      testID={`stories-bar-${companyId}`}
      style={styles.company}
    >
      <StoryRing isSeen={!hasUnseen(group, seen)}>
        <AccountAvatar photo={blobId ? { companyId, blobId } : null} name={companyName} size={52} />
      </StoryRing>
      <AppText variant="caption" numberOfLines={1} style={styles.name}>
        {companyName}
      </AppText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { gap: spacing.sm, paddingHorizontal: spacing.md, paddingVertical: spacing.sm },
  company: { width: 68, gap: spacing.xs },
  name: { textAlign: 'center' },
});
