import { createHash } from 'node:crypto';

import type { Area } from '../area';

const PATHS = [
  '/api/companies/:id/photo',
  '/api/posts/images/:id/photo',
  '/api/services/:id/photo',
  '/api/employees/:id/photo',
  '/api/company-applications/photos/:id/photo',
  '/api/clients/notifications/:id/image/:v',
];

export const addPictures: Area = (api) => {
  for (const path of PATHS) {
    api.get(path, async ({ url }, reply) => {
      const [seed = '', size] = url.split('&size=');
      return reply.type('image/svg+xml').send(drawPicture(seed, size === 'thumb' ? 270 : 1080));
    });
  }
};

/** Lights out of focus, in colours and places that are the seed's own. */
function drawPicture(seed: string, width: number): string {
  const chances = [...createHash('sha256').update(seed).digest()].map((byte) => byte / 255);
  const chance = () => chances.pop() ?? 0;
  const hue = chance() * 360;
  const lights = Array.from({ length: 6 }, () => {
    const colour = `hsl(${hue + chance() * 80}, 70%, 74%)`;
    return `<circle cx="${chance() * 80}" cy="${chance() * 100}" r="${8 + chance() * 22}" fill="${colour}" opacity="0.35"/>`;
  });
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${width * 1.25}" viewBox="0 0 80 100">
    <linearGradient id="dusk" x2="0.6" y2="1">
      <stop stop-color="hsl(${hue + 30}, 45%, 60%)"/>
      <stop offset="1" stop-color="hsl(${hue - 30}, 45%, 28%)"/>
    </linearGradient>
    <rect width="80" height="100" fill="url(#dusk)"/>
    ${lights.join('')}
  </svg>`;
}
