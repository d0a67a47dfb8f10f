export { FlowMessageScreen as default } from '#/features/staff/conversations/flow-message/flow-message-screen';
