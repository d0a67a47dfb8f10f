import { drawProducts } from '../pictures/products';
import { drawSpa } from '../pictures/spa';

import type { Trade } from './trade';

export const spa: Trade = {
  category: {
    id: 'spa',
    code: 'spa',
    name: 'Spa y masajes',
    nameEn: 'Spa and massage',
    nameFr: 'Spa et massages',
  },
  about: [
    'Una hora en silencio en medio de la ciudad.',
    'Masajes, faciales y drenajes con terapeutas certificadas.',
    'Aceites hechos aquí, luz baja y el celular en la entrada.',
  ],
  scenes: [drawSpa, drawSpa, drawSpa, drawProducts],
  works: [
    {
      id: 'relajante',
      name: 'Masaje relajante',
      price: 120,
      minutes: 60,
      description: 'Cuerpo entero, con aceite tibio de lavanda.',
      posts: [
        'Una hora de masaje y una infusión después. El correo puede esperar. 🌿',
        'El 80 % de los hombros que llegan aquí trabajan frente a una pantalla.',
        'Masaje en pareja: se quedan dormidos por turnos.',
        'Entró diciendo «no me relajo fácil». A los doce minutos, roncaba.',
      ],
    },
    {
      id: 'piedras',
      name: 'Piedras calientes',
      price: 150,
      minutes: 75,
      description: 'Piedras volcánicas sobre los puntos de tensión.',
      posts: [
        'Piedras volcánicas a 50 grados y lluvia en la ventana. Bogotá tiene sus ventajas. 🌧️',
        'El calor afloja lo que las manos después terminan.',
      ],
    },
    {
      id: 'facial',
      name: 'Limpieza facial',
      price: 110,
      minutes: 60,
      description: 'Extracción, mascarilla y protector solar.',
      posts: [
        'Limpieza profunda, sin dejarte la cara roja para la reunión de las tres.',
        'Protector solar también cuando está nublado. Sobre todo cuando está nublado. ☁️',
        'Piel después de tres sesiones, sin filtro ni base.',
      ],
    },
    {
      id: 'drenaje',
      name: 'Drenaje linfático',
      price: 100,
      minutes: 60,
      description: 'Suave y manual. Ideal después de viajes largos.',
      posts: [
        'Piernas livianas después de doce horas de avión. ✈️',
        'El drenaje no duele. Si duele, no es drenaje.',
      ],
    },
  ],
  news: [
    'Regala una hora de silencio. Los bonos no vencen. 🎁',
    'Cambiamos las velas por luces: la sala sigue cálida y el aire, más limpio.',
    'Llega diez minutos antes. El masaje empieza cuando dejas de correr.',
    'Este domingo, sonidos con cuencos a las 10. Trae medias gruesas.',
  ],
};
