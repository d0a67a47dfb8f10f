export { FlowsScreen as default } from '#/features/conversations/lists/flows-screen';
