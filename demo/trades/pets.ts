import { drawDog } from '../pictures/dog';

import type { Trade } from './trade';

export const pets: Trade = {
  category: { id: 'mascotas', code: 'pets', name: 'Mascotas', nameEn: 'Pets', nameFr: 'Animaux' },
  about: [
    'Peluquería canina sin jaulas y sin afán.',
    'Baño, corte y muchas fotos. Los gatos, con cita y con calma.',
  ],
  scenes: [drawDog],
  works: [
    {
      id: 'bano',
      name: 'Baño y secado',
      price: 50,
      minutes: 60,
      description: 'Con champú según su piel, oídos y uñas.',
      posts: [
        'Toby antes del baño era gris. Resultó que es blanco. 🐶',
        'Lola odia el secador, así que la secamos con toalla. Tardamos el doble y todos felices.',
        'Tres hermanos, un baño, cuatro toallas. 🛁',
        'Rocco después del parque. Y Rocco después de nosotros.',
      ],
    },
    {
      id: 'corte-canino',
      name: 'Corte de raza',
      price: 75,
      minutes: 90,
      description: 'A tijera, según la raza o según tu gusto.',
      posts: [
        'Corte de osito para Canela, que ahora ve por dónde camina. 🧸',
        'Schnauzer con barba de señor importante.',
        'Once años y sigue siendo el más guapo de la cuadra.',
        'Pidieron «no tan corto». Quedó no tan corto. ✂️',
      ],
    },
  ],
  news: [
    'Con truenos no bañamos: se asustan. Te movemos la cita sin problema. ⛈️',
    'Encontramos este collar azul. ¿De quién es?',
    'Fuimos a la jornada de adopción: nueve se fueron a casa. 🏡',
  ],
};
