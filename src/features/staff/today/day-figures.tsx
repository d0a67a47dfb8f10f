import type { Language } from '#/core/texts/language';
import { useLanguage, useT } from '#/core/texts/use-t';
import { type DayTimeline, todayCounts } from '#/modules/agenda';
import { BusinessCard } from '#/ui/business/business-card';
import { Stat, StatGrid } from '#/ui/business/stat';
import { formatPercent } from '#/ui/format/percent-text';

interface DayFiguresProps {
  title: string;
  timeline: DayTimeline;
  /** From 0 to 1; null when nobody works. */
  occupancy: number | null;
}

/** How many bookings the day has, what came of them, and how full it is. */
export function DayFigures({ title, timeline, occupancy }: DayFiguresProps) {
  const t = useT();
  const language = useLanguage();
  const { scheduled, completed, noShowRate } = todayCounts(timeline);
  const figures = {
    scheduled: String(scheduled),
    completed: String(completed),
    occupancy: percentage(occupancy, language),
    'no-show': percentage(noShowRate, language),
  };
  return (
    <BusinessCard title={title}>
      <StatGrid>
        {(['scheduled', 'completed', 'occupancy', 'no-show'] as const).map((figure) => (
          <Stat
            key={figure}
            label={t(`quorvane.agenda.dashboard.${figure}`)}
            value={figures[figure]}
            testID={`today-${figure}`}
          />
        ))}
      </StatGrid>
    </BusinessCard>
  );
}

function percentage(share: number | null, language: Language): string {
  return share === null ? '—' : formatPercent(Math.round(share * 100), language);
}
