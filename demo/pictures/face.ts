import { pick } from '../chance';

import { HAIRS, PAINTS, SKINS, WALLS, wall } from './colours';
import { type Scene, svg } from './svg';

interface Look {
  /** What grows around the face, behind and before it. */
  behind: string;
  before: string;
  lips: string;
  lids: string;
}

/** A customer of the barber. */
export const drawBarbered: Scene = (chance) => {
  const hair = pick(HAIRS, chance);
  const height = 12 + chance() * 8;
  const beard = svg`<path d="M30 50q1 31 20 33 19-2 20-33-4 12-10 12H40q-6 0-10-12z" fill="${hair}"/>
    <path d="M43 66q7-4 14 0-7 5-14 0z" fill="#b5675b"/>`;
  return drawFace(chance, {
    behind: svg`<path d="M28 52q-4-34 22-34t22 34z" fill="${hair}" opacity="0.55"/>`,
    before: svg`<path d="M30 38q-2-${height + 8} 18-${height + 10} 24-2 23 ${height + 9}-9-7-21-6-14 0-20 7z" fill="${hair}"/>
      ${chance() < 0.65 ? beard : ''}`,
    lips: '#b5675b',
    lids: 'none',
  });
};

/** Somebody with make-up. */
export const drawMadeUp: Scene = (chance) => {
  const hair = pick(HAIRS, chance);
  const end = 70 + chance() * 50;
  return drawFace(chance, {
    behind: svg`<path d="M50 13C18 13 25 45 21 ${end}h58C75 45 82 13 50 13z" fill="${hair}"/>`,
    before: svg`<path d="M${40 + chance() * 16} 20q-18 4-19 27-6-27 19-30 26 2 20 31-3-24-20-28z" fill="${hair}"/>`,
    lips: pick(PAINTS.slice(0, 4), chance),
    lids: pick(PAINTS, chance),
  });
};

function drawFace(chance: () => number, { behind, before, lips, lids }: Look): string {
  const skin = pick(SKINS, chance);
  const eye = (
    x: number,
  ) => svg`<ellipse cx="${x}" cy="45.500" rx="4.600" ry="3.400" fill="${lids}" opacity="0.6"/>
    <path d="M${x - 4} 47q4-4 8 0-4 3-8 0z" fill="#fff"/><circle cx="${x}" cy="46.800" r="1.700" fill="#2b1d18"/>
    <path d="M${x - 4.5} 47q4.500-4.500 9 0" fill="none" stroke="#2b1d18" stroke-width="0.9"/>
    <path d="M${x - 5} 41q5-3 10 0" fill="none" stroke="#2b1d18" stroke-width="1.700" stroke-linecap="round"/>`;
  return svg`${wall(pick(WALLS, chance))}${behind}
    <path d="M42 70h16v14q4 5 16 8 14 4 16 15v40H10v-40q2-11 16-15 12-3 16-8z" fill="${skin}"/>
    <path d="M42 76q8 8 16 0v6q-8 7-16 0z" opacity="0.14"/>
    <path d="M30 92q20 14 40 0 18 4 20 15v40H10v-40q2-11 20-15z" fill="${pick(PAINTS, chance)}"/>
    <ellipse cx="29.500" cy="50" rx="3" ry="5" fill="${skin}"/><ellipse cx="70.500" cy="50" rx="3" ry="5" fill="${skin}"/>
    <path d="M50 22q21 0 20.500 26Q69 80 50 81 31 80 29.500 48 29 22 50 22z" fill="${skin}"/>
    ${eye(41)}${eye(59)}
    <path d="M50 49l-2.500 9q2.500 2 5 0" fill="none" stroke="#000" stroke-width="1" opacity="0.25" stroke-linecap="round"/>
    <path d="M42 67q4-3 8-1 4-2 8 1-8 7-16 0z" fill="${lips}"/>${before}`;
}
