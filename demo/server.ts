import { createHash } from 'node:crypto';

import fastifyStatic from '@fastify/static';
import fastify, { type FastifyInstance, type FastifyRequest } from 'fastify';
import { z, ZodError } from 'zod';

import { ApiError } from './api-error';
import { addAccountDeletion } from './areas/account-deletion';
import { addAccountMerge } from './areas/account-merge';
import { addAgendaSync } from './areas/agenda-sync';
import { addAlertPreferences } from './areas/alert-preferences';
import { addArtists } from './areas/artists';
import { addAvailability } from './areas/availability';
import { addBookingCatalog } from './areas/booking-catalog';
import { addBookings } from './areas/bookings';
import { addBusinessCatalog } from './areas/business-catalog';
import { addCalendarHub } from './areas/calendar-hub';
import { addCashRegister } from './areas/cash-register';
import { addCatalogLists } from './areas/catalog-lists';
import { addCharges } from './areas/charges';
import { addClients } from './areas/clients';
import { addCompanyApplications } from './areas/company-applications';
import { addCompanyContent } from './areas/company-content';
import { addCompanyProfiles } from './areas/company-profiles';
import { addCompanySchedule } from './areas/company-schedule';
import { addCompanySettings } from './areas/company-settings';
import { addConversations } from './areas/conversations';
import { addFeeds } from './areas/feeds';
import { addFinance } from './areas/finance';
import { addFollowRequests } from './areas/follow-requests';
import { addFollows } from './areas/follows';
import { addLanguage } from './areas/language';
import { addLedgerBook } from './areas/ledger-book';
import { addLegalPages } from './areas/legal-pages';
import { addLikesAndSaves } from './areas/likes-and-saves';
import { addMap } from './areas/map';
import { addModeration } from './areas/moderation';
import { addMovements } from './areas/movements';
import { addNotifications } from './areas/notifications';
import { addPackages } from './areas/packages';
import { addPromotions } from './areas/promotions';
import { addPictures } from './areas/pictures';
import { addPosts } from './areas/posts';
import { addProfile } from './areas/profile';
import { addPushDevices } from './areas/push-devices';
import { addReceipts } from './areas/receipts';
import { addRecurringExpenses } from './areas/recurring-expenses';
import { addSignIn } from './areas/sign-in';
import { addStaffBookings } from './areas/staff-bookings';
import { addStaffSessions } from './areas/staff-sessions';
import { addStaffWaitlist } from './areas/staff-waitlist';
import { addStories } from './areas/stories';
import { addTeam } from './areas/team';
import { addTokens } from './areas/tokens';
import { addTranslations } from './areas/translations';
import { addUnbilledVisits } from './areas/unbilled-visits';
import { addWaitlist } from './areas/waitlist';
import { createWorld } from './create-world';
import { LARGEST_PHOTO } from './photo-in';
import { createSessions, type Sessions } from './sessions';
import { createSwitches, type Switches } from './switches';
import type { World } from './world';

/** An area that begins with the records of others comes after them. */
const AREAS = [
  addTranslations,
  addSignIn,
  addTokens,
  addProfile,
  addAccountMerge,
  addAccountDeletion,
  addLanguage,
  addAlertPreferences,
  addPushDevices,
  addLegalPages,
  addPictures,
  addMap,
  addPosts,
  addFollows,
  addLikesAndSaves,
  addModeration,
  addFeeds,
  addStories,
  addCompanyProfiles,
  addCompanyContent,
  addCompanyApplications,
  addStaffSessions,
  addCatalogLists,
  addBusinessCatalog,
  addArtists,
  addBookingCatalog,
  addAvailability,
  addClients,
  addNotifications,
  addBookings,
  addPackages,
  addPromotions,
  addTeam,
  addCashRegister,
  addCharges,
  addMovements,
  addRecurringExpenses,
  addLedgerBook,
  addFinance,
  addReceipts,
  addUnbilledVisits,
  addWaitlist,
  addStaffWaitlist,
  addConversations,
  addAgendaSync,
  addFollowRequests,
  addStaffBookings,
  addCompanySchedule,
  addCompanySettings,
  addCalendarHub,
];

const ALLOWED_HEADERS = [
  'Authorization',
  'Content-Type',
  'Accept-Language',
  'If-None-Match',
  'Idempotency-Key',
  // Those of the hub's client.
  'X-Requested-With',
  'X-SignalR-User-Agent',
].join();

export interface DemoServer extends Switches {
  world: World;
  sessions: Sessions;
  /** Gives the server's address. It takes a free port when none is named. */
  listen(options?: { port?: number; host?: string }): Promise<string>;
  close(): Promise<void>;
}

/** The API over data of its own, and the built browser app from its folder. */
export async function createDemoServer({ appFolder }: { appFolder?: string } = {}): Promise<DemoServer> {
  const world = createWorld();
  const sessions = createSessions(world);
  const { addTo: addSwitchesTo, switches } = createSwitches();
  const server = fastify({ forceCloseConnections: true });

  server.register(async (api) => {
    allowOtherOrigins(api);
    keepOutOfCaches(api);
    answerUnchanged(api);
    readBodies(api);
    answerErrors(api);
    for (const addArea of AREAS) addArea(api, world, sessions);
    // Last, so that only the answer is late when it has to be, not what others hear of the change.
    addSwitchesTo(api);
    for (const path of ['/api/*', '/hubs/*']) {
      api.all(path, async () => {
        throw new ApiError(404, 'NOT_FOUND');
      });
    }
  });
  serveSwitches(server, switches);
  if (appFolder) serveApp(server, appFolder);
  await server.ready();

  return {
    ...switches,
    world,
    sessions,
    listen: ({ port = 0, host = '127.0.0.1' } = {}) => server.listen({ port, host }),
    close: () => server.close(),
  };
}

/** The development server has an address of its own, from which the app calls this one. */
function allowOtherOrigins(api: FastifyInstance): void {
  api.addHook('onRequest', async ({ method }, reply) => {
    reply.headers({
      'access-control-allow-origin': '*',
      'access-control-allow-methods': 'GET, POST, PUT, PATCH, DELETE',
      'access-control-allow-headers': ALLOWED_HEADERS,
      'access-control-expose-headers': 'ETag',
    });
    if (method === 'OPTIONS') return reply.code(204).send();
  });
}

/** What a device's own cache holds outlives the sign-out. */
function keepOutOfCaches(api: FastifyInstance): void {
  api.addHook('onSend', async (_request, reply) => {
    if (!reply.hasHeader('cache-control')) reply.header('cache-control', 'no-store');
  });
}

function answerUnchanged(api: FastifyInstance): void {
  api.addHook('onSend', async (request, reply, payload) => {
    if (request.method !== 'GET' || reply.statusCode !== 200) return payload;
    const etag = `W/"${createHash('sha1').update(String(payload)).digest('base64url')}"`;
    reply.header('etag', etag);
    if (request.headers['if-none-match'] !== etag) return payload;
    reply.code(304);
    return '';
  });
}

/** The app names JSON as the type of every request, also of those without a body. */
function readBodies(api: FastifyInstance): void {
  api.removeContentTypeParser('application/json');
  api.addContentTypeParser(
    'application/json',
    { parseAs: 'string' },
    async (_request: unknown, body: string) => (body === '' ? undefined : JSON.parse(body)),
  );
  api.addContentTypeParser(
    'multipart/form-data',
    { parseAs: 'buffer', bodyLimit: 4 * LARGEST_PHOTO },
    async ({ headers }: FastifyRequest, body: Buffer) =>
      new Response(new Uint8Array(body), {
        headers: { 'content-type': headers['content-type']! },
      }).formData(),
  );
}

function answerErrors(api: FastifyInstance): void {
  api.setErrorHandler((error, _request, reply) => {
    if (error instanceof ApiError) {
      const { status, code, retryAfterSeconds } = error;
      return reply.code(status).send(code ? { error: { code, retryAfterSeconds } } : {});
    }
    if (error instanceof ZodError || error instanceof SyntaxError) {
      return reply.code(400).send({ error: { code: 'INVALID_REQUEST' } });
    }
    const { statusCode = 500 } = error as { statusCode?: number };
    if (statusCode < 500) return reply.code(statusCode).send({ error: { code: 'INVALID_REQUEST' } });
    console.error(error);
    return reply.code(500).send({ error: { code: 'SERVER_ERROR' } });
  });
}

const SwitchQuery = z.object({
  away: z.string().optional(),
  requests: z.string().default('*'),
  status: z.coerce.number().int().min(200).max(599).optional(),
  delayMs: z.coerce.number().optional(),
  isLost: z.stringbool().optional(),
  times: z.coerce.number().optional(),
});

/** For trying by hand, from a browser's address line. Each call starts from a server that works. */
function serveSwitches(server: FastifyInstance, switches: Switches): void {
  let lift = () => {};
  server.get('/demo', async ({ query }, reply) => {
    const { success, data, error } = SwitchQuery.safeParse(query);
    if (!success) return reply.code(400).send(z.prettifyError(error));
    const { away, requests, ...treatment } = data;
    lift();
    lift = switches.when(requests, treatment);
    if (away) switches.goAway();
    else switches.comeBack();
    return { away: Boolean(away), requests, ...treatment };
  });
}

function serveApp(server: FastifyInstance, root: string): void {
  server.register(fastifyStatic, { root });
  // The app reads the address itself.
  server.setNotFoundHandler((request, reply) =>
    request.method === 'GET' ? reply.sendFile('index.html') : reply.code(404).send(),
  );
}
