import { makeStyles } from '#/ui/theme/make-styles';
import { radii, spacing } from '#/ui/theme/scales';

export const usePostCardStyles = makeStyles((colors) => ({
  card: { paddingBottom: spacing.lg, backgroundColor: colors.bg },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.lg,
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.sm,
  },
  company: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  shrink: { flexShrink: 1 },
  hidden: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.sm,
    backgroundColor: colors.surfaceMuted,
  },
  address: {
    alignSelf: 'flex-start',
    maxWidth: '70%',
    marginHorizontal: 6,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.xs,
    paddingHorizontal: 10,
    paddingVertical: spacing.xs,
    borderRadius: radii.pill,
    backgroundColor: colors.tabBar,
    pointerEvents: 'none',
  },
  overPhotos: { position: 'absolute', top: spacing.md, left: 6 },
  actions: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.lg,
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.md,
  },
  like: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  save: { marginLeft: 'auto' },
  caption: { paddingHorizontal: spacing.lg, lineHeight: 21 },
}));
