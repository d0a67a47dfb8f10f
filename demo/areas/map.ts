import { createReadStream } from 'node:fs';
import { dirname, join } from 'node:path';

import type { Area } from '../area';
import { chanceOf } from '../chance';
import { repeat, svg } from '../pictures/svg';

const LIBRARY = dirname(require.resolve('leaflet'));
const LIBRARY_FILES = {
  'leaflet.js': 'text/javascript',
  'leaflet.css': 'text/css',
  'images/marker-icon.png': 'image/png',
  'images/marker-icon-2x.png': 'image/png',
  'images/marker-shadow.png': 'image/png',
};

/** The map that people mark their business on. It needs no internet here: the city is an invented one. */
export const addMap: Area = (api) => {
  for (const [file, type] of Object.entries(LIBRARY_FILES)) {
    api.get(`/map/leaflet/${file}`, (_request, reply) =>
      reply.type(type).send(createReadStream(join(LIBRARY, file))),
    );
  }
  api.get<{ Params: { zoom: string; x: string; y: string } }>(
    '/map/tiles/:zoom/:x/:y.png',
    async ({ params: { zoom, x, y } }, reply) => {
      reply.type('image/svg+xml');
      return drawTile(chanceOf([zoom, x, y].join()));
    },
  );
};

/** Its streets go on in the tiles around it. */
function drawTile(chance: () => number): string {
  const blocks = repeat(16, (index) => {
    const [left, top] = [(index % 4) * 64 + 5, Math.floor(index / 4) * 64 + 5];
    const colour = chance() < 0.1 ? '#cfe8c3' : '#e9e5dc';
    return svg`<rect x="${left}" y="${top}" width="54" height="54" rx="3" fill="${colour}"/>`;
  });
  return svg`<svg xmlns="http://www.w3.org/2000/svg" width="256" height="256"><rect width="256" height="256" fill="#fff"/><path d="M0 128H256M128 0V256" stroke="#f6d88f" stroke-width="10"/>${blocks}</svg>`;
}
