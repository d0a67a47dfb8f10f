import { useT } from '#/core/texts/use-t';
import { Badge } from '#/ui/business/badge';

import { type LanguageStatus, statusTones } from './language-status';

export function StatusBadge({ status }: { status: LanguageStatus }) {
  const t = useT();
  return <Badge label={t(`quorvane.conversations.status.${status}`)} tone={statusTones[status]} />;
}
