export { WhatsAppMessageScreen as default } from '#/features/staff/business-catalog/whatsapp/whatsapp-message-screen';
