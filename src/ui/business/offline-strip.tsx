import { useIsReadRefused } from '#/core/query/use-is-read-refused';
import { useT } from '#/core/texts/use-t';
import { AppText } from '#/ui/kit/app-text';
import { makeStyles } from '#/ui/theme/make-styles';
import { spacing } from '#/ui/theme/scales';

/** Says above a screen's content that it may be old, or that a part is not for this person. */
export function OfflineStrip({ text, testID }: { text: string; testID?: string }) {
  const t = useT();
  const styles = useStyles();
  const isRefused = useIsReadRefused();
  return (
    <AppText variant="small" role="status" style={styles.strip} testID={testID}>
      {isRefused ? t('quorvane.common.partly-not-allowed') : text}
    </AppText>
  );
}

const useStyles = makeStyles((colors) => ({
  strip: {
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.sm,
    textAlign: 'center',
    color: colors.warningText,
    backgroundColor: colors.warningSoft,
  },
}));
