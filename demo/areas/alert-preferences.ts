import type { FastifyRequest } from 'fastify';
import { z } from 'zod';

import type { Area } from '../area';
import { Language } from '../fields';
import { type InEach, languageOf } from '../reader';
import type { Company, Person } from '../records';
import type { World } from '../world';

declare module '../world' {
  interface World {
    /** Those that were switched: whose, the alert and perhaps one of its channels, and whether it is on. */
    alertSwitches: Map<string, boolean>;
  }
}

type Texts = InEach<[name: string, description: string]>;

const CHANNELS = { push: 1, email: 2, whatsapp: 4 };

/** What consumers are told. */
const CLIENT_ALERTS: {
  code: string;
  category: string;
  canDisable: boolean;
  /** The channels that can't be switched off. */
  always: string[];
  texts: Texts;
}[] = [
  {
    code: 'booking-reminder',
    category: 'bookings',
    canDisable: true,
    always: [],
    texts: {
      es: ['Recordatorio de cita', 'Un día antes de cada cita.'],
      en: ['Appointment reminder', 'A day before each appointment.'],
      fr: ['Rappel de rendez-vous', 'La veille de chaque rendez-vous.'],
    },
  },
  {
    code: 'booking-changed',
    category: 'bookings',
    canDisable: false,
    always: ['email'],
    texts: {
      es: ['Cambios en tus citas', 'Cuando el negocio mueve o cancela una cita.'],
      en: ['Changes to your appointments', 'When the business moves or cancels one.'],
      fr: ['Changements de rendez-vous', 'Quand le salon en déplace ou en annule un.'],
    },
  },
  {
    code: 'waitlist-offer',
    category: 'waitlist',
    canDisable: true,
    always: [],
    texts: {
      es: ['Cupo libre', 'Cuando se libera una hora que esperas.'],
      en: ['Free spot', 'When a time that you wait for becomes free.'],
      fr: ['Place libre', 'Quand une heure que vous attendez se libère.'],
    },
  },
  {
    code: 'new-sign-in',
    category: 'account',
    canDisable: false,
    always: ['push', 'email'],
    texts: {
      es: ['Inicio de sesión', 'Cuando alguien entra a tu cuenta en otro teléfono.'],
      en: ['New sign-in', 'When somebody signs in to your account on another phone.'],
      fr: ['Nouvelle connexion', 'Quand quelqu’un se connecte à votre compte sur un autre téléphone.'],
    },
  },
];

/** What a company's staff is told. */
const STAFF_ALERTS: { code: string; module: string; texts: Texts }[] = [
  {
    code: 'new-booking',
    module: 'bookings',
    texts: {
      es: ['Cita nueva', 'Cuando un cliente agenda.'],
      en: ['New appointment', 'When a client books.'],
      fr: ['Nouveau rendez-vous', 'Quand un client réserve.'],
    },
  },
  {
    code: 'register-left-open',
    module: 'staff_alerts',
    texts: {
      es: ['Caja sin cerrar', 'Cuando el día termina y la caja sigue abierta.'],
      en: ['Register left open', 'When the day ends and the register is still open.'],
      fr: ['Caisse non fermée', 'Quand la journée se termine et que la caisse reste ouverte.'],
    },
  },
];

const ClientBody = z.object({
  preferences: z.array(
    z.object({
      typeId: z.string(),
      enabled: z.boolean().optional(),
      channels: z.array(z.object({ channel: z.string(), enabled: z.boolean() })).default([]),
    }),
  ),
});
const StaffBody = z.object({
  subscriptions: z.array(z.object({ alertTypeId: z.string(), channels: z.array(z.number()) })),
});

export const addAlertPreferences: Area = (api, world, sessions) => {
  world.alertSwitches = new Map();

  const client = '/api/clients/me/notification-preferences';
  api.get(client, async (request) => clientAlerts(world, sessions.consumer(request), request));
  api.put(client, async (request) => {
    const person = sessions.consumer(request);
    for (const { typeId, enabled, channels } of ClientBody.parse(request.body).preferences) {
      const alert = `${person.id}/${typeId}`;
      if (enabled !== undefined) world.alertSwitches.set(alert, enabled);
      for (const { channel, enabled } of channels) world.alertSwitches.set(`${alert}/${channel}`, enabled);
    }
    return clientAlerts(world, person, request);
  });

  const staff = '/api/admin/me/alert-subscriptions';
  api.get(staff, async (request) => staffAlerts(world, sessions.staff(request), request));
  api.put(staff, async (request) => {
    const member = sessions.staff(request);
    const { person, company } = member;
    for (const { alertTypeId, channels } of StaffBody.parse(request.body).subscriptions) {
      for (const channel of Object.values(CHANNELS)) {
        const name = `${person.id}/${company.id}/${alertTypeId}/${channel}`;
        world.alertSwitches.set(name, channels.includes(channel));
      }
    }
    return staffAlerts(world, member, request);
  });
};

function clientAlerts({ alertSwitches }: World, person: Person, request: FastifyRequest) {
  const language = languageOf(request);
  return CLIENT_ALERTS.map(({ code, category, canDisable, always, texts }) => {
    const [name, description] = texts[language];
    const alert = `${person.id}/${code}`;
    const channels = Object.keys(CHANNELS).map((channel) => ({
      channel,
      toggleable: !always.includes(channel),
      enabled: always.includes(channel) || (alertSwitches.get(`${alert}/${channel}`) ?? true),
    }));
    const enabled = !canDisable || (alertSwitches.get(alert) ?? true);
    return { typeId: code, code, name, description, category, canDisable, enabled, channels };
  });
}

function staffAlerts(
  { alertSwitches }: World,
  { company, person }: { company: Company; person: Person },
  { query }: FastifyRequest,
) {
  const language = Language.catch('es').parse((query as { language?: string }).language);
  return STAFF_ALERTS.map(({ code, module, texts }) => {
    const [name, description] = texts[language];
    const activeChannels = Object.values(CHANNELS).filter(
      (channel) => alertSwitches.get(`${person.id}/${company.id}/${code}/${channel}`) ?? true,
    );
    return { alertTypeId: code, code, name, description, module, activeChannels };
  });
}
