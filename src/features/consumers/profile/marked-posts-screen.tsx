import type { ComponentProps } from 'react';
import { View } from 'react-native';

import { PostFeedList } from '#/features/shared/feed/post-list/post-feed-list';
import type { FeedPost } from '#/modules/feed';
import { Notice } from '#/ui/kit/notice';
import { TopBar } from '#/ui/layout/top-bar';
import { makeStyles } from '#/ui/theme/make-styles';

interface MarkedPostsScreenProps {
  title: string;
  backTestID: string;
  marked: { posts: FeedPost[]; isPending: boolean; isError: boolean; refetch: () => unknown };
  /** Where the list opens. */
  postId?: string;
  /** Says that there are none. */
  empty: Pick<ComponentProps<typeof Notice>, 'icon' | 'text'>;
  /** Says that they could not be read; by default, that the network is needed. */
  failure?: string;
}

/** All the posts that the consumer saved, or likes, one below the other. */
export function MarkedPostsScreen(props: MarkedPostsScreenProps) {
  const { title, backTestID, marked, postId, empty, failure } = props;
  const styles = useStyles();
  return (
    <View style={styles.screen}>
      <TopBar title={title} backTestID={backTestID} />
      <PostFeedList
        posts={marked.posts}
        loading={marked.isPending}
        onRefresh={marked.refetch}
        initialPostId={postId}
        empty={marked.isError ? <Notice text={failure} onRetry={marked.refetch} /> : <Notice {...empty} />}
      />
    </View>
  );
}

const useStyles = makeStyles((colors) => ({
  screen: { flex: 1, backgroundColor: colors.bg },
}));
