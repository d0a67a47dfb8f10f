import { drawBarbered } from '../pictures/face';
import { drawProducts } from '../pictures/products';
import { drawRoom } from '../pictures/room';

import type { Trade } from './trade';

export const barber: Trade = {
  category: { id: 'barberia', code: 'barber', name: 'Barbería', nameEn: 'Barbershop', nameFr: 'Barbier' },
  about: [
    'Navaja, toalla caliente y buena música.',
    'Barbería de siempre con cortes de ahora. Con cita no esperas.',
    'Cortes para señores, muchachos y niños que no se quedan quietos.',
  ],
  scenes: [drawBarbered, drawBarbered, drawBarbered, drawBarbered, drawBarbered, drawProducts, drawRoom],
  works: [
    {
      id: 'degradado',
      name: 'Corte degradado',
      price: 32,
      minutes: 45,
      description: 'A máquina y tijera, con lavado.',
      posts: [
        'Degradado bajo y textura arriba. Limpio sin parecer recién salido del cuartel. 💈',
        'Taper con línea a navaja. El detalle está en la sien.',
        'Primer corte de Samuel, cuatro años. No lloró él, lloró el papá. 🥹',
        'Mid fade con rizos naturales. No peleamos con el rizo, lo dejamos trabajar.',
        'Antes de la entrevista, un corte. La semana pasada, un contrato. Felicitaciones, Andrés. 🤝',
        'Todo a tijera. Tarda más y crece mejor.',
      ],
    },
    {
      id: 'barba',
      name: 'Barba',
      price: 25,
      minutes: 30,
      description: 'Perfilado con navaja, toalla caliente y aceite.',
      posts: [
        'Barba perfilada con toalla caliente. Treinta minutos sin mirar el celular. 🧖‍♂️',
        'Tres meses dejándola crecer y una hora dándole forma.',
        'La línea del cuello va dos dedos por encima de la nuez. De nada. 😉',
        'Afeitado clásico a navaja. El abuelo tenía razón.',
        'Tinte de barba que no parece tinte: cubrimos la mitad de las canas y dejamos el resto.',
      ],
    },
    {
      id: 'completo',
      name: 'Corte y barba',
      price: 50,
      minutes: 60,
      description: 'Los dos de una vez, sin prisa.',
      posts: [
        'Corte y barba en una hora. Entró con gorra y salió sin ella.',
        'El combo del viernes: corte, barba y un café. ☕',
        'Padre e hijo, mismo corte, treinta años de diferencia.',
        'El novio y los tres padrinos, listos a las diez de la mañana. 🤵',
      ],
    },
  ],
  news: [
    'Hoy juega la Selección: cerramos a las 4 y volvemos mañana con voz o sin ella. ⚽',
    'Llegó la cera mate. Fija y no brilla.',
    'Los martes, niños a mitad de precio. La paciencia va incluida.',
    'Si vas a llegar tarde, avisa. Si vas a llegar temprano, hay fútbol en la tele.',
    'Nuevo en el equipo: diez años de navaja y ni una curita. Dale la bienvenida. 👏',
  ],
};
