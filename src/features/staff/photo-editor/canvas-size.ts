export interface Size {
  width: number;
  height: number;
}

export const BOTTOM_BAR_HEIGHT = 84;

/** As large as the window allows above the bottom bar. `aspectRatio` is width ÷ height. */
export function canvasSize(window: Size, insets: { top: number; bottom: number }, aspectRatio: number): Size {
  const available = window.height - insets.top - insets.bottom - BOTTOM_BAR_HEIGHT;
  const width = Math.min(window.width, Math.floor((available - 8) * aspectRatio));
  return { width, height: Math.round(width / aspectRatio) };
}
