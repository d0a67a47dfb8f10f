import { settleRepeatable } from '#/core/query/settle-write';
import { ArtistTermsUnknownError } from '#/modules/business-catalog/errors';
import type { AgendaArtistServiceTermsSource } from '#/modules/business-catalog/server/agenda-artist-service-terms-source';
import type { HttpBusinessCatalogRepository } from '#/modules/business-catalog/server/http-business-catalog-repository';

import { assignmentsFor, type TermsEdits, validateTerms } from './service-terms';

export interface ArtistTermsSave {
  artistId: string;
  /** All that the artist does from now on. */
  serviceIds: readonly string[];
  edits: TermsEdits;
}

export class SetArtistServiceTermsUseCase {
  constructor(
    private readonly catalog: HttpBusinessCatalogRepository,
    private readonly terms: AgendaArtistServiceTermsSource,
  ) {}

  async execute(companyId: string, { artistId, serviceIds, edits }: ArtistTermsSave): Promise<void> {
    // The server replaces all terms at once: those that nobody edited must be known. An artist who was added a moment
    // ago may come with the second sync only.
    const current =
      (await this.terms.find(companyId, artistId)) ?? (await this.terms.find(companyId, artistId));
    if (!current) throw new ArtistTermsUnknownError();

    const assignments = assignmentsFor(serviceIds, current, edits);
    if (assignments.some((terms) => validateTerms(terms).length > 0)) {
      throw new Error('InvalidArtistServiceTerms');
    }
    await settleRepeatable(() => this.catalog.setArtistServiceTerms(companyId, artistId, assignments));
    // The agenda's own list then has them too. It is no matter if it has to wait.
    await this.terms.sync(companyId, artistId).catch(() => {});
  }
}
