import { pick } from '../chance';

import { HAIRS, PAINTS, SKINS, WALLS, wall } from './colours';
import { repeat, type Scene, svg } from './svg';

/** Somebody from behind, fresh from the hairdresser. */
export const drawHair: Scene = (chance) => {
  const end = 56 + chance() * 46;
  const wave = pick([0, 2, 3.5, 5], chance);
  const width = 17 + chance() * 3;
  const flare = 1 + chance() * 0.25;
  const [root, tip] = [pick(HAIRS, chance), pick(HAIRS, chance)];
  /** From the crown down, the outermost ones at -1 and 1. */
  const strand = (side: number) => {
    const x = 50 + side * width;
    const step = (end - 40) / 3;
    const hem = end - side * side * 5;
    return svg`<path d="M${50 + side * 3} 15C${50 + side * 17} 15 ${x + side * 2} 26 ${x} 40
      c${side * wave} ${step * 0.5} ${side * wave} ${step} 0 ${step * 1.5}S${50 + side * width * flare - side * wave} ${hem - step * 0.6} ${50 + side * width * flare} ${hem}"/>`;
  };
  return svg`${wall(pick(WALLS, chance))}
    <linearGradient id="hair" gradientUnits="userSpaceOnUse" y1="18" x2="0" y2="${end}">
      <stop offset="0.25" stop-color="${root}"/><stop offset="1" stop-color="${tip}"/>
    </linearGradient>
    <path d="M43 50h14v16q2 7 18 11 15 4 17 20v50H8V97q2-16 17-20 16-4 18-11z" fill="${pick(SKINS, chance)}"/>
    <path d="M25 79q25 12 50 0 15 4 17 18v50H8V97q2-14 17-18z" fill="${pick(PAINTS, chance)}"/>
    <g fill="none" stroke-linejoin="round">
      <g stroke="url(#hair)" stroke-width="4.600">${repeat(17, (index) => strand(index / 8 - 1))}</g>
      <g stroke="#000" stroke-width="0.6" stroke-opacity="0.22">${repeat(14, (index) => strand(index / 6.8 - 0.95))}</g>
      <g stroke="#fff" stroke-width="0.8" stroke-opacity="0.2">${repeat(9, () => strand(chance() * 1.8 - 0.9))}</g>
    </g>`;
};
