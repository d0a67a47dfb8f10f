import type { HttpClient } from '#/core/http/http-client';

import type { Language } from './language';

/** Tells the server in which language it writes to the signed-in consumer. */
export class HttpClientLanguageRemote {
  constructor(private readonly http: Pick<HttpClient, 'put'>) {}

  async save(language: Language): Promise<void> {
    await this.http.put('/api/clients/language', { language });
  }
}
