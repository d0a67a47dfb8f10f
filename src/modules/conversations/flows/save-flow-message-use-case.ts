import { type FlowMessageDraft, flowContent } from './flow-rules';
import type { FlowMessage } from './flow-schemas';
import type { SnapshotFlowsRepository } from './snapshot-flows-repository';

export interface FlowMessageSave {
  companyId: string;
  key: string;
  language: string;
  kind: FlowMessage['kind'];
  draft: FlowMessageDraft;
  allowedTokens: ReadonlySet<string> | null;
}

/** Gives a company its own text for a message of the platform's assistant. */
export class SaveFlowMessageUseCase {
  constructor(private readonly flows: SnapshotFlowsRepository) {}

  async execute({ companyId, key, language, kind, draft, allowedTokens }: FlowMessageSave): Promise<void> {
    const content = flowContent(kind, draft, allowedTokens);
    await this.flows.saveFlowMessage(companyId, key, language, content);
  }
}
