import { Linking } from 'react-native';

import { t } from '#/core/texts/t';

import { onlyDigits } from './phone';

/** The click-to-chat service. */
const WHATSAPP_HOST = 'wa.me';

export function whatsAppUrl(phone: string, text?: string): string {
  const query = text ? `?text=${encodeURIComponent(text)}` : '';
  return `https://${WHATSAPP_HOST}/${onlyDigits(phone)}${query}`;
}

export async function openWhatsApp(phone: string, text?: string): Promise<void> {
  try {
    await Linking.openURL(whatsAppUrl(phone, text));
  } catch {
    // The device has nothing that opens the address, and a message wouldn't change that.
  }
}

/** The first message to a company, when it is about nothing in particular. */
export function companyGreeting(company: string): string {
  return t('quorvane.contact.greeting', { company });
}

/** Fills a company's own template: «Quiero {servicio} con {artista}.» */
export function fillWhatsAppTemplate(
  template: string,
  { service, artist }: { service: string; artist?: string | null },
): string {
  return (artist ? template : withoutArtist(template))
    .replace(/\{(?:(servicio|service)|artista|artist)\}/gi, (_, isService) =>
      isService ? service : (artist ?? ''),
    )
    .replace(/\s{2,}/g, ' ')
    .trim();
}

/** The first message to a company about one of its services. */
export function serviceWhatsAppMessage({
  template,
  company,
  service,
  artist,
}: {
  template?: string | null;
  company: string;
  service: string;
  artist?: string | null;
}): string {
  if (template?.trim()) return fillWhatsAppTemplate(template, { service, artist });
  if (artist) return t('quorvane.post.whatsapp-default', { company, service, artist });
  return t('quorvane.company.services.ask', { company, service });
}

/** Takes the «con» before the placeholder away too. */
function withoutArtist(template: string): string {
  return template.replace(/(?:\s*\b(?:con|with|avec))?\s*\{(?:artista|artist)\}/gi, '');
}
