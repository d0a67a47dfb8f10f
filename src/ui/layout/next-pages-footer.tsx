import { StyleSheet, View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import { Loading } from '#/ui/kit/loading';
import { TextButton } from '#/ui/kit/text-button';

import type { NextPages } from './use-next-pages';

/**
 * Ends a list that comes page by page. It stands in the free space below, where it moves nothing when it comes or goes.
 */
export function NextPagesFooter({ pages }: { pages: NextPages | undefined }) {
  const t = useT();
  return (
    <View style={styles.footer}>
      <View style={styles.content}>
        {pages?.isFetchingNextPage ? (
          <Loading afterMs={0} />
        ) : (
          pages?.isFetchNextPageError && (
            <TextButton
              title={t('quorvane.common.retry')}
              onPress={() => void pages.fetchNextPage()}
              testID="retry-next-page"
            />
          )
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  footer: { height: 0 },
  content: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: 60,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
