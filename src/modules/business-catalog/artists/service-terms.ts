import type { ArtistService } from '#/modules/agenda';

export const MAX_DURATION_MINUTES = 1440;

/** What an artist has for a service before anybody changes it: all as in the catalog, and no commission. */
export function defaultTerms(serviceId: string): ArtistService {
  return {
    serviceId,
    priceOverride: null,
    durationOverrideMinutes: null,
    commissionValue: null,
    commissionType: 'percentage',
  };
}

export function hasCustomTerms(terms: ArtistService): boolean {
  const { priceOverride, durationOverrideMinutes, commissionValue } = terms;
  return [priceOverride, durationOverrideMinutes, commissionValue].some((value) => value !== null);
}

export type TermsProblem = 'price' | 'duration' | 'commission' | 'commission-percentage';

export function validateTerms(terms: ArtistService): TermsProblem[] {
  const { priceOverride, durationOverrideMinutes: minutes, commissionValue, commissionType } = terms;
  const problems: TermsProblem[] = [];
  if (!isAmount(priceOverride)) problems.push('price');
  if (minutes !== null && !(Number.isInteger(minutes) && minutes >= 1 && minutes <= MAX_DURATION_MINUTES))
    problems.push('duration');
  if (!isAmount(commissionValue)) problems.push('commission');
  else if (commissionType === 'percentage' && (commissionValue ?? 0) > 100)
    problems.push('commission-percentage');
  return problems;
}

function isAmount(value: number | null): boolean {
  return value === null || value >= 0;
}

/** What was changed, by service. */
export type TermsEdits = Readonly<Partial<Record<string, Partial<ArtistService>>>>;

/** The terms of exactly these services: what was edited, over what they are, or else over those of the catalog. */
export function assignmentsFor(
  serviceIds: readonly string[],
  current: readonly ArtistService[],
  edits: TermsEdits,
): ArtistService[] {
  return [...new Set(serviceIds)].map((id) => ({
    ...(current.findLast(({ serviceId }) => serviceId === id) ?? defaultTerms(id)),
    ...edits[id],
  }));
}

export interface TermsFormatters {
  money: (amount: number) => string;
  duration: (minutes: number) => string;
  percent: (value: number) => string;
  commission: (value: string) => string;
}

/** What differs from the catalog, in words. */
export function termsParts(terms: ArtistService, write: TermsFormatters): string[] {
  const { priceOverride, durationOverrideMinutes, commissionValue, commissionType } = terms;
  const writeValue = commissionType === 'fixed' ? write.money : write.percent;
  return [
    ...(priceOverride === null ? [] : [write.money(priceOverride)]),
    ...(durationOverrideMinutes === null ? [] : [write.duration(durationOverrideMinutes)]),
    ...(commissionValue === null ? [] : [write.commission(writeValue(commissionValue))]),
  ];
}
