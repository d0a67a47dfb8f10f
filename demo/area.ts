import type { FastifyInstance } from 'fastify';

import type { Sessions } from './sessions';
import type { World } from './world';

/** Puts the records of one part of the API into the world, and adds its answers. */
export type Area = (api: FastifyInstance, world: World, sessions: Sessions) => void;
