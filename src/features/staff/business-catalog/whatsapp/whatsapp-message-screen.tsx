import { useActingCompanySession } from '#/modules/accounts';

import { WhatsAppMessageSection } from './whatsapp-message-section';

export function WhatsAppMessageScreen() {
  const session = useActingCompanySession();
  return session && <WhatsAppMessageSection companyId={session.companyId} />;
}
