import { settleRepeatable } from '#/core/query/settle-write';
import type { HttpBusinessCatalogRepository } from '#/modules/business-catalog/server/http-business-catalog-repository';

export class SetWhatsAppMessagesUseCase {
  constructor(private readonly catalog: HttpBusinessCatalogRepository) {}

  /**
   * Takes the texts that were typed, by language; an empty one goes. The server replaces all of them at once, so the
   * others are sent along as they are now. Gives what the company has then.
   */
  execute(companyId: string, typed: Record<string, string>): Promise<Record<string, string>> {
    return settleRepeatable(async () => {
      const { whatsAppMessages } = await this.catalog.getCatalog(companyId);
      const messages = Object.entries({ ...whatsAppMessages, ...typed })
        .map(([language, text]) => [language, text.trim()] as const)
        .filter(([, text]) => text !== '');
      return this.catalog.setWhatsAppMessages(companyId, Object.fromEntries(messages));
    });
  }
}
