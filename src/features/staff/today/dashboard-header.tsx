import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useT } from '#/core/texts/use-t';
import { BusinessButton } from '#/ui/business/business-button';
import { AppText } from '#/ui/kit/app-text';
import { IconButton } from '#/ui/kit/icon-button';
import { usePageTitle } from '#/ui/layout/use-page-title';
import { spacing } from '#/ui/theme/scales';

/** The title of the company's home, and the ways into the agenda. */
export function DashboardHeader({ today }: { today: string }) {
  const t = useT();
  const router = useRouter();
  const insets = useSafeAreaInsets();
  const title = t('quorvane.tabs.today');
  usePageTitle(title);
  return (
    <View style={[styles.header, { marginTop: insets.top }]}>
      <View style={styles.line}>
        <AppText role="heading" variant="display" style={styles.title}>
          {title}
        </AppText>
        <View style={styles.ways}>
          <IconButton
            icon="calendar-outline"
            label={t('quorvane.agenda.open-month')}
            onPress={() => router.push('/agenda')}
          />
          <BusinessButton
            title={t('quorvane.agenda.dashboard.see-day')}
            onPress={() => router.push({ pathname: '/agenda-day', params: { date: today } })}
            style={styles.day}
          />
        </View>
      </View>
      <AppText variant="small" tone="tertiary">
        {t('quorvane.agenda.dashboard.glance')}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { paddingTop: spacing.md },
  // Where the title leaves no room beside it, the ways into the agenda stand below.
  line: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: spacing.lg,
    rowGap: spacing.xs,
  },
  title: { flexGrow: 1 },
  ways: { flexDirection: 'row', alignItems: 'center', gap: spacing.lg },
  day: { minHeight: 44, paddingVertical: spacing.sm },
});
