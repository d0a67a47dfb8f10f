export { TemplatesScreen as default } from '#/features/conversations/lists/templates-screen';
