import { drawRoom } from '../pictures/room';
import { drawTattoo } from '../pictures/tattoo';

import type { Trade } from './trade';

export const tattoo: Trade = {
  category: { id: 'tatuajes', code: 'tattoo', name: 'Tatuajes', nameEn: 'Tattoos', nameFr: 'Tatouages' },
  about: [
    'Línea fina y botánica. Cada diseño se dibuja una sola vez.',
    'Estudio privado, solo con cita. Agujas nuevas y manos tranquilas.',
  ],
  scenes: [drawTattoo, drawTattoo, drawTattoo, drawTattoo, drawTattoo, drawTattoo, drawRoom],
  works: [
    {
      id: 'linea-fina',
      name: 'Línea fina',
      price: 220,
      minutes: 90,
      description: 'Piezas pequeñas de hasta ocho centímetros.',
      posts: [
        'Rama de eucalipto en el antebrazo. Una aguja, una hora y media. 🌿',
        'La letra de su abuela, de una receta de arequipe.',
        'Tres golondrinas, una por cada hermana.',
        'Primer tatuaje a los 61. Dice que ya quiere el segundo. 🖤',
        'Orquídea en línea fina, recién hecha. En dos semanas se ve aún más suave.',
      ],
    },
    {
      id: 'ilustracion',
      name: 'Ilustración a medida',
      price: 600,
      minutes: 240,
      description: 'Boceto, ajustes y sesión. La primera charla es gratis.',
      posts: [
        'Del boceto a la piel: cuatro horas y media con pausa para almorzar.',
        'Media manga botánica, segunda sesión de tres.',
        'Pidió montañas. Le dibujamos las que ve desde su ventana. ⛰️',
      ],
    },
  ],
  news: [
    'Tengo dos diseños libres para este mes. No se repiten.',
    'Cuidados: agua, jabón neutro, crema y nada de piscina en tres semanas.',
    'No tatúo manos ni cuello a quien viene por su primero. Hablemos antes. ☕',
    'La agenda del próximo mes abre el lunes a las 8.',
  ],
};
