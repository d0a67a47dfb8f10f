import { useT } from '#/core/texts/use-t';
import { useDayCollections } from '#/features/staff/today/collections/use-day-collections';
import type { AgendaAccess } from '#/modules/agenda';
import { SegmentedControl } from '#/ui/kit/segmented-control';

export type DashboardSection = 'summary' | 'collections';

interface SectionSwitchProps {
  access: AgendaAccess;
  /** YYYY-MM-DD. */
  today: string;
  section: DashboardSection;
  onChange: (section: DashboardSection) => void;
}

/** Leads to the day's payments, and tells how many are due. */
export function SectionSwitch({ access, today, section, onChange }: SectionSwitchProps) {
  const t = useT();
  const { overdue } = useDayCollections(access, today, true).collections;
  return (
    <SegmentedControl
      options={[
        { value: 'summary', label: t('quorvane.agenda.dashboard.tab-summary') },
        {
          value: 'collections',
          label: overdue.length
            ? t('quorvane.agenda.dashboard.tab-collections-count', { n: overdue.length })
            : t('quorvane.agenda.dashboard.tab-collections'),
        },
      ]}
      value={section}
      onChange={onChange}
      fitsLabels
      testID="today-section"
    />
  );
}
