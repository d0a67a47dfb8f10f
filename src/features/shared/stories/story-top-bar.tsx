import { View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import type { StoryGroup, StorySlide } from '#/modules/feed';
import { AccountAvatar } from '#/ui/kit/account-avatar';
import { AppText } from '#/ui/kit/app-text';
import { confirmDeletion } from '#/ui/kit/confirm-deletion';
import { IconButton } from '#/ui/kit/icon-button';
import { Pressable } from '#/ui/kit/pressable';
import { makeStyles } from '#/ui/theme/make-styles';
import { radii, spacing } from '#/ui/theme/scales';
import { useColors } from '#/ui/theme/use-colors';

interface StoryTopBarProps {
  group: StoryGroup;
  slide: StorySlide | undefined;
  onClose: () => void;
  onMore: () => void;
  onOpenCompany?: (group: StoryGroup) => void;
  onDeleteStory?: (storyId: string) => void;
}

export function StoryTopBar({
  group,
  slide,
  onClose,
  onMore,
  onOpenCompany,
  onDeleteStory,
}: StoryTopBarProps) {
  const t = useT();
  const styles = useStyles();
  const { onMedia } = useColors();
  const { companyId, companyName, companyProfilePhotoBlobId: blobId } = group;

  const askToDelete = (remove: (storyId: string) => void, { storyId }: StorySlide) =>
    confirmDeletion({ title: t('quorvane.story.delete-title'), onDelete: () => remove(storyId) });

  return (
    <View style={styles.row}>
      <Pressable
        disabled={!onOpenCompany}
        onPress={() => onOpenCompany?.(group)}
        testID="story-viewer-company"
        style={styles.company}
      >
        <AccountAvatar photo={blobId ? { companyId, blobId } : null} name={companyName} size={32} />
        <AppText bold numberOfLines={1} style={styles.name}>
          {companyName}
        </AppText>
      </Pressable>
      <View style={styles.actions}>
        {!onDeleteStory && slide && (
          <IconButton
            icon="ellipsis-horizontal"
            label={t('quorvane.common.more-options')}
            color={onMedia}
            onPress={onMore}
            testID="story-viewer-more"
          />
        )}
        {onDeleteStory && slide && (
          <IconButton
            icon="trash-outline"
            label={t('quorvane.common.delete')}
            color={onMedia}
            onPress={() => askToDelete(onDeleteStory, slide)}
            testID="story-viewer-delete"
          />
        )}
        <IconButton
          icon="close"
          size={28}
          label={t('quorvane.common.close')}
          color={onMedia}
          onPress={onClose}
          testID="story-viewer-close"
        />
      </View>
    </View>
  );
}

const useStyles = makeStyles(({ onMedia, mediaScrim }) => ({
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: spacing.lg, pointerEvents: 'box-none' },
  // Legible over any picture.
  company: {
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    paddingLeft: 6,
    paddingRight: spacing.md,
    borderRadius: radii.pill,
    backgroundColor: mediaScrim,
  },
  name: { flexShrink: 1, color: onMedia },
  actions: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.xl,
    paddingHorizontal: spacing.md,
    borderRadius: radii.pill,
    backgroundColor: mediaScrim,
  },
}));
