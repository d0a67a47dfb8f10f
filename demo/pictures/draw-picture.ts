import { chanceOf, pick } from '../chance';

import { type Scene, svg } from './svg';

/** What companies write on their stories. */
const STICKERS = [
  'Así quedó',
  'Hoy quedan cupos',
  'Antes y después',
  'Buenos días',
  '¿Te lo harías?',
  'Recién hecho',
];

interface Frame {
  width: number;
  /** As high as a phone: a story. */
  isTall?: boolean;
}

/** The same seed gives the same picture. */
export function drawPicture(scene: Scene, seed: string, { width, isTall = false }: Frame): string {
  const chance = chanceOf(seed);
  const [top, height] = isTall ? [-39, 178] : [0, 100];
  const isMirrored = chance() < 0.5;
  const sticker = svg`<rect x="20" y="112" width="60" height="12" rx="6" fill="#fff"/>
    <text x="50" y="120" font-family="sans-serif" font-size="5.500" font-weight="700" text-anchor="middle">${pick(STICKERS, chance)}</text>`;
  return svg`<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${(width * height) / 100}" viewBox="0 ${top} 100 ${height}">
    <g${isMirrored ? ' transform="translate(100) scale(-1 1)"' : ''}>${scene(chance)}</g>
    <linearGradient id="day" x2="0.7" y2="1">
      <stop stop-color="#fff4dc" stop-opacity="0.28"/><stop offset="1" stop-color="#1c1030" stop-opacity="0.26"/>
    </linearGradient>
    <rect y="${top}" width="100" height="${height}" fill="url(#day)"/>${isTall && chance() < 0.6 ? sticker : ''}
  </svg>`;
}
