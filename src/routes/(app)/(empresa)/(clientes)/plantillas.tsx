export { TemplatesScreen as default } from '#/features/staff/conversations/lists/templates-screen';
