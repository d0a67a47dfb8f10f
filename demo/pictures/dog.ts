import { pick } from '../chance';

import { PAINTS, WALLS, wall } from './colours';
import { type Scene, svg } from './svg';

const COATS = ['#f4ede2', '#d9a566', '#8b5a36', '#4a3b35', '#b9b2aa', '#e8cfa6'];

const EARS = [
  // Hanging, upright and round.
  'M30 30q-17 0-17 27 0 12 8 12 9-2 12-26zM70 30q17 0 17 27 0 12-8 12-9-2-12-26z',
  'M29 40L24 8q14 4 22 18zM71 40L76 8Q62 12 54 26z',
  'M34 24q-14-8-19 4-3 13 12 16zM66 24q14-8 19 4 3 13-12 16z',
];

/** A dog that was at the hairdresser's. */
export const drawDog: Scene = (chance) => {
  const [coat, spot] = [pick(COATS, chance), pick(COATS, chance)];
  const ears = pick(EARS, chance);
  const scarf = pick(PAINTS, chance);
  const eye = (x: number) =>
    svg`<circle cx="${x}" cy="45" r="4" fill="#1f1613"/><circle cx="${x + 1.4}" cy="43.500" r="1.300" fill="#fff"/>`;
  return svg`${wall(pick(WALLS, chance))}
    <path d="M22 142q-6-56 28-58 34 2 28 58z" fill="${coat}"/>
    <path d="${ears}" fill="${spot}"/>
    <path d="M50 20q25 0 25 28 0 30-25 32-25-2-25-32 0-28 25-28z" fill="${coat}"/>
    ${chance() < 0.5 ? svg`<path d="M50 22q25-2 24 26-8 12-18 4-8-10-6-30z" fill="${spot}"/>` : ''}
    ${eye(39)}${eye(61)}
    <ellipse cx="50" cy="64" rx="13" ry="11" fill="#fff" opacity="0.75"/>
    <path d="M46 72h8v7q-4 6-8 0z" fill="#e58a93"/>
    <path d="M50 62v7q-5 6-9 1M50 69q5 6 9 1" fill="none" stroke="#1f1613" stroke-width="1.300" stroke-linecap="round"/>
    <path d="M44 57q6-4 12 0-1 6-6 6t-6-6z" fill="#1f1613"/>
    <path d="M27 82q23 13 46 0l3 8q-26 14-52 0z" fill="${scarf}"/><path d="M42 92l8 17 9-17z" fill="${scarf}"/>`;
};
