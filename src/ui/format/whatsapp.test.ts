import { Linking } from 'react-native';

import { fillWhatsAppTemplate, openWhatsApp, serviceWhatsAppMessage, whatsAppUrl } from './whatsapp';

test('the address holds the digits and the encoded text', () => {
  expect(whatsAppUrl('+57 300-111-2233')).toMatch(/^https:\/\/[^/]+\/573001112233$/);
  expect(whatsAppUrl('57300', '¿Qué tal? & más')).toMatch(
    /\/57300\?text=%C2%BFQu%C3%A9%20tal%3F%20%26%20m%C3%A1s$/,
  );
});

test('a device without WhatsApp is no error', async () => {
  jest.spyOn(Linking, 'openURL').mockRejectedValue(new Error('No application'));
  await expect(openWhatsApp('57300')).resolves.toBeUndefined();
});

test.each([
  ['Quiero {servicio} con {artista}.', 'Quiero Corte con Ana.', 'Quiero Corte.'],
  ['{Servicio} con {ARTISTA}', 'Corte con Ana', 'Corte'],
  ['I want {service}\n\n with  {artist}, please', 'I want Corte with Ana, please', 'I want Corte, please'],
  ['Balcon {artist}', 'Balcon Ana', 'Balcon'],
])('the template "%s"', (template, withArtist, withoutArtist) => {
  expect(fillWhatsAppTemplate(template, { service: 'Corte', artist: 'Ana' })).toBe(withArtist);
  expect(fillWhatsAppTemplate(template, { service: 'Corte' })).toBe(withoutArtist);
});

test('names are inserted as they are', () => {
  const names = { service: "$& {artista} $'", artist: '$1' };
  expect(fillWhatsAppTemplate('{servicio}, {artista}', names)).toBe("$& {artista} $', $1");
});

test('without a template the message comes from the catalogue', () => {
  const message = { template: '  ', company: 'Lumen', service: 'Corte' };
  expect(serviceWhatsAppMessage(message)).toBe('Hola Lumen, me interesa Corte. ¿Me das más información?');
  expect(serviceWhatsAppMessage({ ...message, artist: 'Ana' })).toBe(
    'Hola Lumen, vi la publicación de Ana y quiero agendar Corte.',
  );
  expect(serviceWhatsAppMessage({ ...message, template: '{servicio}!' })).toBe('Corte!');
});
