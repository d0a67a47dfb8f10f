import { chanceOf, pick } from '../chance';

import { PAINTS } from './colours';
import { svg } from './svg';

const LIGHT_PAINTS = ['#f2a7b5', '#e8c547', '#efe3d5'];
const FONTS = ['Georgia, serif', 'Helvetica, Arial, sans-serif'];

/** A company's initials, in its colour. */
export function drawLogo(name: string): string {
  const chance = chanceOf(name);
  const [first = '', second = ''] = name.match(/\p{Lu}/gu) ?? [];
  const colour = pick(PAINTS, chance);
  const ink = LIGHT_PAINTS.includes(colour) ? '#2b2320' : '#fff6ea';
  return svg`<svg xmlns="http://www.w3.org/2000/svg" width="360" height="360" viewBox="0 0 100 100">
    <path d="M0 0h100v100H0z" fill="${colour}"/>
    <circle cx="50" cy="50" r="40" fill="none" stroke="${ink}" stroke-width="${pick([0, 1.5], chance)}"/>
    <text x="50" y="51" fill="${ink}" font-family="${pick(FONTS, chance)}" font-size="${second ? 38 : 52}"
      text-anchor="middle" dominant-baseline="central">${first + second}</text>
  </svg>`;
}
