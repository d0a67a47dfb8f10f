import type { FastifyInstance } from 'fastify';

import type { Sessions } from './sessions';
import type { World } from './world';

/** Adds the answers of one part of the API. */
export type Area = (api: FastifyInstance, world: World, sessions: Sessions) => void;
