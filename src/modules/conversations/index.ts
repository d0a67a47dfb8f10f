export { FLOW_MESSAGES_COLLECTION, MESSAGE_TEMPLATES_COLLECTION } from './conversations-collections';
export { createConversationsModule } from './create-conversations-module';
export { InvalidFlowMessageError, InvalidTemplateError } from './errors';
export {
  allFlowMessages,
  draftOfFlowMessage,
  editFlowTexts,
  findFlowMessage,
  flowContent,
  flowLanguageState,
  type FlowMessageDraft,
  MAX_BUTTONS,
} from './flows/flow-rules';
export type { FlowGroup, FlowMessage } from './flows/flow-schemas';
export type { FlowMessageSave } from './flows/save-flow-message-use-case';
export type { TemplateSave } from './templates/save-template-use-case';
export {
  baseCell,
  draftOfTemplate,
  EMPTY_TEMPLATE_DRAFT,
  groupTemplates,
  type MessageTemplate,
  TEMPLATE_NAME_MAX,
  type TemplateDraft,
  type TemplateLanguageState,
  templateLanguageState,
} from './templates/template-rules';
export {
  type TemplateCell,
  type TemplateTrigger,
  TRIGGER_EVENTS,
  type TriggerEvent,
} from './templates/template-schemas';
export { BODY_MAX, BUTTON_LABEL_MAX, FOOTER_MAX, HEADER_MAX } from './text-format/limits';
export { cleanPlainLine, filterPlainLine } from './text-format/plain-line';
export { type ComposedMessage, composeMessage, previewLines } from './text-format/preview';
export {
  insertToken,
  type TextEdit,
  type TextSelection,
  toggleBullet,
  toggleMarker,
} from './text-format/text-edits';
export { type TextSpan, toSpans } from './text-format/to-spans';
export { unknownTokens } from './text-format/tokens';
export type { MessageVariable } from './variable-schema';
