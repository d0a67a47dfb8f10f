import type { ChargeMessage } from '#/modules/cash/records/charge-schemas';

import type { DeltaBillingRepository } from './delta-billing-repository';

export class GetChargeMessagesUseCase {
  constructor(private readonly billing: DeltaBillingRepository) {}

  async execute(companyId: string, serviceIds: readonly string[]): Promise<ChargeMessage[]> {
    return serviceIds.length === 0 ? [] : this.billing.chargeMessages(companyId, serviceIds);
  }
}
