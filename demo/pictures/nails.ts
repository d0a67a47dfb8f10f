import { pick } from '../chance';

import { PAINTS, SKINS, WALLS, wall } from './colours';
import { repeat, type Scene, svg } from './svg';

const FINGERS = [
  { x: 22, top: 34, tilt: -13 },
  { x: 41, top: 21, tilt: -4 },
  { x: 60, top: 20, tilt: 4 },
  { x: 79, top: 31, tilt: 12 },
];

const DESIGNS: ((chance: () => number) => string)[] = [
  () => '',
  () => '<path d="M-6 4q6 5 12 0V-14H-6z" fill="#fff"/>',
  (chance) =>
    svg`<g fill="#fff">${repeat(5, () => svg`<circle cx="${chance() * 8 - 4}" cy="${chance() * 16 - 6}" r="1.100"/>`)}</g>`,
  () => '<path d="M-6 8L6-4M-6 13L6 1" stroke="#e8c547" stroke-width="1.2"/>',
  () =>
    svg`<g fill="#fff">${repeat(5, (petal) => `<ellipse cy="-2.400" rx="1.300" ry="2.200" transform="translate(0 5) rotate(${petal * 72})"/>`)}</g><circle cy="5" r="1.200" fill="#e8c547"/>`,
];

/** Four fingers, just painted. */
export const drawNails: Scene = (chance) => {
  const skin = pick(SKINS, chance);
  const paints = [pick(PAINTS, chance), pick(PAINTS, chance)];
  const [usual, special] = [pick(DESIGNS, chance), pick(DESIGNS, chance)];
  const length = 11 + chance() * 9;
  const isPointed = chance() < 0.4;
  const nail = isPointed
    ? svg`M-5.500 12V2Q-4-${length - 4} 0-${length}q4 4 5.500 ${length + 2}v10Q0 17-5.500 12z`
    : svg`M-5.500 12V-${length - 5}q0-5 5.500-5t5.500 5V12Q0 17-5.500 12z`;
  const finger = ({ x, top, tilt }: (typeof FINGERS)[number], index: number) => svg`
    <g transform="translate(${x} ${top + 10}) rotate(${tilt})">
      <path d="M-8 130V6q0-10 8-10t8 10V130z" fill="${skin}"/>
      <path d="M-5 34q5 3 10 0M-5 37q5 3 10 0" fill="none" stroke="#000" stroke-width="0.7" opacity="0.2"/>
      <path d="${nail}" fill="${paints[index === 2 ? 1 : 0]!}"/>
      <g clip-path="url(#nail)">${(index === 2 ? special : usual)(chance)}</g>
      <path d="M-3 9V-${length - 8}" stroke="#fff" stroke-width="1.400" stroke-linecap="round" opacity="0.45"/>
    </g>`;
  return svg`${wall(pick(WALLS, chance))}<clipPath id="nail"><path d="${nail}"/></clipPath>
    <circle cx="${chance() * 100}" cy="${chance() * 30 - 10}" r="26" fill="#fff" opacity="0.25"/>
    <path d="M12 92q38-14 78 0v50H12z" fill="${skin}"/>${FINGERS.map(finger)}`;
};
