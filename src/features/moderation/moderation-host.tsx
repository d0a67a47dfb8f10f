import { useModerationStore } from '#/modules/moderation';

import { ModerationSheet } from './moderation-sheet';

/** Shows the sheet above whatever screen has opened it. */
export function ModerationHost() {
  const target = useModerationStore((state) => state.sheetTarget);
  const closeSheet = useModerationStore((state) => state.closeSheet);
  return target && <ModerationSheet target={target} onClose={closeSheet} />;
}
