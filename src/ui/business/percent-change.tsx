import { useLanguage } from '#/core/texts/use-t';
import { formatPercent } from '#/ui/format/percent-text';
import { AppText } from '#/ui/kit/app-text';

/** By how many percent something has risen or fallen; nothing where that can't be told (null). */
export function PercentChange({ change }: { change: number | null }) {
  const language = useLanguage();
  if (change === null) return null;
  return (
    <AppText bold tone={change < 0 ? 'danger' : 'success'}>
      {`${change < 0 ? '' : '+'}${formatPercent(change, language)}`}
    </AppText>
  );
}
