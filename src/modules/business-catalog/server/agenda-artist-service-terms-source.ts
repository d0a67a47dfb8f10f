import type { ArtistService, CalendarLists } from '#/modules/agenda';

type ReadLists<Lists> = (companyId: string) => Promise<Lists>;

/** The artists' own terms, which the agenda's list of artists holds. */
export class AgendaArtistServiceTermsSource {
  constructor(
    private readonly local: ReadLists<CalendarLists | null>,
    private readonly refresh: ReadLists<CalendarLists>,
  ) {}

  /** Null before the list was ever synced. */
  async getLocal(companyId: string, artistId: string): Promise<ArtistService[] | null> {
    const lists = await this.local(companyId);
    return lists && (termsIn(lists, artistId) ?? []);
  }

  async sync(companyId: string, artistId: string): Promise<ArtistService[]> {
    return (await this.find(companyId, artistId)) ?? [];
  }

  /** From the server. Null when its list lacks the artist, or may not be read. */
  async find(companyId: string, artistId: string): Promise<ArtistService[] | null> {
    return termsIn(await this.refresh(companyId), artistId);
  }
}

function termsIn({ artists }: CalendarLists, artistId: string): ArtistService[] | null {
  return artists.find(({ id }) => id === artistId)?.services ?? null;
}
