export { TemplateScreen as default } from '#/features/conversations/template/template-screen';
