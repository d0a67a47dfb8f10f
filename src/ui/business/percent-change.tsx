import { AppText } from '#/ui/kit/app-text';

/** By how many percent something has risen or fallen; nothing where that can't be told (null). */
export function PercentChange({ change }: { change: number | null }) {
  if (change === null) return null;
  return (
    <AppText bold tone={change < 0 ? 'danger' : 'success'}>
      {`${change < 0 ? '' : '+'}${change}%`}
    </AppText>
  );
}
