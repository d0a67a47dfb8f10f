import type { Area } from '../area';

const PAGES = { terminos: 'quorvane.legal.terms', privacidad: 'quorvane.legal.privacy' };

/** They belong to the product's web site, which this server stands for. */
export const addLegalPages: Area = (api, world) => {
  for (const [path, id] of Object.entries(PAGES)) {
    api.get<{ Querystring: { lang?: string } }>(`/${path}/`, async ({ query }, reply) => {
      const text = world.texts.get(id);
      const title = text?.translations[query.lang ?? ''] ?? text?.defaultValue;
      return reply
        .type('text/html; charset=utf-8')
        .send(
          `<!doctype html><title>${title}</title><meta name="viewport" content="width=device-width"><h1>${title}</h1>`,
        );
    });
  }
};
