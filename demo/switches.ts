import type { Socket } from 'node:net';
import { Readable } from 'node:stream';
import { setTimeout as sleep } from 'node:timers/promises';

import type { FastifyInstance, FastifyRequest } from 'fastify';

export interface Treatment {
  /** Answered instead of doing what was asked. */
  status?: number;
  body?: unknown;
  /** What was asked is done at once, and answered this much later. */
  delayMs?: number;
  /** What was asked is done, and the answer breaks off. */
  isLost?: boolean;
  /** How many requests it is for; left out: all. */
  times?: number;
}

interface Rule extends Treatment {
  requests: RegExp;
  left: number;
  lift: () => void;
  lifted: Promise<void>;
}

export type Switches = ReturnType<typeof createSwitches>['switches'];

/**
 * Makes the API slow, failing or unreachable, and lists the requests that it received. Requests are named by
 * method and path, with "*" for any text, as in "POST /api/posts/*".
 */
export function createSwitches() {
  const received: ReturnType<typeof describe>[] = [];
  const applied = new WeakMap<FastifyRequest, Rule>();
  /** Of the connections that stay open after their request. */
  const openSockets = new Set<Socket>();
  let rules: Rule[] = [];
  let away = false;

  function addTo(api: FastifyInstance): void {
    api.addHook('onRequest', async ({ raw: { socket, headers } }, reply) => {
      if (away) {
        reply.hijack();
        socket.destroy();
      } else if (headers.upgrade) {
        openSockets.add(socket);
        socket.on('close', () => openSockets.delete(socket));
      }
    });

    api.addHook('preHandler', async (request, reply) => {
      const description = describe(request);
      received.push(description);
      const rule = rules.findLast(({ requests, left }) => left > 0 && requests.test(description.name));
      if (!rule) return;
      rule.left -= 1;
      applied.set(request, rule);
      if (rule.status) return reply.code(rule.status).send(rule.body ?? {});
    });

    api.addHook('onSend', async (request, reply, payload) => {
      const rule = applied.get(request);
      if (rule?.delayMs) await Promise.race([sleep(rule.delayMs, undefined, { ref: false }), rule.lifted]);
      if (away) request.raw.socket.destroy();
      if (!rule?.isLost) return payload;
      reply.code(200);
      return Readable.from(breakOff());
    });
  }

  const switches = {
    /** Treats these requests in another way, until the returned function is called. */
    when(requests: string, treatment: Treatment): () => void {
      let lift = () => {};
      const lifted = new Promise<void>((resolve) => (lift = resolve));
      const left = treatment.times ?? Infinity;
      const rule = { ...treatment, requests: toRegExp(requests), left, lift, lifted };
      rules.push(rule);
      return () => {
        rules = rules.filter((other) => other !== rule);
        lift();
      };
    },

    /** Drops every connection to the API. The app's own files are still served, so that it can start again. */
    goAway(): void {
      away = true;
      for (const socket of openSockets) socket.destroy();
    },

    comeBack(): void {
      away = false;
    },

    /** Lifts everything, and counts requests from here on. */
    startAnew(): void {
      away = false;
      for (const { lift } of rules) lift();
      rules = [];
      received.length = 0;
    },

    /** The requests so far, oldest first. */
    received: (requests = '*') => received.filter(({ name }) => toRegExp(requests).test(name)),
  };
  return { addTo, switches };
}

/** Where nothing at all comes back, browsers send a request again by themselves. */
async function* breakOff() {
  yield ' ';
  throw new Error('The answer is lost.');
}

function describe({ method, url, query, headers, body }: FastifyRequest) {
  return { name: `${method} ${url.split('?')[0]}`, query, headers, body };
}

function toRegExp(requests: string): RegExp {
  const texts = requests.split('*').map((text) => text.replace(/[.+()[\]]/g, '\\$&'));
  return new RegExp(`^${texts.join('.*')}$`);
}
