/** False on a device that asks for less motion: what fades still may. */
export const mayMove = !window.matchMedia('(prefers-reduced-motion: reduce)').matches;
