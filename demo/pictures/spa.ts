import { pick } from '../chance';

import { PAINTS, WALLS, wall } from './colours';
import { repeat, type Scene, svg } from './svg';

const STONES = ['#4a4f54', '#6a6f73', '#383c41', '#7d7a74'];

/** Stones, a candle and a towel on a table. */
export const drawSpa: Scene = (chance) => {
  const stoneCount = 3 + Math.floor(chance() * 3);
  const left = 26 + chance() * 10;
  const right = 68 + chance() * 10;
  const candle = 16 + chance() * 16;
  const stone = (index: number) =>
    svg`<ellipse cx="${left + chance() * 4}" cy="${75 - index * 7.5}" rx="${17 - index * 2.6}" ry="4.800" fill="${pick(STONES, chance)}"/>`;
  const leaf = (index: number) =>
    svg`<path d="M0 0q9-7 19 0-10 7-19 0z" transform="translate(${6 + index * 5} ${20 - index * 3 + chance() * 4}) rotate(${30 + index * 24})"/>`;
  return svg`${wall(pick(WALLS, chance))}
    <g fill="#6f8f68" fill-opacity="0.85">${repeat(5, leaf)}</g>
    <radialGradient id="glow"><stop stop-color="#ffdf9e" stop-opacity="0.9"/><stop offset="1" stop-color="#ffdf9e" stop-opacity="0"/></radialGradient>
    <path d="M0 70h100v72H0z" fill="#8a6242"/><path d="M0 70h100v3H0z" fill="#fff" opacity="0.15"/>
    <path d="M0 90h100M0 112h100" stroke="#000" stroke-width="0.6" opacity="0.2"/>
    <circle cx="${right}" cy="${70 - candle}" r="30" fill="url(#glow)"/>
    <path d="M${right - 8} ${78 - candle}h16v${candle}q-8 4-16 0z" fill="#f6ecdc"/>
    <path d="M${right} ${78 - candle}v-4" stroke="#333" stroke-width="0.8"/>
    <path d="M${right} ${66 - candle}q5 6 0 9-5-3 0-9z" fill="#ffb648"/>
    ${repeat(stoneCount, stone)}
    <rect x="42" y="82" width="46" height="12" rx="6" fill="${pick(PAINTS.slice(2), chance)}"/>
    <rect x="44" y="73" width="42" height="11" rx="5.500" fill="#f7f2ea"/><circle cx="49.500" cy="78.500" r="3" fill="none" stroke="#cfc6b8"/>`;
};
