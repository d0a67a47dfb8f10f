/** As the server's change notices name them. */
export const FLOW_MESSAGES_COLLECTION = 'flowMessages';
export const MESSAGE_TEMPLATES_COLLECTION = 'messageTemplates';
