import { changesBetween } from '#/core/changes-between';
import { SUPPORTED_LANGUAGES } from '#/core/texts/language';
import { togglesBetween, withToggles } from '#/core/toggles';

import type { CompanyOperations } from './company-operations';

/** Companies write in those that their customers can read the app in. */
export const PLATFORM_LANGUAGES = SUPPORTED_LANGUAGES;
export const WAITLIST_INTERVAL = { min: 2, max: 10 };
export const LAST_HOUR = 23;

export type OperationsProblem =
  | 'commission-percentage'
  | 'default-language'
  | 'tolerance'
  | 'location'
  | 'reminder-hour'
  | 'cutoff-hour'
  | 'waitlist-interval';

type Languages = Pick<CompanyOperations, 'supportedLanguages' | 'defaultLanguage'>;

/** What makes sense only together, and is checked and saved so. */
const GROUPS: readonly (readonly (keyof CompanyOperations)[])[] = [
  ['defaultCommissionEnabled', 'defaultCommissionPercentage'],
  ['latitude', 'longitude'],
  ['reminderSendHour', 'confirmationCutoffHour'],
];

export function validateOperations(operations: CompanyOperations): OperationsProblem[] {
  const { defaultCommissionPercentage: percentage, supportedLanguages: languages } = operations;
  const { toleranceHours, latitude, longitude, reminderSendHour, confirmationCutoffHour } = operations;
  const problems: Record<OperationsProblem, boolean> = {
    'commission-percentage':
      operations.defaultCommissionEnabled && (percentage === null || percentage < 0 || percentage > 100),
    'default-language': languages.length > 0 && !languages.includes(operations.defaultLanguage),
    tolerance: toleranceHours !== null && toleranceHours < 0,
    location:
      (latitude === null) !== (longitude === null) ||
      Math.abs(latitude ?? 0) > 90 ||
      Math.abs(longitude ?? 0) > 180,
    'reminder-hour': !isWholeWithin(reminderSendHour, 0, LAST_HOUR),
    'cutoff-hour':
      !isWholeWithin(confirmationCutoffHour, 0, LAST_HOUR) || confirmationCutoffHour <= reminderSendHour,
    'waitlist-interval': !isWholeWithin(
      operations.waitlistOfferIntervalMinutes,
      WAITLIST_INTERVAL.min,
      WAITLIST_INTERVAL.max,
    ),
  };
  return (Object.keys(problems) as OperationsProblem[]).filter((problem) => problems[problem]);
}

/** What somebody has changed, with what belongs to it. */
export function operationsChanges(
  shown: CompanyOperations,
  wanted: CompanyOperations,
): Partial<CompanyOperations> {
  return changesBetween(shown, wanted, GROUPS);
}

/** Of the languages, only those that were switched are changed. The company's own stays among them. */
export function operationsOver<Newest extends CompanyOperations>(
  newest: Newest,
  shown: CompanyOperations,
  wanted: CompanyOperations,
): Newest {
  const { supportedLanguages: chosen, ...changes } = operationsChanges(shown, wanted);
  const operations = { ...newest, ...changes };
  const toggles = togglesBetween(shown.supportedLanguages, wanted.supportedLanguages);
  const languages = chosen?.length === 0 ? [] : withToggles(newest.supportedLanguages, toggles);
  const own = { [operations.defaultLanguage]: languages.length > 0 };
  return { ...operations, supportedLanguages: withToggles(languages, own) };
}

/** The last language stays on. */
export function toggleLanguage({ supportedLanguages, defaultLanguage }: Languages, code: string): Languages {
  const isOn = supportedLanguages.includes(code);
  const languages: string[] = isOn
    ? supportedLanguages.filter((other) => other !== code)
    : PLATFORM_LANGUAGES.filter((other) => other === code || supportedLanguages.includes(other));
  const [first] = languages;
  if (!first) return { supportedLanguages, defaultLanguage };
  return {
    supportedLanguages: languages,
    defaultLanguage: languages.includes(defaultLanguage) ? defaultLanguage : first,
  };
}

export function setMultiLanguage(
  { supportedLanguages, defaultLanguage }: Languages,
  isOn: boolean,
): Languages {
  const languages = supportedLanguages.length > 0 ? supportedLanguages : [defaultLanguage];
  return { supportedLanguages: isOn ? languages : [], defaultLanguage };
}

/** The last notice of the day stays after the first. */
export function withReminderHour(operations: CompanyOperations, hour: number): CompanyOperations {
  const { confirmationCutoffHour: cutoff } = operations;
  return {
    ...operations,
    reminderSendHour: hour,
    confirmationCutoffHour: cutoff > hour ? cutoff : Math.min(hour + 1, LAST_HOUR),
  };
}

function isWholeWithin(value: number, min: number, max: number): boolean {
  return Number.isInteger(value) && value >= min && value <= max;
}
