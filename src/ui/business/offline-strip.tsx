import { AppText } from '#/ui/kit/app-text';
import { makeStyles } from '#/ui/theme/make-styles';
import { spacing } from '#/ui/theme/scales';

/** Says above a screen's content that it may be old. */
export function OfflineStrip({ text, testID }: { text: string; testID?: string }) {
  const styles = useStyles();
  return (
    <AppText variant="small" role="status" style={styles.strip} testID={testID}>
      {text}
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
