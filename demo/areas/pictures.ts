import type { FastifyRequest } from 'fastify';

import { ApiError } from '../api-error';
import type { Area } from '../area';
import { chanceOf, pick } from '../chance';
import { companyWith } from '../companies';
import { drawPicture } from '../pictures/draw-picture';
import { drawBarbered, drawMadeUp } from '../pictures/face';
import { drawLogo } from '../pictures/logo';
import { drawRoom } from '../pictures/room';
import { TRADES, tradeOf, tradeWith } from '../trades';

type PictureRequest = FastifyRequest<{
  Params: { id: string; v?: string };
  Querystring: { size?: string; v?: string };
}>;

declare module '../world' {
  interface World {
    /** By blob id. All others are drawn. */
    uploadedPhotos: Map<string, File>;
  }
}

export const addPictures: Area = (api, world) => {
  world.uploadedPhotos = new Map();

  function serve(path: string, draw: (id: string, width: number) => string): void {
    api.get(path, async ({ params, query }: PictureRequest, reply) => {
      const uploaded = world.uploadedPhotos.get(query.v ?? params.v ?? '');
      const picture = uploaded
        ? Buffer.from(await uploaded.arrayBuffer())
        : draw(params.id, query.size === 'thumb' ? 270 : 1080);
      // A newer picture has another address.
      reply.header('cache-control', 'public, max-age=31536000, immutable');
      return reply.type(uploaded?.type ?? 'image/svg+xml').send(picture);
    });
  }

  serve('/api/posts/images/:id/photo', (id, width) => {
    const post = world.posts.find(({ images }) => images.some((image) => image.id === id));
    const trade = tradeWith(post?.categoryIds[0]);
    if (!post || !trade) throw new ApiError(404, 'PICTURE_NOT_FOUND');
    return drawPicture(pick(trade.scenes, chanceOf(id)), id, { width, isTall: Boolean(post.expiresAt) });
  });
  serve('/api/companies/:id/photo', (id) => drawLogo(companyWith(id, world).name));
  serve('/api/services/:id/photo', (id, width) =>
    drawPicture(tradeOf(id)?.trade.scenes[0] ?? drawRoom, id, { width }),
  );
  serve('/api/employees/:id/photo', (id, width) => {
    const artist = [...world.companies, ...world.neighbours]
      .flatMap(({ employees }) => employees)
      .find((employee) => employee.id === id);
    const isBarber = tradeOf(artist?.services[0]?.serviceId ?? '')?.trade === TRADES.barber;
    return drawPicture(isBarber ? drawBarbered : drawMadeUp, id, { width });
  });
  for (const path of [
    '/api/company-applications/photos/:id/photo',
    '/api/clients/notifications/:id/image/:v',
  ]) {
    serve(path, (id, width) => drawPicture(drawRoom, id, { width }));
  }
};
