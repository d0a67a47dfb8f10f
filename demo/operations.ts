import { SUPPORTED_LANGUAGES } from '../src/core/texts/language';

import type { Operations } from './records';

/** How a company works as long as nobody has changed it. */
export function operations(): Operations {
  return {
    numberFormat: 'dot_thousands',
    defaultCountryCode: 'CO',
    pilotModeEnabled: false,
    flavor: 'salon',
    defaultCommissionEnabled: false,
    defaultCommissionPercentage: null,
    supportedLanguages: [...SUPPORTED_LANGUAGES],
    defaultLanguage: 'es',
    toleranceHours: null,
    reminderSendHour: 10,
    confirmationCutoffHour: 21,
    waitlistOfferIntervalMinutes: 3,
  };
}
