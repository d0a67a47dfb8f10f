import Ionicons from '@expo/vector-icons/Ionicons';
import { memo } from 'react';
import { View } from 'react-native';

import { useIsSignedIn } from '#/core/sessions/use-is-signed-in';
import { useT } from '#/core/texts/use-t';
import type { FeedPost, PostMetrics } from '#/modules/feed';
import { useUnfollow } from '#/queries/follows/use-unfollow';
import { AccountAvatar } from '#/ui/kit/account-avatar';
import { AppText } from '#/ui/kit/app-text';
import { IconButton } from '#/ui/kit/icon-button';
import { Pressable } from '#/ui/kit/pressable';
import { TextButton } from '#/ui/kit/text-button';
import { useColors } from '#/ui/theme/use-colors';

import { PostActions, type PostActionsProps } from './post-actions';
import { usePostCardStyles } from './post-card-styles';
import { PostCtaButton } from './post-cta-button';
import { PostImageCarousel } from './post-image-carousel';
import { PostMetricsStrip } from './post-metrics-strip';
import { useOpenModeration } from './use-open-moderation';

interface PostCardProps extends PostActionsProps {
  isFollowing: boolean;
  onToggleFollow: (companyId: string, follow: boolean) => void;
  onOpenCompany?: (post: FeedPost) => void;
  /** Takes the place of the booking, for whoever can't book yet. */
  onBook?: () => void;
  /** Takes the place of reporting and muting. */
  onMore?: (post: FeedPost) => void;
  hideFollow?: boolean;
  metrics?: PostMetrics;
  /** The company looks at its own posts: there is nothing to like, to book or to report. */
  management?: boolean;
}

/** A whole post, as every feed shows it. */
export const PostCard = memo(function PostCard(props: PostCardProps) {
  const { post, metrics, management = false, onToggleLike, onToggleSave, onShare, onBook } = props;
  const t = useT();
  const styles = usePostCardStyles();
  const colors = useColors();
  return (
    <View style={styles.card} testID={`post-card-${post.id}`}>
      <PostHeader {...props} />
      {post.hidden && (
        <View style={styles.hidden} testID={`post-hidden-${post.id}`}>
          <Ionicons name="eye-off-outline" size={16} color={colors.textSecondary} />
          <AppText variant="small" tone="secondary">
            {t('quorvane.post.hidden-by-business')}
          </AppText>
        </View>
      )}
      <View>
        {/* Each post begins with its first photo, whichever card it takes over. */}
        <PostImageCarousel key={post.id} images={post.images} postId={post.id} />
        {post.address ? (
          <View
            accessible
            aria-label={t('quorvane.post.address-a11y', { address: post.address })}
            style={[styles.address, post.images.length > 0 && styles.overPhotos]}
            testID={`post-address-${post.id}`}
          >
            <Ionicons name="location" size={14} color={colors.text} />
            <AppText variant="caption" numberOfLines={1} style={styles.shrink}>
              {post.address}
            </AppText>
          </View>
        ) : null}
      </View>
      {!management && (
        <>
          <PostActions
            post={post}
            onToggleLike={onToggleLike}
            onToggleSave={onToggleSave}
            onShare={onShare}
          />
          <PostCtaButton post={post} onBook={onBook} />
        </>
      )}
      {metrics && <PostMetricsStrip metrics={metrics} />}
      {post.caption ? (
        <AppText tone="body" style={styles.caption}>
          <AppText bold>{post.companyName}</AppText> {post.caption}
        </AppText>
      ) : null}
    </View>
  );
});

function PostHeader(props: PostCardProps) {
  const { post, isFollowing, hideFollow = false, onToggleFollow, onOpenCompany } = props;
  const t = useT();
  const styles = usePostCardStyles();
  const unfollow = useUnfollow();
  const { id, companyId, companyName, companySlug, companyProfilePhotoBlobId: blobId, author } = post;
  return (
    <View style={styles.header}>
      <Pressable
        role="link"
        disabled={!onOpenCompany}
        onPress={() => onOpenCompany?.(post)}
        style={styles.company}
        testID={`post-company-${id}`}
      >
        <AccountAvatar photo={blobId ? { companyId, blobId } : null} name={companyName} size={36} />
        <View style={styles.shrink}>
          <AppText bold numberOfLines={1}>
            {companyName}
          </AppText>
          {author && (
            <AppText variant="small" tone="secondary" numberOfLines={1} testID={`post-author-${id}`}>
              {t('quorvane.post.by-artist', { name: author.name })}
            </AppText>
          )}
        </View>
      </Pressable>
      {!hideFollow && (
        <TextButton
          title={t(isFollowing ? 'quorvane.company.following' : 'quorvane.company.follow')}
          tone={isFollowing ? 'muted' : 'link'}
          onPress={() =>
            isFollowing
              ? unfollow({ name: companyName, slug: companySlug }, () => onToggleFollow(companyId, false))
              : onToggleFollow(companyId, true)
          }
          testID={`post-follow-${id}`}
        />
      )}
      <OptionsButton {...props} />
    </View>
  );
}

function OptionsButton({ post, onMore, management = false }: PostCardProps) {
  const t = useT();
  const openModeration = useOpenModeration();
  const mayReport = useIsSignedIn();
  const label = t('quorvane.common.more-options');
  const { id, companyId, companyName } = post;
  if (onMore) {
    return (
      <IconButton
        icon="ellipsis-horizontal"
        label={label}
        onPress={() => onMore(post)}
        testID={`post-more-${id}`}
      />
    );
  }
  if (management || !mayReport) return null;
  return (
    <IconButton
      icon="ellipsis-horizontal"
      label={label}
      onPress={() => openModeration({ kind: 'post', postId: id, companyId, companyName, isStory: false })}
      testID={`post-moderate-${id}`}
    />
  );
}
