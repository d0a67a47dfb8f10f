import { compareTexts } from '#/core/compare-texts';

import type { FollowedCompany } from './delta-followed-companies-repository';

/** Latest first. */
export function sortFollowedCompanies(companies: readonly FollowedCompany[]): FollowedCompany[] {
  return [...companies].sort((a, b) => compareTexts(b.followedAt, a.followedAt));
}
