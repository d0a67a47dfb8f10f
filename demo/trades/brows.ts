import { drawEye } from '../pictures/eye';
import { drawMadeUp } from '../pictures/face';

import type { Trade } from './trade';

export const brows: Trade = {
  category: {
    id: 'mirada',
    code: 'brows',
    name: 'Cejas y pestañas',
    nameEn: 'Brows and lashes',
    nameFr: 'Sourcils et cils',
  },
  about: [
    'Cejas que se parecen a ti. Medimos, dibujamos y solo después depilamos.',
    'Lifting, extensiones y laminado con productos suaves para los ojos.',
    'Un estudio pequeño para una sola cosa: la mirada.',
  ],
  scenes: [drawEye, drawEye, drawEye, drawMadeUp],
  works: [
    {
      id: 'cejas',
      name: 'Diseño de cejas con hilo',
      price: 25,
      minutes: 30,
      description: 'Medimos tu rostro antes de quitar el primer vello.',
      posts: [
        'Cejas con hilo: precisas, sin químicos y en media hora.',
        'Rescate de cejas de los dos mil. Tres meses sin tocarlas y aquí están. 🙌',
        'Son hermanas, no gemelas. Las cejas también.',
        'Quitamos cuatro vellos y cambió la cara. Por eso medimos antes.',
      ],
    },
    {
      id: 'laminado',
      name: 'Laminado de cejas',
      price: 70,
      minutes: 45,
      description: 'Cejas peinadas y con volumen durante seis semanas.',
      posts: [
        'Laminado: la ceja peinada hacia arriba amanece así, y se acuesta así.',
        'Cejas rebeldes, seis semanas de tregua. 🕊️',
        'Antes y después del laminado, con la misma luz y sin maquillaje.',
      ],
    },
    {
      id: 'lifting',
      name: 'Lifting de pestañas',
      price: 90,
      minutes: 60,
      description: 'Curva natural con tinte, sin extensiones.',
      posts: [
        'Son sus pestañas. Solo les enseñamos a mirar hacia arriba. 👀',
        'Lifting con tinte para quien nada, entrena y no quiere saber nada del rímel.',
        'Ocho semanas de pestañas curvas. Las primeras 24 horas, sin agua.',
      ],
    },
    {
      id: 'extensiones',
      name: 'Extensiones de pestañas',
      price: 130,
      minutes: 120,
      description: 'Pelo a pelo o volumen, a la medida de tu ojo.',
      posts: [
        'Clásicas pelo a pelo, largas en la esquina. Efecto gata sin delineador. 🐈‍⬛',
        'Volumen ligero para boda de día. Se notan cuando parpadea y no antes.',
        'Retoque a las tres semanas. Perdió pocas: se cuida bien.',
      ],
    },
  ],
  news: [
    'No, el aceite de ricino no hace crecer cejas donde no hay raíz. Ven y buscamos otra salida.',
    'Prueba de alergia gratis 48 horas antes. No es un capricho, son tus ojos.',
    'Agenda abierta para el próximo mes. Los sábados se van primero. 🗓️',
  ],
};
