export { FlowsScreen as default } from '#/features/staff/conversations/lists/flows-screen';
