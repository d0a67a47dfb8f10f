import { settleRepeatable } from '#/core/query/settle-write';
import type { HttpCompanyContentRepository } from '#/modules/company-content/http-company-content-repository';

import type { CompanyLocation, CompanyPrivacy, PrivacySwitches } from './company-schemas';
import {
  isValidAddress,
  isValidWhatsApp,
  MAX_COMPANY_DESCRIPTION,
  normalizeAddress,
  normalizeWhatsApp,
} from './contact-rules';
import {
  DescriptionTooLongError,
  EmptyDescriptionError,
  InvalidAddressError,
  InvalidLocationError,
  InvalidWhatsAppNumberError,
} from './errors';
import { type GeoPoint, isValidCoordinates } from './location-rules';

export class UpdateCompanyDescriptionUseCase {
  constructor(private readonly content: HttpCompanyContentRepository) {}

  async execute(companyId: string, text: string): Promise<void> {
    const description = text.trim();
    if (!description) throw new EmptyDescriptionError();
    if (description.length > MAX_COMPANY_DESCRIPTION) throw new DescriptionTooLongError();
    await settleRepeatable(() => this.content.updateCompanyDescription(companyId, description));
  }
}

export class UpdateContactWhatsAppUseCase {
  constructor(private readonly content: HttpCompanyContentRepository) {}

  /** A text without a number in it removes the contact. Gives the number as it is saved. */
  async execute(companyId: string, text: string): Promise<string | null> {
    const phone = normalizeWhatsApp(text);
    if (phone !== null && !isValidWhatsApp(phone)) throw new InvalidWhatsAppNumberError();
    return settleRepeatable(() => this.content.updateContactWhatsApp(companyId, phone));
  }
}

export class UpdateCompanyLocationUseCase {
  constructor(private readonly content: HttpCompanyContentRepository) {}

  async execute(companyId: string, point: GeoPoint): Promise<CompanyLocation> {
    if (!isValidCoordinates(point)) throw new InvalidLocationError();
    return settleRepeatable(() => this.content.updateCompanyLocation(companyId, point));
  }
}

export class UpdateCompanyAddressUseCase {
  constructor(private readonly content: HttpCompanyContentRepository) {}

  /** A blank text removes the address. */
  async execute(companyId: string, text: string): Promise<CompanyPrivacy> {
    const address = normalizeAddress(text);
    if (address !== null && !isValidAddress(address)) throw new InvalidAddressError();
    return settleRepeatable(() => this.content.updateCompanyAddress(companyId, address));
  }
}

export class UpdateCompanyPrivacyUseCase {
  constructor(private readonly content: HttpCompanyContentRepository) {}

  /** The server takes all switches at once, so those that were turned are laid over what it has right now. */
  execute(companyId: string, turned: Partial<PrivacySwitches>): Promise<CompanyPrivacy> {
    return settleRepeatable(async () => {
      const { address: _, ...switches } = await this.content.getCompanyPrivacy(companyId);
      return this.content.updateCompanyPrivacy(companyId, { ...switches, ...turned });
    });
  }
}
