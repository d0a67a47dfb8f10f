import { z } from 'zod';

import type { HttpClient } from '#/core/http/http-client';
import type { StaffSession } from '#/core/sessions/staff-session-repository';

import { CompanySessionRefusedError } from './company-session-refused-error';
import type { CompanyAccount } from './types';

const GetStaffSessionDtoSchema = z.object({
  available: z.boolean(),
  needsCompanySelection: z.boolean(),
  accessToken: z.string().nullable(),
  refreshToken: z.string().nullable(),
  companies: z
    .array(
      z.object({
        companyId: z.string(),
        companyName: z.string(),
        companySlug: z.string(),
        companyProfilePhotoBlobId: z.string().nullable(),
      }),
    )
    .nullable(),
});

/** The companies that the signed-in consumer works for, and the sessions to act for them. */
export class HttpCompanyAccountsRepository {
  constructor(private readonly http: Pick<HttpClient, 'post'>) {}

  async getAccounts(): Promise<CompanyAccount[]> {
    const { companies } = await this.request(null);
    return (companies ?? []).map((company) => ({
      companyId: company.companyId,
      name: company.companyName,
      slug: company.companySlug,
      profilePhotoBlobId: company.companyProfilePhotoBlobId,
    }));
  }

  async openSession(companyId: string): Promise<StaffSession> {
    const { accessToken, refreshToken } = await this.request(companyId);
    if (!accessToken || !refreshToken) {
      throw new CompanySessionRefusedError('El servidor no devolvió la sesión de la empresa.');
    }
    return { accessToken, refreshToken };
  }

  private async request(companyId: string | null) {
    return GetStaffSessionDtoSchema.parse(
      await this.http.post('/api/clients/me/staff-session', { companyId }, { reads: true }),
    );
  }
}
