import { z } from 'zod';

import { SUPPORTED_LANGUAGES } from '../src/core/texts/language';

/** What several requests hold. */

export const Language = z.enum(SUPPORTED_LANGUAGES);

/** Of the day. Whether it comes with seconds or not, it is kept as HH:MM. */
export const Time = z.iso.time().transform((time) => time.slice(0, 5));
