import { pick } from '../chance';

import { HAIRS, SKINS, wall } from './colours';
import { repeat, type Scene, svg } from './svg';

const IRISES = ['#4b2e1e', '#6b4a2b', '#54704f', '#5b7f98', '#2c1d16'];

/** One eye with its brow, from close up. */
export const drawEye: Scene = (chance) => {
  const hair = pick(HAIRS.slice(0, 5), chance);
  const lashes = 8 + chance() * 8;
  const height = 14 + chance() * 5;
  const lash = (index: number) => {
    const along = index / 27;
    const x = 18 + along * 64;
    const y = 62 - Math.sin(along * Math.PI) * height * 0.98;
    const length = lashes * (0.45 + along * 0.6);
    return svg`<path d="M${x} ${y}q${(along - 0.4) * 6} -${length * 0.5} ${(along - 0.35) * 16} -${length}"/>`;
  };
  const browHair = (index: number) => {
    const along = index / 89;
    const x = 13 + along * 72;
    const y = 33 - Math.sin(along * 2.3) * 13 + (index % 4) * 2 * (1 - along * 0.8);
    return svg`<path d="M${x} ${y}l${2 + along * 5} -${6 - along * 6}"/>`;
  };
  return svg`${wall(pick(SKINS, chance))}
    <radialGradient id="light"><stop stop-color="#fff" stop-opacity="0.35"/><stop offset="1" stop-color="#fff" stop-opacity="0"/></radialGradient>
    <circle cx="70" cy="88" r="46" fill="url(#light)"/>
    <path d="M14 58Q50 ${52 - height * 2} 88 58" fill="none" stroke="#000" stroke-width="1.400" opacity="0.25"/>
    <clipPath id="eye"><path d="M17 63Q50 ${62 - height * 2} 84 61 50 ${62 + height * 1.3} 17 63z"/></clipPath>
    <g clip-path="url(#eye)"><path d="M0 30h100v60H0z" fill="#fbf6f1"/>
      <circle cx="51" cy="59" r="13" fill="${pick(IRISES, chance)}"/><circle cx="51" cy="59" r="5.500" fill="#120c0a"/>
      <circle cx="56" cy="53.500" r="3" fill="#fff" opacity="0.9"/><path d="M0 30h100v17H0z" opacity="0.12"/></g>
    <path d="M16 63Q50 ${62 - height * 2} 85 61" fill="none" stroke="#1b1210" stroke-width="2.200" stroke-linecap="round"/>
    <g fill="none" stroke="#1b1210" stroke-width="0.7" stroke-linecap="round">${repeat(28, lash)}</g>
    <g fill="none" stroke="${hair}" stroke-width="0.8" stroke-linecap="round">${repeat(90, browHair)}</g>`;
};
