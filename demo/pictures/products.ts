import { pick } from '../chance';

import { PAINTS, WALLS, wall } from './colours';
import { repeat, type Scene, svg } from './svg';

const BOTTLES = [
  // A nail polish, a pump, a jar and a tube, each standing on the line below.
  (colour: string) =>
    svg`<path d="M-3-22h6v12h-6z" fill="#2b2624"/><rect x="-7" y="-12" width="14" height="12" rx="3" fill="${colour}"/>`,
  (colour: string) =>
    svg`<path d="M-1.500-36h3v8h-3zM-9-38h10v3H-9z" fill="#2b2624"/><rect x="-8" y="-29" width="16" height="29" rx="3" fill="${colour}"/><path d="M-5-21H5v11H-5z" fill="#fff" opacity="0.75"/>`,
  (colour: string) =>
    svg`<rect x="-10" y="-13" width="20" height="13" rx="2.500" fill="${colour}"/><rect x="-10.500" y="-18" width="21" height="6" rx="1.500" fill="#d9b77c"/>`,
  (colour: string) =>
    svg`<path d="M-7-34H7L5-5H-5z" fill="${colour}"/><path d="M-5-5H5v5H-5z" fill="#f7f2ea"/><path d="M-3-27h6" stroke="#fff" stroke-width="1.500" opacity="0.8"/>`,
];

/** What the shelves hold, on a plinth. */
export const drawProducts: Scene = (chance) => {
  const back = pick(WALLS, chance);
  const bottle = (index: number) => svg`
    <g transform="translate(${20 + index * 20} ${74 + (index % 2) * 7}) scale(${1.1 + chance() * 0.35})">
      <ellipse cx="5" rx="13" ry="2.200" opacity="0.18"/>${pick(BOTTLES, chance)(pick(PAINTS, chance))}
    </g>`;
  return svg`${wall(back)}
    <circle cx="${30 + chance() * 40}" cy="42" r="${24 + chance() * 10}" fill="${pick(PAINTS, chance)}" opacity="0.35"/>
    <path d="M0 68h100v74H0z" fill="#fff" opacity="0.4"/>${repeat(4, bottle)}`;
};
