import { drawNails } from '../pictures/nails';
import { drawProducts } from '../pictures/products';
import { drawRoom } from '../pictures/room';

import type { Trade } from './trade';

export const nails: Trade = {
  category: { id: 'unas', code: 'nails', name: 'Uñas', nameEn: 'Nails', nameFr: 'Ongles' },
  about: [
    'Uñas hechas a mano, una por una. Material esterilizado para cada clienta.',
    'Diseños a pulso y semipermanente que dura de verdad.',
    'Manicure, pedicure y charla. El café lo ponemos nosotras.',
    'Nail art con referencias, o a nuestra imaginación.',
  ],
  scenes: [drawNails, drawNails, drawNails, drawNails, drawNails, drawNails, drawProducts, drawRoom],
  works: [
    {
      id: 'semipermanente',
      name: 'Manicure semipermanente',
      price: 55,
      minutes: 60,
      description: 'Hasta tres semanas sin descascararse. Incluye el retiro anterior.',
      posts: [
        'Rojo cereza. No hay más preguntas. 🍒',
        'Francesita finísima para quien dice que no le gusta la francesita.',
        'Veintidós días después. La uña creció; el esmalte, intacto.',
        'Cinco uñas, cinco colores. La clienta no se decidía y nosotras tampoco. 🌈',
        'Nude que combina con todo, también con el computador de la oficina.',
        'Ojo de gato verde botella. En la foto no se ve ni la mitad. 😍',
      ],
    },
    {
      id: 'manicure',
      name: 'Manicure tradicional',
      price: 28,
      minutes: 45,
      description: 'Limado, cutícula, exfoliación y esmalte.',
      posts: [
        'Manicure de siempre: limado, cutícula y un rosa viejo que nunca falla.',
        'Uñas cortas y cuidadas. También son un diseño. 🤍',
        'Manos de pianista, dicen. Manos de quien lava platos con guantes, decimos.',
      ],
    },
    {
      id: 'pedicure',
      name: 'Pedicure spa',
      price: 48,
      minutes: 60,
      description: 'Con sales, exfoliación y masaje hasta la rodilla.',
      posts: [
        'Pies listos para Cartagena. ¿Los tuyos a dónde van? 🏖️',
        'Pedicure spa con sales y masaje hasta la rodilla. Se nos duermen todas.',
        'Después de la media maratón, esto. 🏃‍♀️',
      ],
    },
    {
      id: 'unas',
      name: 'Uñas esculpidas',
      price: 90,
      minutes: 120,
      description: 'En gel o acrílico, con diseño a mano.',
      posts: [
        'Almendra larga con flores pintadas a mano. Dos horas y diez pinceles. 🌸',
        'Trajo la foto de una servilleta bordada. Salió esto.',
        'Cromadas para el concierto del sábado. Que las vean desde la tarima. ✨',
        'Retoque de tres semanas: se rellena, se lima y vuelven a ser nuevas.',
        'Baby boomer en gel, para novia que también trabaja el lunes.',
      ],
    },
  ],
  news: [
    'No te arranques el semipermanente. Ya sabemos que lo estás pensando. Ven y te lo retiramos en diez minutos.',
    'Llegaron doce colores nuevos y no podemos elegir favorito. ¿Cuál va primero? 💅',
    'Todo el instrumental pasa por autoclave y se abre delante de ti.',
    'Los sábados de bodas y grados se llenan primero. Si ya tienes fecha, apártala.',
    'Se nos casa la manicurista. El sábado abrimos hasta mediodía y después, fiesta. 💍',
  ],
};
