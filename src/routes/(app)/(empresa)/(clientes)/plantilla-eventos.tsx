export { TemplateEventsScreen as default } from '#/features/staff/conversations/template-events/template-events-screen';
