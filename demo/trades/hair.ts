import { drawHair } from '../pictures/hair';
import { drawProducts } from '../pictures/products';
import { drawRoom } from '../pictures/room';

import type { Trade } from './trade';

export const hair: Trade = {
  category: { id: 'cabello', code: 'hair', name: 'Cabello', nameEn: 'Hair', nameFr: 'Cheveux' },
  about: [
    'Color y corte sin afán. Primero hablamos, después tomamos las tijeras.',
    'Especialistas en rizos: corte en seco, hidratación y definición.',
    'Peluquería de barrio desde 2009. Aquí te atendemos por tu nombre.',
    'Balayage, mechas y correcciones de color. Trabajamos con cita.',
  ],
  scenes: [drawHair, drawHair, drawHair, drawHair, drawHair, drawProducts, drawRoom],
  works: [
    {
      id: 'corte',
      name: 'Corte',
      price: 45,
      minutes: 45,
      description: 'Asesoría, lavado, corte y secado.',
      posts: [
        'Corte en capas largas: todo el movimiento y ni un dedo menos de largo del que querías. ✂️',
        'De la cintura a los hombros. Donó la trenza y salió estrenando cuello. 💛',
        'Flequillo cortina para quien lleva años pensándolo. Crece bonito y no compromete a nada.',
        'El bob recto a la mandíbula se peina en cinco minutos. Palabra de quien madruga.',
        'Corte en seco para rizos: así vemos dónde cae cada uno.',
      ],
    },
    {
      id: 'color',
      name: 'Color',
      price: 185,
      minutes: 120,
      description: 'Tinte completo, de raíz a puntas.',
      posts: [
        'Cobre suave para piel clara. Nos pidió «que parezca mío» y eso hicimos.',
        'Chocolate con brillo de espejo, sin amoníaco.',
        'Tres tonos más oscura y parece que durmió ocho horas. ☕',
        'Corrección de color: llegó naranja, se fue beige. Cinco horas, dos cafés y mucha paciencia.',
      ],
    },
    {
      id: 'raiz',
      name: 'Retoque de raíz',
      price: 120,
      minutes: 90,
      description: 'Cubre el crecimiento con tu tono de siempre.',
      posts: [
        'Retoque de raíz cada seis semanas y nadie sabrá que fuiste castaña.',
        'Canas: 0. Raíz: 0. Ganas de irse de fin de semana: todas. 🧳',
      ],
    },
    {
      id: 'balayage',
      name: 'Balayage',
      price: 380,
      minutes: 210,
      description: 'Luces pintadas a mano, matizador y cepillado.',
      posts: [
        'Balayage miel sobre base castaña. Se retoca cada cinco meses, no cada cinco semanas. 🍯',
        'Luces pintadas a mano, más claras alrededor del rostro.',
        'Antes: mechas de hace dos años. Después: un degradado que parece de vacaciones. 🌊',
        'Rubio frío sin maltratar. Fuimos en dos citas, y se nota.',
      ],
    },
    {
      id: 'cepillado',
      name: 'Cepillado',
      price: 38,
      minutes: 45,
      description: 'Lavado y cepillado liso o con ondas.',
      posts: [
        'Ondas suaves para la cena de esta noche. Duran hasta el brindis y un poco más. 🥂',
        'Cepillado con volumen en la raíz. Sin plancha, solo cepillo redondo y técnica.',
        'Viernes de cepillado: entraron cinco amigas y salieron cinco divas.',
      ],
    },
    {
      id: 'hidratacion',
      name: 'Hidratación profunda',
      price: 95,
      minutes: 75,
      description: 'Mascarilla con vapor para cabello reseco.',
      posts: [
        'Lo que hace una hidratación con vapor en cabello decolorado. La foto no tiene filtro.',
        'Si tu cabello se siente como paja, no lo cortes todavía. Ven primero a esto.',
        'Plan de tres hidrataciones: primera semana, tercera y sexta. Aquí vamos por la segunda. 💧',
      ],
    },
    {
      id: 'peinado',
      name: 'Peinado para evento',
      price: 110,
      minutes: 90,
      description: 'Recogido o semirrecogido, con prueba si la pides.',
      posts: [
        'Recogido bajo con trenza para Juliana, que hoy se gradúa. 🎓',
        'Semirrecogido con flores naturales. Aguantó ceremonia, fotos y carranga.',
        'Moño pulido, aretes grandes y nada más.',
      ],
    },
  ],
  news: [
    'Nuestro consejo de la semana: el champú va en la raíz y el acondicionador de medios a puntas. Al revés, el cabello se engrasa arriba y se reseca abajo.',
    'Estrenamos lavacabezas. Hay quien ya pidió cita solo para quedarse dormida. 😴',
    'Buscamos modelos para un curso de color. Es gratis, dura la tarde entera y hay empanadas.',
    'Gracias por los primeros mil seguidores. El espejo grande lo pagaron ustedes. 🪞',
    'El lunes festivo sí abrimos, de 9 a 2.',
  ],
};
