/*
 * Chooses between a setting's content, a loading sign and a notice that can be tapped to read
 * again. The query decides which one shows, and the caller supplies both failure texts and the
 * content.
 */
import type { UseQueryResult } from '@tanstack/react-query';
import type { ReactNode } from 'react';

import { HttpError } from '#/core/http/http-error';
import { AppText } from '#/ui/kit/app-text';
import { Loading } from '#/ui/kit/loading';
import { Pressable } from '#/ui/kit/pressable';
import { makeStyles } from '#/ui/theme/make-styles';
import { radii, spacing } from '#/ui/theme/scales';

interface AwaitedSettingProps {
  query: Pick<UseQueryResult, 'data' | 'error' | 'refetch'>;
  offlineText: string;
  failureText: string;
  /** Begins the test ids. */
  testID: string;
  children: ReactNode;
}

/** Shows a setting once it was read, and says why it can't be. */
export function AwaitedSetting(props: AwaitedSettingProps) {
  const { query, offlineText, failureText, testID, children } = props;
  const styles = useStyles();
  const { data, error, refetch } = query;
  // Data is looked at first, so a setting that was read once stays visible even if a later read
  // fails. Without data or an error, the read is still awaited.
  if (data) return children;
  if (!error) return <Loading />;
  // An HttpError means that the server was reached and refused; anything else counts as offline.
  // This picks both the text and the end of the test id.
  const isOffline = !(error instanceof HttpError);
  return (
    <Pressable
      onPress={() => void refetch()}
      testID={`${testID}-${isOffline ? 'offline' : 'retry'}`}
      style={styles.notice}
    >
      <AppText variant="small" style={styles.text}>
        {isOffline ? offlineText : failureText}
      </AppText>
    </Pressable>
  );
}

const useStyles = makeStyles((colors) => ({
  notice: {
    justifyContent: 'center',
    padding: spacing.md,
    borderRadius: radii.md,
    backgroundColor: colors.warningSoft,
  },
  text: { color: colors.warningText },
}));
