export { TemplateEventsScreen as default } from '#/features/conversations/template-events/template-events-screen';
