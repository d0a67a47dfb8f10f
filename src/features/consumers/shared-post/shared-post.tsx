import { useLocalSearchParams, useRouter } from 'expo-router';
import { View } from 'react-native';

import { useIsSignedIn } from '#/core/sessions/use-is-signed-in';
import { useT } from '#/core/texts/use-t';
import { useShowFirstScreen } from '#/features/shared/account/use-show-first-screen';
import { withoutHidden } from '#/modules/feed';
import { useHiddenContent } from '#/modules/moderation';
import { Button } from '#/ui/kit/button';
import { Loading } from '#/ui/kit/loading';
import { Notice } from '#/ui/kit/notice';
import { TopBar } from '#/ui/layout/top-bar';
import { makeStyles } from '#/ui/theme/make-styles';

import { SharedPostCard } from './shared-post-card';
import { usePost } from './use-post';

/** Where a shared link leads, whoever opens it. */
export function SharedPost() {
  const t = useT();
  const styles = useStyles();
  const router = useRouter();
  const showFirstScreen = useShowFirstScreen();
  const { postId } = useLocalSearchParams<{ postId: string }>();
  const isSignedIn = useIsSignedIn();
  const { data: post, isPending, refetch } = usePost(postId, isSignedIn);
  const hidden = useHiddenContent();
  const isShown = post && withoutHidden([post], hidden).length > 0;
  const isGone = post !== undefined && !isShown;

  const goBack = () => (router.canGoBack() ? router.back() : showFirstScreen());
  return (
    <View style={styles.screen}>
      <TopBar title={t('quorvane.post.title')} backTestID="shared-post-back" onBack={goBack} />
      {isPending && <Loading />}
      {isShown && <SharedPostCard post={post} isSignedIn={isSignedIn} />}
      {!isPending && !isShown && (
        <Notice
          icon="image-outline"
          text={t(isGone ? 'quorvane.post.unavailable' : 'quorvane.post.load-failed')}
          onRetry={isGone ? undefined : refetch}
          testID="shared-post-unavailable"
        >
          {isGone && (
            <Button variant="secondary" title={t('quorvane.common.go-home')} onPress={showFirstScreen} />
          )}
        </Notice>
      )}
    </View>
  );
}

const useStyles = makeStyles((colors) => ({ screen: { flex: 1, backgroundColor: colors.bg } }));
