import type { Showcase } from './records';

export function norteShowcase(): Showcase {
  return {
    description:
      'Color, corte y manos en el corazón de Chapinero. Somos cuatro, nos reímos mucho y la cafetera nunca se apaga.',
    address: 'Calle 57 # 9-21, Chapinero, Bogotá',
    position: { latitude: 4.6438, longitude: -74.0641 },
    whatsAppMessages: {
      es: 'Hola, Estudio Norte. ¿Tienen cupo para {servicio} con {artista}?',
      en: 'Hello, Estudio Norte. Do you have time for {service} with {artist}?',
    },
    isPrivate: false,
    showAddressInProfile: true,
    addressInPostsDefault: false,
    otherFollowers: 1284,
  };
}

export function surShowcase(): Showcase {
  return {
    description: 'Navaja, toalla caliente y buena charla. Con cita no esperas.',
    address: 'Calle del Olivar 18, Madrid',
    position: { latitude: 40.4103, longitude: -3.7005 },
    whatsAppMessages: {},
    isPrivate: false,
    showAddressInProfile: true,
    addressInPostsDefault: false,
    otherFollowers: 342,
  };
}

export function lilaShowcase(): Showcase {
  return {
    description: 'Uñas esculpidas y pintadas a mano, una clienta a la vez.',
    address: null,
    position: { latitude: 4.8612, longitude: -74.0337 },
    whatsAppMessages: {},
    isPrivate: false,
    showAddressInProfile: true,
    addressInPostsDefault: false,
    otherFollowers: 97,
  };
}
