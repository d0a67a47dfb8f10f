import { drawEye } from '../pictures/eye';
import { drawMadeUp } from '../pictures/face';
import { drawProducts } from '../pictures/products';

import type { Trade } from './trade';

export const makeup: Trade = {
  category: { id: 'maquillaje', code: 'makeup', name: 'Maquillaje', nameEn: 'Make-up', nameFr: 'Maquillage' },
  about: [
    'Maquillaje para novias, grados y martes importantes.',
    'Piel que sigue pareciendo piel. Voy a tu casa o vienes al estudio.',
  ],
  scenes: [drawMadeUp, drawMadeUp, drawMadeUp, drawMadeUp, drawEye, drawProducts],
  works: [
    {
      id: 'maquillaje-social',
      name: 'Maquillaje social',
      price: 120,
      minutes: 60,
      description: 'De día o de noche, con pestañas si las quieres.',
      posts: [
        'Piel luminosa, labio vino y a bailar. 💃',
        'Ahumado café para ojos claros. El negro, otro día.',
        'Maquillaje de grado: que la mamá llore, el rímel no.',
        'Nos dijo «casi no me maquillo». Perfecto, esto es casi.',
      ],
    },
    {
      id: 'novia',
      name: 'Maquillaje de novia',
      price: 450,
      minutes: 120,
      description: 'Con prueba anterior y retoque para la fiesta.',
      posts: [
        'Catalina, 6 de la mañana, cero nervios. Bueno, pocos. 👰',
        'Prueba de novia: probamos dos labios y ganó el primero.',
        'Boda al aire libre a 32 grados. Así estaba a medianoche.',
      ],
    },
    {
      id: 'automaquillaje',
      name: 'Clase de automaquillaje',
      price: 180,
      minutes: 120,
      description: 'Trae tu cosmetiquera: trabajamos con lo que tienes.',
      posts: [
        'Clase de automaquillaje: traes tu cosmetiquera y botamos lo vencido juntas. 🗑️',
        'Aprendió a delinearse en una tarde. El otro ojo también quedó igual.',
      ],
    },
  ],
  news: [
    'Las brochas se lavan cada semana. Sí, la tuya también. 🧼',
    'Mi maleta para una boda: tres bases, dos ventiladores y pañuelos para todas.',
    'Quedan dos sábados libres este mes.',
  ],
};
