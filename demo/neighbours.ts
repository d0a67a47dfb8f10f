import { searchable } from '../src/core/searchable';

import { chanceOf, pick } from './chance';
import { operations } from './operations';
import type { Company } from './records';
import { surSchedule } from './salon-schedules';
import { modules, offers, service } from './salons';
import { TRADES } from './trades';

type Row = [
  name: string,
  trade: keyof typeof TRADES,
  address: string,
  latitude: number,
  longitude: number,
  details?: Partial<Company>,
];

const NOBODY_YET = { otherFollowers: 0 };
const PRIVATE = { isPrivate: true };

const ROWS: Row[] = [
  // Bogotá, from the centre outwards.
  ['Salón Candela', 'hair', 'Calle 45 # 16-08, Palermo, Bogotá', 4.6315, -74.0718],
  ['Uñas de Camila', 'nails', 'Carrera 17 # 39-44, Teusaquillo, Bogotá', 4.6262, -74.0739],
  ['El Peluquero de Abril', 'barber', 'Calle 19 # 4-71, Las Aguas, Bogotá', 4.6037, -74.0689],
  ['Trazo Fino', 'tattoo', 'Carrera 5 # 26-30, La Macarena, Bogotá', 4.6142, -74.0648],
  ['Rizos del Parkway', 'hair', 'Carrera 24 # 41-19, La Soledad, Bogotá', 4.6297, -74.0781],
  ['Cejas Mariana', 'brows', 'Calle 53 # 13-27, Chapinero, Bogotá', 4.6402, -74.0652],
  ['Nails by Sofi', 'nails', 'Calle 60 # 9-83, Chapinero, Bogotá', 4.6473, -74.0624, NOBODY_YET],
  ['Casa Ámbar', 'spa', 'Carrera 4 # 66-15, Rosales, Bogotá', 4.6521, -74.0543, PRIVATE],
  ['Perros con Estilo', 'pets', 'Calle 63 # 22-40, Siete de Agosto, Bogotá', 4.6549, -74.0721],
  ['Navaja y Café', 'barber', 'Calle 70A # 8-22, Quinta Camacho, Bogotá', 4.6554, -74.0589],
  ['Respira Estudio', 'wellness', 'Carrera 11 # 78-34, El Nogal, Bogotá', 4.6637, -74.0531],
  ['Paula Rincón Maquillaje', 'makeup', 'Calle 85 # 12-60, Bogotá', 4.6686, -74.0527],
  ['Tinta Sola', 'tattoo', 'Calle 82 # 14A-17, Bogotá', 4.6677, -74.0561, PRIVATE],
  ['Lavanda Spa', 'spa', 'Carrera 15 # 93-12, Chicó, Bogotá', 4.6771, -74.0489],
  ['Peluquería Doña Rosa', 'hair', 'Calle 8 Sur # 31-20, Santa Isabel, Bogotá', 4.5986, -74.1013],
  ['La Esquina del Barbero', 'barber', 'Carrera 78B # 38-15 Sur, Kennedy, Bogotá', 4.6246, -74.1545],
  ['Manos Lindas', 'nails', 'Calle 26 Sur # 50-31, Bogotá', 4.6008, -74.1289],
  ['Pestañas y Punto', 'brows', 'Avenida 68 # 75-40, Metrópolis, Bogotá', 4.6823, -74.0822],
  ['Salón Violeta', 'hair', 'Calle 116 # 15-09, Santa Bárbara, Bogotá', 4.6953, -74.0436],
  ['Guau Guau', 'pets', 'Carrera 19 # 122-49, Bogotá', 4.7019, -74.0488],
  ['Pilates Usaquén', 'wellness', 'Calle 119 # 6-24, Usaquén, Bogotá', 4.6949, -74.0309],
  ['Gel y Gloss', 'nails', 'Carrera 92 # 145-11, Suba, Bogotá', 4.7431, -74.0856],
  ['Barbería Los Primos', 'barber', 'Calle 13 # 4-50, Soacha', 4.5794, -74.2168],
  ['Sabana Spa', 'spa', 'Avenida Pradilla # 5-31, Chía', 4.8617, -74.0524],
  ['Rubias de Chía', 'hair', 'Carrera 10 # 11-20, Chía', 4.8589, -74.0601],
  ['Colitas Felices', 'pets', 'Calle 3 # 5-18, Cajicá', 4.9186, -74.0277],
  ['Uñas de Sal', 'nails', 'Carrera 8 # 4-66, Zipaquirá', 5.0247, -74.0013],
  // Medellín.
  ['Provenza Color', 'hair', 'Carrera 35 # 8A-12, Provenza, Medellín', 6.2087, -75.5669],
  ['Parce Barber', 'barber', 'Calle 10 # 40-22, El Poblado, Medellín', 6.2092, -75.5711],
  ['Laureles Nails', 'nails', 'Circular 73 # 39-14, Laureles, Medellín', 6.2451, -75.5954],
  ['Flor de Tinta', 'tattoo', 'Carrera 70 # 44-08, Medellín', 6.2489, -75.5893],
  ['Luna Yoga', 'wellness', 'Calle 37 Sur # 33-10, Envigado', 6.1719, -75.5852],
  // Cali and the coast.
  ['Salón Pacífico', 'hair', 'Avenida 9N # 15-40, Granada, Cali', 3.4617, -76.5343],
  ['Mirada Caleña', 'brows', 'Carrera 66 # 10-21, Cali', 3.4003, -76.5398],
  ['Barbería El Faro', 'barber', 'Calle de la Media Luna # 10-31, Getsemaní, Cartagena', 10.4217, -75.5446],
  ['Novias del Caribe', 'makeup', 'Calle del Arsenal # 8B-12, Cartagena', 10.4209, -75.5478],
  ['Coco y Sal Spa', 'spa', 'Carrera 1 # 22-58, El Rodadero, Santa Marta', 11.2043, -74.2276],
  ['Brisa Nails', 'nails', 'Carrera 53 # 79-20, Barranquilla', 11.0041, -74.8087],
  // Madrid.
  ['Rulos de Malasaña', 'hair', 'Calle del Pez 21, Madrid', 40.4236, -3.7051, { currency: 'EUR' }],
  ['Uñas Chamberí', 'nails', 'Calle de Fuencarral 121, Madrid', 40.4312, -3.7024, { currency: 'EUR' }],
  ['Ceja Fina', 'brows', 'Calle de Embajadores 40, Madrid', 40.4078, -3.7032, { currency: 'EUR' }],
];

const WOMEN = ['Paola', 'Luisa', 'Yesenia', 'Natalia', 'Viviana', 'Sara', 'Carolina', 'Daniela', 'Mónica'];
const MEN = ['Diego', 'Mateo', 'Andrés', 'Jhon', 'Kevin', 'Julián', 'Nicolás'];

export function createNeighbours(): Company[] {
  const schedule = surSchedule();
  return ROWS.map(([name, trade, address, latitude, longitude, details = {}], index) => {
    const { category, about, works } = TRADES[trade];
    const id = toSlug(name);
    const chance = chanceOf(id);
    const artists = trade === 'barber' ? MEN : WOMEN;
    const isInEurope = details.currency === 'EUR';
    const level = 0.8 + Math.floor(chance() * 5) / 10;
    const services = works.map((work) => {
      const thousands = Math.round(work.price * level);
      return service(work.id, category.id, work.name, thousands * (isInEurope ? 0.5 : 1000), work.minutes, {
        description: work.description,
        translations: {},
        photoBlobId: '1',
      });
    });
    return {
      id,
      name,
      slug: id,
      photoBlobId: index % 6 === 4 ? null : '1',
      timeZone: isInEurope ? 'Europe/Madrid' : 'America/Bogota',
      hasFullService: index % 3 > 0,
      modules: modules(),
      staff: [],
      currency: 'COP',
      requiresCashRegister: false,
      timeFormat: '12h',
      showPrices: index % 7 !== 3,
      whatsApp: index % 4 === 3 ? null : `${isInEurope ? '34600' : '573015'}${550_200 + index}`,
      ...schedule,
      ...operations(),
      categories: [
        {
          id: category.id,
          name: category.name,
          translations: { en: category.nameEn, fr: category.nameFr },
          sortOrder: 1,
        },
      ],
      services,
      employees: Array.from({ length: 1 + Math.floor(chance() * 4) }, (_, place) => ({
        id: `${id}-${place + 1}`,
        name: artists[(index + place) % artists.length]!,
        color: null,
        photoBlobId: chance() < 0.7 ? '1' : null,
        isActive: true,
        commissionPercent: 50,
        services: offers(
          services,
          works.map((work) => work.id),
        ),
      })),
      promotions: [],
      squads: [],
      roles: [],
      packageTemplates: [],
      description: pick(about, chance),
      address,
      position: { latitude, longitude },
      whatsAppMessages: {},
      isPrivate: false,
      showAddressInProfile: true,
      addressInPostsDefault: false,
      otherFollowers: 12 + Math.floor(chance() ** 4 * 9000),
      ...details,
    };
  });
}

export function toSlug(name: string): string {
  return searchable(name).replace(/[^a-z0-9]+/g, '-');
}
