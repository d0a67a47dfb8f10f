import { drawExercise } from '../pictures/exercise';

import type { Trade } from './trade';

export const wellness: Trade = {
  category: {
    id: 'movimiento',
    code: 'wellness',
    name: 'Yoga y pilates',
    nameEn: 'Yoga and Pilates',
    nameFr: 'Yoga et pilates',
  },
  about: [
    'Grupos de seis. Sabemos cómo te llamas y qué rodilla te duele.',
    'Yoga para gente rígida. La flexibilidad no es un requisito, es el plan.',
  ],
  scenes: [drawExercise],
  works: [
    {
      id: 'yoga',
      name: 'Clase de yoga',
      price: 35,
      minutes: 60,
      description: 'Todos los niveles. Hay tapetes aquí.',
      posts: [
        'Seis de la mañana, siete personas, un gallo. 🧘',
        'Hoy, equilibrio. Nos caímos todos, también la profe.',
        'Respira. Ya está, esa fue la mitad de la clase.',
        'Clase al atardecer en la terraza, si el cielo lo permite. 🌇',
      ],
    },
    {
      id: 'pilates',
      name: 'Pilates en reformer',
      price: 60,
      minutes: 50,
      description: 'Cuatro personas por clase, con instructora.',
      posts: [
        'Cincuenta minutos de reformer y mañana me cuentas de los abdominales.',
        'Llegó por una hernia y se quedó por gusto. Ya van dos años. 💪',
        'Pilates para embarazadas los jueves. Se aceptan antojos.',
      ],
    },
  ],
  news: [
    'La primera clase es de prueba y no cuesta nada. Trae medias y ganas.',
    'Cambiamos el horario de los miércoles: ahora a las 6:30 p. m.',
    'Se quedó una chaqueta verde. La cuidamos hasta el viernes. 🧥',
  ],
};
