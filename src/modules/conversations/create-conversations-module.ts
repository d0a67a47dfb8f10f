import type { Infrastructure } from '#/core/infrastructure';

import { SaveFlowMessageUseCase } from './flows/save-flow-message-use-case';
import { SnapshotFlowsRepository } from './flows/snapshot-flows-repository';
import { AddTemplateTriggersUseCase } from './templates/add-template-triggers-use-case';
import { DeleteTemplateCellUseCase } from './templates/delete-template-cell-use-case';
import { DeleteTemplateUseCase } from './templates/delete-template-use-case';
import { DeltaTemplatesRepository } from './templates/delta-templates-repository';
import { SaveTemplateUseCase } from './templates/save-template-use-case';
import { UploadTemplateImageUseCase } from './templates/upload-template-image-use-case';
import {
  DeleteTemplateTriggerUseCase,
  GetLocalFlowsUseCase,
  GetLocalTemplatesUseCase,
  GetTemplateTriggersUseCase,
  GetTemplateVariablesUseCase,
  ResetFlowMessageUseCase,
  SendTemplateTestUseCase,
  SyncFlowsUseCase,
  SyncTemplatesUseCase,
  TemplatesSyncedAtUseCase,
} from './use-cases';

export function createConversationsModule({
  staffHttpClient,
  rowStore,
}: Pick<Infrastructure, 'staffHttpClient' | 'rowStore'>) {
  const flows = new SnapshotFlowsRepository(staffHttpClient, rowStore);
  const templates = new DeltaTemplatesRepository(staffHttpClient, rowStore);
  const deleteTemplateCellUseCase = new DeleteTemplateCellUseCase(templates);
  return {
    getLocalFlowsUseCase: new GetLocalFlowsUseCase(flows),
    syncFlowsUseCase: new SyncFlowsUseCase(flows),
    saveFlowMessageUseCase: new SaveFlowMessageUseCase(flows),
    resetFlowMessageUseCase: new ResetFlowMessageUseCase(flows),
    getLocalTemplatesUseCase: new GetLocalTemplatesUseCase(templates),
    syncTemplatesUseCase: new SyncTemplatesUseCase(templates),
    templatesSyncedAtUseCase: new TemplatesSyncedAtUseCase(templates),
    saveTemplateUseCase: new SaveTemplateUseCase(templates),
    deleteTemplateCellUseCase,
    deleteTemplateUseCase: new DeleteTemplateUseCase(templates, deleteTemplateCellUseCase),
    uploadTemplateImageUseCase: new UploadTemplateImageUseCase(templates),
    getTemplateVariablesUseCase: new GetTemplateVariablesUseCase(templates),
    getTemplateTriggersUseCase: new GetTemplateTriggersUseCase(templates),
    addTemplateTriggersUseCase: new AddTemplateTriggersUseCase(templates),
    deleteTemplateTriggerUseCase: new DeleteTemplateTriggerUseCase(templates),
    sendTemplateTestUseCase: new SendTemplateTestUseCase(templates),
  };
}
