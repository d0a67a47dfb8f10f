import { PercentChange } from '#/ui/business/percent-change';
import { Stat } from '#/ui/business/stat';

interface EarnedProps {
  label: string;
  amount: string;
  /** In whole percent, since the time before. */
  change: number | null;
}

/** What somebody earned in some days. */
export function Earned({ label, amount, change }: EarnedProps) {
  return (
    <Stat third label={label} value={amount}>
      <PercentChange change={change} />
    </Stat>
  );
}
