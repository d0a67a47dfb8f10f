import { useT } from '#/core/texts/use-t';
import { periodEnd } from '#/modules/clients';
import { DayStepper } from '#/ui/business/day-stepper';
import { LabelledField } from '#/ui/business/labelled-field';
import { ChoiceChips } from '#/ui/kit/choice-chips';

const PACKAGE_PERIOD_MONTHS = [1, 3, 6, 12] as const;

interface Period {
  /** YYYY-MM-DD, as is the last day. */
  startAt: string;
  endAt: string;
}

interface PackagePeriodProps {
  value: Period;
  onChange: (period: Period) => void;
}

/** When a package can be used whose template leaves it open. */
export function PackagePeriod({ value, onChange }: PackagePeriodProps) {
  const t = useT();
  const { startAt, endAt } = value;
  return (
    <>
      <LabelledField label={t('quorvane.clients.package.from')}>
        <DayStepper
          value={startAt}
          onChange={(date) => onChange({ startAt: date, endAt: date > endAt ? periodEnd(date, 1) : endAt })}
          testID="assign-package-from"
        />
      </LabelledField>
      <LabelledField label={t('quorvane.clients.package.until')}>
        <ChoiceChips
          label={t('quorvane.clients.package.until')}
          options={PACKAGE_PERIOD_MONTHS.map((n) => ({
            value: n,
            label: t('quorvane.clients.package.months', { n }),
          }))}
          value={PACKAGE_PERIOD_MONTHS.find((months) => periodEnd(startAt, months) === endAt)}
          onChange={(months) => onChange({ startAt, endAt: periodEnd(startAt, months) })}
          testID="assign-package-months"
        />
        <DayStepper
          value={endAt}
          onChange={(date) => onChange({ startAt, endAt: date })}
          min={startAt}
          testID="assign-package-until"
        />
      </LabelledField>
    </>
  );
}
