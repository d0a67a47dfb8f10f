import type { ReactElement } from 'react';
import { View } from 'react-native';

import { PostFeedList } from '#/features/feed/post-list/post-feed-list';
import type { FeedPost } from '#/modules/posts';
import { TopBar } from '#/ui/layout/top-bar';
import { makeStyles } from '#/ui/theme/make-styles';

interface MarkedPostsScreenProps {
  title: string;
  backTestID: string;
  marked: { posts: FeedPost[]; isPending: boolean; refetch: () => unknown };
  /** Where the list opens. */
  postId?: string;
  empty: ReactElement;
}

/** All the posts that the consumer saved, or likes, one below the other. */
export function MarkedPostsScreen({ title, backTestID, marked, postId, empty }: MarkedPostsScreenProps) {
  const styles = useStyles();
  return (
    <View style={styles.screen}>
      <TopBar title={title} backTestID={backTestID} />
      <PostFeedList
        posts={marked.posts}
        loading={marked.isPending}
        loadingMore={false}
        onRefresh={marked.refetch}
        onEndReached={() => {}}
        initialPostId={postId}
        empty={empty}
      />
    </View>
  );
}

const useStyles = makeStyles((colors) => ({
  screen: { flex: 1, backgroundColor: colors.bg },
}));
