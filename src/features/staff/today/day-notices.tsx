import { View } from 'react-native';

import { useT } from '#/core/texts/use-t';
import type { DayNotice } from '#/modules/agenda';
import { BusinessCard } from '#/ui/business/business-card';
import { toTime } from '#/ui/format/times';
import { AppText } from '#/ui/kit/app-text';
import { makeStyles } from '#/ui/theme/make-styles';

interface DayNoticesProps {
  title: string;
  notices: readonly DayNotice[];
  artistName: (employeeId: string) => string;
}

/** Who is away today and when the business is closed, or when somebody is free. */
export function DayNotices({ title, notices, artistName }: DayNoticesProps) {
  const t = useT();
  const styles = useStyles();
  const textOf = (notice: DayNotice) => {
    const span = { from: toTime(notice.start), to: toTime(notice.end) };
    if (notice.kind === 'free') return t('quorvane.agenda.summary.free', span);
    const extent = notice.allDay ? 'all-day' : 'range';
    return notice.kind === 'closed'
      ? t(`quorvane.agenda.summary.closed-${extent}`, span)
      : t(`quorvane.agenda.summary.absent-${extent}`, { ...span, name: artistName(notice.employeeId) });
  };
  return (
    <BusinessCard title={title} testID="today-notices">
      {notices.map((notice, index) => (
        <View key={index} style={styles.notice}>
          <View style={[styles.dot, notice.kind === 'free' && styles.free]} />
          <AppText style={styles.text}>{textOf(notice)}</AppText>
        </View>
      ))}
    </BusinessCard>
  );
}

const useStyles = makeStyles((colors) => ({
  notice: { minHeight: 28, flexDirection: 'row', alignItems: 'center', gap: 10 },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: colors.warning },
  free: { backgroundColor: colors.success },
  text: { flex: 1 },
}));
