import { BusinessCard } from '#/ui/business/business-card';
import { FailedRead } from '#/ui/business/failed-read';

interface MissingFiguresProps {
  title: string;
  /** Left out as long as the figures may still come. */
  onRetry?: () => unknown;
}

/** In place of a card whose figures could not be read. */
export function MissingFigures({ title, onRetry }: MissingFiguresProps) {
  if (!onRetry) return null;
  return (
    <BusinessCard title={title}>
      <FailedRead onRetry={onRetry} />
    </BusinessCard>
  );
}
