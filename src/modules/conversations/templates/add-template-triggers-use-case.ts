import { hasFields } from '#/core/has-fields';
import { settleWrite } from '#/core/query/settle-write';

import type { DeltaTemplatesRepository } from './delta-templates-repository';
import type { TemplateTrigger, TriggerEvent } from './template-schemas';

/** Offers a template for each of the services at each of the events. */
export class AddTemplateTriggersUseCase {
  constructor(private readonly templates: DeltaTemplatesRepository) {}

  async execute(
    companyId: string,
    templateId: string,
    serviceIds: string[],
    eventTypes: TriggerEvent[],
    defaultSelect: boolean,
  ): Promise<TemplateTrigger[]> {
    const wanted = { serviceIds, eventTypes, defaultSelect };
    const triggers = await settleWrite<TemplateTrigger[]>({
      asked: ['addTemplateTriggers', companyId, templateId, wanted],
      send: () => this.templates.addTriggers(companyId, templateId, wanted),
      isDone: async () => {
        const held = await this.templates.getTriggers(companyId, templateId);
        const isThere = (serviceId: string, eventType: TriggerEvent) =>
          held.some((trigger) => hasFields(trigger, { serviceId, eventType, defaultSelect }));
        return serviceIds.every((id) => eventTypes.every((event) => isThere(id, event))) && held;
      },
    });
    return triggers!;
  }
}
