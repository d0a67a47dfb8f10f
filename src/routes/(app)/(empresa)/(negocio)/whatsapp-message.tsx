export { WhatsAppMessageScreen as default } from '#/features/business-catalog/whatsapp/whatsapp-message-screen';
