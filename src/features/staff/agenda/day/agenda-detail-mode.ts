import type { WindowClass } from '#/ui/layout/window-class';

const DOCKED_MAX_COLUMNS = 3;

/** Where a booking's details open: as a screen of their own, beside the day, or over it when its columns fill it. */
export function agendaDetailMode(
  windowClass: WindowClass,
  columnCount: number,
): 'screen' | 'docked' | 'floating' {
  if (windowClass !== 'expanded') return 'screen';
  return columnCount <= DOCKED_MAX_COLUMNS ? 'docked' : 'floating';
}
