import type { SnapshotFlowsRepository } from './flows/snapshot-flows-repository';
import type { DeltaTemplatesRepository } from './templates/delta-templates-repository';

export class GetLocalFlowsUseCase {
  constructor(private readonly flows: SnapshotFlowsRepository) {}

  execute(companyId: string, language: string, uiLanguage: string) {
    return this.flows.getLocalFlows(companyId, language, uiLanguage);
  }
}

export class SyncFlowsUseCase {
  constructor(private readonly flows: SnapshotFlowsRepository) {}

  execute(companyId: string, language: string, uiLanguage: string) {
    return this.flows.syncFlows(companyId, language, uiLanguage);
  }
}

export class ResetFlowMessageUseCase {
  constructor(private readonly flows: SnapshotFlowsRepository) {}

  execute(companyId: string, key: string, language: string) {
    return this.flows.resetFlowMessage(companyId, key, language);
  }
}

export class GetLocalTemplatesUseCase {
  constructor(private readonly templates: DeltaTemplatesRepository) {}

  execute(companyId: string) {
    return this.templates.getLocalTemplates(companyId);
  }
}

export class SyncTemplatesUseCase {
  constructor(private readonly templates: DeltaTemplatesRepository) {}

  execute(companyId: string) {
    return this.templates.syncTemplates(companyId);
  }
}

export class TemplatesSyncedAtUseCase {
  constructor(private readonly templates: DeltaTemplatesRepository) {}

  execute(companyId: string) {
    return this.templates.templatesSyncedAt(companyId);
  }
}

export class GetTemplateVariablesUseCase {
  constructor(private readonly templates: DeltaTemplatesRepository) {}

  execute(companyId: string, language: string) {
    return this.templates.getVariables(companyId, language);
  }
}

export class GetTemplateTriggersUseCase {
  constructor(private readonly templates: DeltaTemplatesRepository) {}

  execute(companyId: string, templateId: string) {
    return this.templates.getTriggers(companyId, templateId);
  }
}

export class DeleteTemplateTriggerUseCase {
  constructor(private readonly templates: DeltaTemplatesRepository) {}

  execute(companyId: string, triggerId: string) {
    return this.templates.deleteTrigger(companyId, triggerId);
  }
}

export class SendTemplateTestUseCase {
  constructor(private readonly templates: DeltaTemplatesRepository) {}

  execute(companyId: string, cellId: string, clientId: string) {
    return this.templates.sendTest(companyId, cellId, clientId);
  }
}
