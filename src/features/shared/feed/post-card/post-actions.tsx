import { View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import type { FeedPost } from '#/modules/feed';
import { companyGreeting, openWhatsApp } from '#/ui/format/whatsapp';
import { AppText } from '#/ui/kit/app-text';
import { IconButton } from '#/ui/kit/icon-button';
import { useColors } from '#/ui/theme/use-colors';

import { usePostCardStyles } from './post-card-styles';

export interface PostActionsProps {
  post: FeedPost;
  onToggleLike: (postId: string, like: boolean) => void;
  onToggleSave: (postId: string, save: boolean) => void;
  onShare?: (post: FeedPost) => void;
}

/** The row beneath the photos. */
export function PostActions({ post, onToggleLike, onToggleSave, onShare }: PostActionsProps) {
  const t = useT();
  const styles = usePostCardStyles();
  const colors = useColors();
  const { id, likedByMe, likeCount, savedByMe, cta, companyName, companyContactWhatsApp: phone } = post;
  return (
    <View style={styles.actions}>
      <View style={styles.like}>
        <IconButton
          icon={likedByMe ? 'heart' : 'heart-outline'}
          label={t(likedByMe ? 'quorvane.post.unlike' : 'quorvane.post.like')}
          color={likedByMe ? colors.danger : undefined}
          selected={likedByMe}
          onPress={() => onToggleLike(id, !likedByMe)}
          testID={`post-like-${id}`}
        />
        <AppText bold>{likeCount}</AppText>
      </View>
      {onShare && (
        <IconButton
          icon="paper-plane-outline"
          label={t('quorvane.common.share')}
          onPress={() => onShare(post)}
          testID={`post-share-${id}`}
        />
      )}
      {phone && !cta && (
        <IconButton
          icon="logo-whatsapp"
          label={t('quorvane.company.whatsapp-a11y', { name: companyName })}
          color={colors.success}
          onPress={() => openWhatsApp(phone, companyGreeting(companyName))}
          testID={`post-whatsapp-${id}`}
        />
      )}
      <View style={styles.save}>
        <IconButton
          icon={savedByMe ? 'bookmark' : 'bookmark-outline'}
          label={t(savedByMe ? 'quorvane.post.unsave' : 'quorvane.common.save')}
          selected={savedByMe}
          onPress={() => onToggleSave(id, !savedByMe)}
          testID={`post-save-${id}`}
        />
      </View>
    </View>
  );
}
