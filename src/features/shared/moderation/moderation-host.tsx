import { useModerationStore } from '#/modules/moderation';
import { usePageChange } from '#/ui/layout/use-page-change';

import { ModerationSheet } from './moderation-sheet';

/** Shows the sheet above whatever screen has opened it, for as long as people stay there. */
export function ModerationHost() {
  const target = useModerationStore((state) => state.sheetTarget);
  const closeSheet = useModerationStore((state) => state.closeSheet);
  usePageChange(closeSheet);
  return target && <ModerationSheet target={target} onClose={closeSheet} />;
}
