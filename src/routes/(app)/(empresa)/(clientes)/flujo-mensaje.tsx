export { FlowMessageScreen as default } from '#/features/conversations/flow-message/flow-message-screen';
