import type { Page } from '@playwright/test';

import type { Write } from './write';

const off = (name: string) => (page: Page) => page.getByRole('switch', { name, checked: false });

export const alerts: Record<string, Write> = {
  'switching an alert off': {
    as: 'ana',
    path: '/alert-preferences',
    press: ['alert-enabled-booking-reminder'],
    isSwitch: true,
    request: 'PUT /api/clients/me/notification-preferences',
    done: ({ alertSwitches }) => alertSwitches.get('ana/booking-reminder') === false,
    saysDone: off('Recordatorio de cita'),
    saysFailed: 'No pudimos guardar el cambio',
  },
  'switching a channel of a company alert off': {
    as: 'luis',
    companyId: 'estudio-norte',
    path: '/my-alerts',
    press: ['alert-channel-new-booking-email'],
    isSwitch: true,
    request: 'PUT /api/admin/me/alert-subscriptions',
    done: ({ alertSwitches }) => alertSwitches.get('luis/estudio-norte/new-booking/2') === false,
    saysDone: off('Correo'),
    saysFailed: 'No pudimos guardar el cambio',
  },
};
