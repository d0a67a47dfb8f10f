import { pick } from '../chance';

import { SKINS, WALLS, wall } from './colours';
import { repeat, type Scene, svg } from './svg';

const MOTIFS: ((chance: () => number) => string)[] = [
  // A twig.
  (chance) => {
    const bend = chance() * 12 - 6;
    return svg`<path d="M0 26Q${bend} 0 0-28"/>${repeat(
      10,
      (index) =>
        svg`<path d="M0 0q5-6 12-4-4 7-12 4" transform="translate(${bend * 0.4} ${20 - index * 4.6}) scale(${index % 2 ? 1 : -1} 1) rotate(-18)"/>`,
    )}`;
  },
  // A flower on its stem.
  (chance) => {
    const petals = 6 + Math.floor(chance() * 4);
    const petal = (index: number) =>
      `<path d="M0-3q-6-7 0-14 6 7 0 14z" transform="translate(0 -10) rotate(${(index * 360) / petals})"/>`;
    return svg`${repeat(petals, petal)}<circle cy="-10" r="2.500"/><path d="M0 7q3 10-1 22M0 18q8-8 13-4-4 7-13 4"/>`;
  },
  // Mountains under the moon.
  () =>
    '<circle cx="5" cy="-14" r="5"/><path d="M-17 14L-6-6l6 9 5-7 13 18zM-10 1l4 3 3-3M2 1l3 2 3-2M-13 19h26M-8 23h16"/>',
  // Swallows.
  () =>
    svg`${repeat(3, (index) => `<path d="M-9-4q6-1 9 4 3-6 10-6-6 3-8 8l3 6-5-4-5 3 2-6q-2-4-6-5z" transform="translate(${(index - 1) * 7} ${(index - 1) * 17}) rotate(${index * 18})"/>`)}`,
];

/** A fine drawing on somebody's arm. */
export const drawTattoo: Scene = (chance) => svg`${wall(pick(WALLS, chance))}
  <g transform="translate(50 50) rotate(${chance() * 50 - 25})">
    <path d="M-21-110q-3 60 0 110t4 110h34q1-60 4-110t0-110z" fill="${pick(SKINS, chance)}"/>
    <path d="M12-110q5 60 1 110t-2 110h6q1-60 4-110t0-110z" opacity="0.12"/>
    <g fill="none" stroke="#26211f" stroke-width="0.9" stroke-linejoin="round" stroke-linecap="round">
      ${pick(MOTIFS, chance)(chance)}
    </g>
  </g>`;
