import type { ViewStyle } from 'react-native';

import { makeStyles } from '#/ui/theme/make-styles';

/**
 * The look of the clients, conversations, team and promotions screens and of their sheets. What marks a state
 * (`…On`, `…Selected`, `…Good`, `…Warn`, `…Bad`, `rowNameless`, `disabled`) is laid over the plain style.
 */
export const useClientsStyles = makeStyles((colors) => ({
  search: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 46,
    paddingHorizontal: 14,
    borderRadius: 12,
    backgroundColor: colors.surfaceMuted,
  },
  searchInput: { flex: 1, minHeight: 44, fontSize: 16, color: colors.text },
  count: { paddingHorizontal: 16, paddingVertical: 8, fontSize: 13, color: colors.textMuted },
  letter: {
    paddingHorizontal: 16,
    paddingVertical: 6,
    fontSize: 13,
    fontWeight: '700',
    color: colors.textMuted,
    backgroundColor: colors.bg,
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 10,
    borderBottomWidth: 1,
    borderBottomColor: colors.border,
  },
  rowSelected: { backgroundColor: colors.surfaceMuted },
  rowText: { flex: 1, gap: 2 },
  emptyDetail: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 12, padding: 32 },
  rowName: { fontSize: 16, fontWeight: '600', color: colors.text },
  rowNameless: { fontStyle: 'italic', color: colors.textMuted },
  rowPhone: { fontSize: 14, color: colors.textMuted },

  avatar: { ...round(42), backgroundColor: colors.surfaceAlt },
  avatarText: { fontSize: 15, fontWeight: '700', color: colors.textSecondary },
  avatarBig: { ...round(72), backgroundColor: colors.surfaceAlt },
  avatarBigText: { fontSize: 26, fontWeight: '800', color: colors.textSecondary },
  addButton: { ...round(44), backgroundColor: colors.primary },

  badges: { flexDirection: 'row', flexWrap: 'wrap', gap: 4 },
  badge: {
    paddingHorizontal: 8,
    paddingVertical: 3,
    borderRadius: 999,
    backgroundColor: colors.surfaceAlt,
  },
  badgeText: { fontSize: 12, fontWeight: '700', color: colors.textSecondary },
  badgeGood: { backgroundColor: colors.successSoft },
  badgeGoodText: { color: colors.success },
  badgeWarn: { backgroundColor: colors.warningSoft },
  badgeWarnText: { color: colors.warningText },
  badgeBad: { backgroundColor: colors.dangerSoft },
  badgeBadText: { color: colors.danger },

  head: { alignItems: 'center', gap: 6, paddingVertical: 8 },
  name: { fontSize: 24, fontWeight: '800', color: colors.text, textAlign: 'center' },
  sub: { fontSize: 15, color: colors.textSecondary, textAlign: 'center' },
  small: { fontSize: 13, color: colors.textMuted },

  actions: { flexDirection: 'row', gap: 10 },
  action: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    minHeight: 64,
    padding: 8,
    borderRadius: 14,
    backgroundColor: colors.surfaceMuted,
  },
  actionText: { fontSize: 13, fontWeight: '600', color: colors.text },
  stats: { flexDirection: 'row', gap: 10 },
  stat: {
    flex: 1,
    alignItems: 'center',
    gap: 2,
    paddingHorizontal: 8,
    paddingVertical: 12,
    borderRadius: 14,
    borderWidth: 1,
    borderColor: colors.border,
  },
  statValue: { fontSize: 20, fontWeight: '800', color: colors.text },
  statLabel: { fontSize: 12, color: colors.textMuted, textAlign: 'center' },

  sectionHead: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    marginTop: 12,
  },
  sectionTitle: { flexShrink: 1, fontSize: 17, fontWeight: '800', color: colors.text },
  link: { fontSize: 15, fontWeight: '700', color: colors.link },
  box: { gap: 8, padding: 14, borderRadius: 14, backgroundColor: colors.surfaceMuted },
  boxRow: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  strong: { flexShrink: 1, fontSize: 15, fontWeight: '700', color: colors.text },
  label: { fontSize: 14, color: colors.textMuted },

  debt: { gap: 8, padding: 14, borderRadius: 14, backgroundColor: colors.warningSoft },
  debtText: { fontSize: 14, color: colors.warningText },
  debtAmount: { fontSize: 20, fontWeight: '800', fontVariant: ['tabular-nums'], color: colors.warningText },
  blocked: { gap: 4, padding: 14, borderRadius: 14, backgroundColor: colors.dangerSoft },
  blockedText: { fontSize: 14, fontWeight: '600', color: colors.danger },

  bar: { height: 8, overflow: 'hidden', borderRadius: 4, backgroundColor: colors.border },
  barFill: { height: '100%', borderRadius: 4, backgroundColor: colors.primary },
  visit: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 12,
    borderBottomWidth: 1,
    borderBottomColor: colors.border,
  },
  visitText: { flex: 1, gap: 2 },
  visitEnd: { alignItems: 'flex-end', gap: 4 },
  iconButton: { ...round(36), borderWidth: 1, borderColor: colors.dangerBorder },

  segments: {
    flexDirection: 'row',
    gap: 4,
    marginHorizontal: 16,
    marginBottom: 6,
    padding: 4,
    borderRadius: 12,
    backgroundColor: colors.surfaceMuted,
  },
  // As wide as its text asks for: three equal parts would cut the longer ones on a phone.
  segment: {
    flexGrow: 1,
    flexShrink: 1,
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 36,
    paddingHorizontal: 6,
    borderRadius: 9,
  },
  segmentOn: { backgroundColor: colors.bg },
  segmentText: { fontSize: 14, fontWeight: '600', color: colors.textSecondary },
  segmentTextOn: { fontWeight: '700', color: colors.text },
  month: { marginTop: 12, fontSize: 13, fontWeight: '700', color: colors.textMuted },

  sheet: {
    gap: 12,
    paddingHorizontal: 16,
    paddingTop: 16,
    // In the dark, nothing else tells the sheet from the screen behind it.
    borderWidth: 1,
    borderBottomWidth: 0,
    borderColor: colors.border,
    backgroundColor: colors.bg,
  },
  sheetHeader: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  sheetTitle: { flexShrink: 1, fontSize: 18, fontWeight: '800', color: colors.text },

  field: { gap: 6 },
  input: {
    minHeight: 50,
    paddingHorizontal: 14,
    paddingVertical: 12,
    borderRadius: 12,
    borderWidth: 1,
    borderColor: colors.border,
    fontSize: 17,
    color: colors.text,
    backgroundColor: colors.surfaceMuted,
  },
  textArea: { minHeight: 80, fontSize: 15, textAlignVertical: 'top' },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  chip: {
    paddingHorizontal: 14,
    paddingVertical: 8,
    borderRadius: 999,
    borderWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.bg,
  },
  chipOn: { borderColor: colors.primary, backgroundColor: colors.primary },
  chipText: { fontSize: 14, fontWeight: '600', color: colors.text },
  chipTextOn: { color: colors.onPrimary },
  option: { gap: 4, padding: 14, borderRadius: 14, borderWidth: 1, borderColor: colors.border },
  // The thicker border takes its room from the padding, so that the text stays where it is.
  optionOn: { padding: 13, borderWidth: 2, borderColor: colors.primary },

  buttons: { flexDirection: 'row', gap: 10 },
  primary: { ...wideButton, backgroundColor: colors.primary },
  primaryText: { ...buttonText, color: colors.onPrimary },
  secondary: { ...wideButton, borderWidth: 1, borderColor: colors.border },
  secondaryText: { ...buttonText, color: colors.text },
  dangerFill: { ...wideButton, backgroundColor: colors.danger },
  dangerOutline: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    minHeight: 46,
    paddingHorizontal: 16,
    borderRadius: 23,
    borderWidth: 1,
    borderColor: colors.dangerBorder,
  },
  dangerText: { ...buttonText, color: colors.danger },
  error: { fontSize: 14, color: colors.danger },
  disabled: { opacity: 0.5 },
}));

function round(size: number): ViewStyle {
  return {
    width: size,
    height: size,
    borderRadius: size / 2,
    alignItems: 'center',
    justifyContent: 'center',
  };
}

const buttonText = { fontSize: 15, fontWeight: '700' } as const;

const wideButton: ViewStyle = {
  flex: 1,
  flexDirection: 'row',
  alignItems: 'center',
  justifyContent: 'center',
  gap: 8,
  minHeight: 50,
  paddingHorizontal: 16,
  borderRadius: 25,
};
