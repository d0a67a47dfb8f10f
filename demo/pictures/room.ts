import { pick } from '../chance';

import { PAINTS, WALLS, wall } from './colours';
import { repeat, type Scene, svg } from './svg';

/** Where the work is done: a mirror with lights, a chair, a shelf and a plant. */
export const drawRoom: Scene = (chance) => {
  const seat = pick(PAINTS, chance);
  const isRound = chance() < 0.5;
  const mirror = 36 + chance() * 12;
  const bulb = (index: number) => {
    const angle = (index / 12) * 2 * Math.PI;
    return svg`<circle cx="${mirror + Math.cos(angle) * 25}" cy="${30 + Math.sin(angle) * 25}" r="1.800" fill="#fff3cf"/>`;
  };
  const bottle = (index: number) => {
    const height = 6 + chance() * 8;
    return svg`<path d="M${77 + index * 5} ${40 - height}h3.600v${height}h-3.600z" fill="${pick(PAINTS, chance)}"/>`;
  };
  const leaf = (index: number) =>
    `<path d="M0 0q-5-12 0-24 5 12 0 24z" transform="translate(88 76) rotate(${index * 22 - 55})"/>`;
  return svg`${wall(pick(WALLS, chance))}
    <path d="M0 84h100v58H0z" fill="#b08f70"/><path d="M0 82h100v2.500H0z" fill="#fff" opacity="0.5"/>
    <rect x="${mirror - 21}" y="9" width="42" height="42" rx="${isRound ? 21 : 4}" fill="#dfe9ee" stroke="#8b6f4e" stroke-width="1.600"/>
    <path d="M${mirror - 10} 38l20-20M${mirror - 2} 40l12-12" stroke="#fff" stroke-width="2.400" opacity="0.7"/>
    ${isRound ? repeat(12, bulb) : ''}
    <path d="M74 40h24v2H74z" fill="#8b6f4e"/>${repeat(4, bottle)}
    <g fill="#55785a">${repeat(6, leaf)}</g><path d="M81 75h14l-2 14H83z" fill="#c77f5b"/>
    <path d="M${mirror - 3} 88h6v14h-6z" fill="#77706a"/><ellipse cx="${mirror}" cy="103" rx="13" ry="3" fill="#77706a"/>
    <rect x="${mirror - 15}" y="54" width="30" height="28" rx="7" fill="${seat}"/>
    <rect x="${mirror - 18}" y="78" width="36" height="11" rx="5" fill="${seat}"/>
    <path d="M${mirror - 18} 79h36" stroke="#000" opacity="0.2"/>`;
};
