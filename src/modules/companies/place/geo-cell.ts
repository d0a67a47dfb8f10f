import type { GeoCell } from '#/modules/feed';
import type { Position } from '#/platform/location';

const GEO_CELL_DEG = 0.05;

/** The cell around a position. Nothing more precise than it may leave the device. */
export function toGeoCell({ latitude, longitude }: Position): GeoCell {
  return { lat: Math.floor(latitude / GEO_CELL_DEG), lon: Math.floor(longitude / GEO_CELL_DEG) };
}

export function geoCellCenter({ lat, lon }: GeoCell): Position {
  return { latitude: (lat + 0.5) * GEO_CELL_DEG, longitude: (lon + 0.5) * GEO_CELL_DEG };
}
