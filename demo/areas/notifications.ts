import type { FastifyRequest } from 'fastify';
import { z } from 'zod';

import { tell } from '../agenda';
import type { Area } from '../area';
import { trackChanges } from '../changes';
import { serviceName } from '../companies';
import { Language } from '../fields';
import { type InEach, worldIn } from '../reader';
import type { Notification } from '../records';
import { hoursAgo } from '../schedule';
import type { World } from '../world';

declare module '../world' {
  interface World {
    notifications: Notification[];
  }
}

const PATH = '/api/clients/me/notifications';

const SyncQuery = z.object({ language: Language.catch('es') });
const SyncBody = z.object({ knownIds: z.array(z.string()), since: z.string().nullable() });

const DATE = { weekday: 'long', day: 'numeric', month: 'long' } as const;

type Texts = InEach<[title: string, body: string]>;

/** Those of what the server itself tells. */
const TEXTS: Record<string, Texts> = {
  BookingCreated: {
    es: ['Cita agendada', '{company} te espera el {date} a las {time}: {services}.'],
    en: ['Appointment booked', '{company} expects you on {date} at {time}: {services}.'],
    fr: ['Rendez-vous pris', '{company} vous attend le {date} à {time} : {services}.'],
  },
  BookingConfirmationRequested: {
    es: ['¿Vienes a tu cita?', 'Confirma que vas a {company} el {date} a las {time}: {services}.'],
    en: ['Are you coming?', 'Confirm your appointment at {company} on {date} at {time}: {services}.'],
    fr: ['Vous venez ?', 'Confirmez votre rendez-vous chez {company} le {date} à {time} : {services}.'],
  },
  WaitlistOffer: {
    es: ['Se liberó un cupo', '{company} tiene libre el {date} a las {time}: {services}. ¿Lo tomas?'],
    en: ['A spot is free', '{company} has time on {date} at {time}: {services}. Do you want it?'],
    fr: ['Une place est libre', '{company} peut vous recevoir le {date} à {time} : {services}. Ça vous va ?'],
  },
  FollowRequested: {
    es: ['Alguien quiere seguirte', 'Responde a quien pide seguir a {company}.'],
    en: ['Somebody wants to follow you', 'Answer who asks to follow {company}.'],
    fr: ['Quelqu’un veut vous suivre', 'Répondez à qui demande à suivre {company}.'],
  },
  FollowAccepted: {
    es: ['Aceptaron tu solicitud', 'Ya sigues a {company} y ves lo que publica.'],
    en: ['Your request was accepted', 'You now follow {company} and see what it posts.'],
    fr: ['Votre demande est acceptée', 'Vous suivez {company} et voyez ce qui est publié.'],
  },
  CompanyApplicationApproved: {
    es: ['Tu negocio fue aprobado', 'Cambia de cuenta en tu perfil y deja listo {company}.'],
    en: ['Your business was approved', 'Switch accounts in your profile and get {company} ready.'],
    fr: ['Votre établissement est approuvé', 'Changez de compte dans votre profil et préparez {company}.'],
  },
  CompanyApplicationRejected: {
    es: ['Tu negocio no fue aprobado', 'Mira en tu perfil qué le falta a {company} y envíalo de nuevo.'],
    en: ['Your business wasn’t approved', 'See in your profile what {company} lacks, and send it again.'],
    fr: ['Votre établissement n’est pas approuvé', 'Voyez dans votre profil ce qui manque à {company}.'],
  },
};

/** A customer's inbox. */
export const addNotifications: Area = (api, world, sessions) => {
  world.notifications = [];
  tell(world, {
    personId: 'ana',
    companyId: 'estudio-norte',
    type: 'ServiceEvent',
    createdAt: hoursAgo(75),
    message: {
      title: 'Estrenamos sala de color',
      body:
        'Ahora tienes más espacio, luz de día y café recién hecho mientras el tinte hace lo suyo.\n\n' +
        'Ven a conocerla: hasta que termine la semana del color, el tinte tiene 20 % de descuento.',
      footer: 'El equipo de Estudio Norte',
      imageBlobId: '1',
    },
  });

  const changesOf = trackChanges(world.now);

  function inboxOf(request: FastifyRequest): Notification[] {
    const { id } = sessions.consumer(request);
    return world.notifications.filter(({ personId }) => personId === id);
  }

  api.post(`${PATH}/sync`, async (request) => {
    const { id: personId } = sessions.consumer(request);
    const { language } = SyncQuery.parse(request.query);
    const told = worldIn(language, world);
    const inbox = inboxOf(request).map((notification) => describeNotification(notification, language, told));
    const list = `${personId}/${language}`;
    const changes = changesOf(list, inbox, ({ id }) => id, SyncBody.parse(request.body));
    return { ...changes, syncedAt: world.now() };
  });

  api.post(`${PATH}/read-all`, async (request, reply) => {
    for (const notification of inboxOf(request)) notification.read = true;
    return reply.code(204).send();
  });

  api.post<{ Params: { id: string } }>(`${PATH}/:id/read`, async (request, reply) => {
    for (const notification of inboxOf(request)) {
      if (notification.id === request.params.id) notification.read = true;
    }
    return reply.code(204).send();
  });
};

function describeNotification(
  { personId: _, visit, message, ...notification }: Notification,
  language: keyof Texts,
  world: World,
) {
  const isMeant = ({ id }: { id: string }) => id === notification.companyId;
  const company = world.companies.find(isMeant) ?? world.neighbours.find(isMeant);
  const [title, body] = TEXTS[notification.type]?.[language] ?? [];
  const details: Record<string, string | undefined> = {
    // What was rejected is no company.
    company: (company ?? world.applications.find(isMeant))?.name,
    services: company && visit?.places.map(({ serviceId }) => serviceName(company, serviceId)).join(', '),
    date: visit && new Date(`${visit.date}T12:00`).toLocaleDateString(language, DATE),
    time: visit?.places[0]?.startTime,
  };
  return {
    title,
    body: body?.replace(/{(\w+)}/g, (_name, detail) => details[detail] ?? ''),
    ...message,
    ...notification,
    companySlug: company?.slug,
  };
}
