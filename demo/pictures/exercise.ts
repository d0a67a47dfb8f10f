import { pick } from '../chance';

import { PAINTS, SKINS, WALLS, wall } from './colours';
import { type Scene, svg } from './svg';

/** Where the head is, and the lines of the legs, the trunk and the arms. */
const POSES = [
  {
    head: [50, 33],
    legs: 'M50 62L50 88M50 62L63 72 51 76',
    trunk: 'M50 43V61',
    arms: 'M50 45L42 30 50 17M50 45L58 30 50 17',
  },
  { head: [47, 36], legs: 'M47 64L29 70 28 88M47 64L66 76 80 88', trunk: 'M47 46V63', arms: 'M20 48H74' },
  {
    head: [50, 45],
    legs: 'M50 76L31 82 54 87M50 76L69 82 46 87',
    trunk: 'M50 55V75',
    arms: 'M50 57L38 67 32 79M50 57L62 67 68 79',
  },
  { head: [29, 74], legs: 'M55 51L70 70 80 87', trunk: 'M36 69L54 52', arms: 'M37 69L22 87' },
] as const;

/** Somebody on a mat, before a window. */
export const drawExercise: Scene = (chance) => {
  const { head, legs, trunk, arms } = pick(POSES, chance);
  const skin = pick(SKINS, chance);
  const [top, tights, mat] = [pick(PAINTS, chance), pick(PAINTS, chance), pick(PAINTS, chance)];
  const sky = pick(['#f7c59f', '#bcd9ea', '#f5e3b8', '#d7c6e6'], chance);
  const line = (path: string, colour: string, width: number) =>
    svg`<path d="${path}" stroke="${colour}" stroke-width="${width}"/>`;
  return svg`${wall(pick(WALLS, chance))}
    <path d="M14-8h72v68H14z" fill="${sky}"/><circle cx="${24 + chance() * 52}" cy="${8 + chance() * 26}" r="8" fill="#fff" opacity="0.8"/>
    <path d="M14 48q18-14 34-2t38-6v20H14z" fill="#7f9a78" opacity="0.8"/>
    <path d="M14-8h72v68H14zM50-8v68M14 26h72" fill="none" stroke="#fff" stroke-width="2"/>
    <path d="M0 76h100v66H0z" fill="#c9a57c"/><path d="M12 86h76l7 10H5z" fill="${mat}"/>
    <g fill="none" stroke-linecap="round" stroke-linejoin="round">
      ${line(arms, skin, 4.4)}${line(legs, tights, 6.4)}${line(trunk, top, 10)}
    </g>
    <circle cx="${head[0]}" cy="${head[1]}" r="6" fill="${skin}"/>
    <path d="M${head[0] - 6} ${head[1]}q0-7 6-7t6 7q-6-5-12 0z" fill="#33221b"/><circle cx="${head[0]}" cy="${head[1] - 8}" r="2.800" fill="#33221b"/>`;
};
