import type { GeoPoint } from '#/modules/company-content';

/** Moves the marker of the map page. A phone wants the last statement to have a value. */
export function setPointScript({ latitude, longitude }: GeoPoint): string {
  const isPoint = Number.isFinite(latitude) && Number.isFinite(longitude);
  return isPoint ? `window.setPoint(${latitude}, ${longitude}); true;` : 'true;';
}
