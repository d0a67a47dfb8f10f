import { settleWrite } from '#/core/query/settle-write';

import type { CompanyApplication } from './application-schemas';
import { checkApplication } from './check-application';
import type { CompanyApplicationDraft } from './company-application-draft';
import type { HttpCompanyApplicationRepository } from './http-company-application-repository';

export class SubmitCompanyApplicationUseCase {
  constructor(private readonly applications: HttpCompanyApplicationRepository) {}

  async execute(draft: CompanyApplicationDraft): Promise<CompanyApplication> {
    const application = checkApplication(draft);
    const sent = await settleWrite<CompanyApplication>({
      send: () => this.applications.submit(application),
      isDone: async () => {
        const held = await this.applications.getMine();
        // The one that is corrected stays rejected until the new one has come.
        const isNew = held?.status !== 'rejected' && held?.name === application.name;
        return isNew ? held : false;
      },
    });
    return sent!;
  }
}
