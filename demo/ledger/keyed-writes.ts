import type { FastifyRequest } from 'fastify';
import { z } from 'zod';

import { ApiError } from '../api-error';
import type { Sessions } from '../sessions';
import type { World } from '../world';

import { type Book, bookOf } from './book';

declare module '../world' {
  interface World {
    /** By who asked and with which key. */
    keyedAnswers: Map<string, { question: string; answer: object }>;
  }
}

type Job = ReturnType<Sessions['staff']> & { book: Book };

/** A key that comes again is answered as before: the app didn't hear the first answer. A refusal isn't kept. */
export function createKeyedWrites(world: World, sessions: Sessions) {
  return function once(request: FastifyRequest, act: (job: Job) => object | void): object {
    const job = sessions.staff(request);
    const key = z.string().min(1).parse(request.headers['idempotency-key']);
    const place = `${job.company.id}/${job.person.id}/${key}`;
    const question = JSON.stringify([request.method, request.url, request.body]);
    const known = world.keyedAnswers.get(place);
    if (known && known.question !== question) throw new ApiError(409, 'IDEMPOTENCY_KEY_REUSED');
    const answer = known?.answer ?? act({ ...job, book: bookOf(job.company, world) }) ?? {};
    world.keyedAnswers.set(place, { question, answer });
    return answer;
  };
}
