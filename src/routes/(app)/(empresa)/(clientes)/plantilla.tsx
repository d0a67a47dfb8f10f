export { TemplateScreen as default } from '#/features/staff/conversations/template/template-screen';
