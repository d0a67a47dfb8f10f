import { z } from 'zod';

import { apiPath } from '#/core/http/api-path';
import type { HttpClient } from '#/core/http/http-client';

import { type ContentReport, toReportRequest } from './content-report';

const TermsStatusDtoSchema = z.object({ termsAccepted: z.boolean(), termsVersion: z.string() });

export interface TermsStatus {
  accepted: boolean;
  /** The version that the server asks for now. */
  version: string;
}

export class HttpModerationRepository {
  constructor(private readonly http: HttpClient) {}

  async report(report: ContentReport): Promise<void> {
    await this.http.post('/api/content-reports', toReportRequest(report));
  }

  async mute(companyId: string): Promise<void> {
    await this.http.post(apiPath`/api/companies/${companyId}/mute`);
  }

  async unmute(companyId: string): Promise<void> {
    await this.http.delete(apiPath`/api/companies/${companyId}/mute`);
  }

  async getTermsStatus(): Promise<TermsStatus> {
    const { termsAccepted, termsVersion } = TermsStatusDtoSchema.parse(
      await this.http.get('/api/clients/me'),
    );
    return { accepted: termsAccepted, version: termsVersion };
  }

  async acceptTerms(version: string): Promise<void> {
    await this.http.post('/api/clients/me/terms-acceptance', { version });
  }
}
