import path from 'node:path';

import { companyWith } from '../demo/companies';
import { ONE_TIME_CODE } from '../demo/one-time-codes';
import { openDay } from '../demo/schedule';
import { buildPhoneApps } from '../scripts/build-phone-apps';
import { Phone } from './phone/phone';
import { storedSession } from './stored-session';
import { expect, test as base } from './test';

interface Fixtures {
  platform: 'android' | 'ios';
  phone: Phone;
}

/** Opens the built phone apps. Each test also fails at what would have ended the app, or gone to the crash reports. */
const test = base.extend<Fixtures, { apps: string }>({
  // eslint-disable-next-line no-empty-pattern
  apps: [async ({}, provide) => provide(await buildPhoneApps()), { scope: 'worker', timeout: 0 }],
  platform: ['android', { option: true }],
  phone: async ({ apps, platform, baseURL }, provide) => {
    const phone = new Phone(platform, path.join(apps, `${platform}.js`), baseURL!);
    await provide(phone);
    await phone.throwErrors();
    phone.end();
  },
  returnAs: async ({ phone, server }, provide) =>
    provide(async (personId, { path: address, companyId } = {}) => {
      const stored = { ...storedSession(server, personId, companyId), 'quorvane.installed': 'yes' };
      for (const [key, value] of Object.entries(stored)) phone.texts.set(key, value);
      phone.start(address);
    }),
});

// In one worker, which builds the apps if they aren't there.
test.describe.configure({ mode: 'default' });

for (const platform of ['android', 'ios'] as const) {
  test.describe(platform, () => {
    test.use({ platform });

    test('the app knows who signed in after the system has ended it', async ({ phone }) => {
      phone.start();
      await phone.type('login-email-input', 'ana@example.com');
      await phone.tap('terms-checkbox');
      await phone.tap('login-submit-button');
      await phone.type('verify-code-input', ONE_TIME_CODE);
      await phone.tap('verify-code-submit-button');
      await phone.find('tab-profile');
      phone.start('/profile');
      expect(await phone.read('profile-account-title')).toBe('Ana Torres');
    });

    test('staff turn the days of the agenda, and book with the slider', async ({
      phone,
      server,
      returnAs,
    }) => {
      await returnAs('luis', { companyId: 'estudio-norte' });
      await phone.tap('Ver el día');
      const today = await phone.read('agenda-day-title');
      await phone.pinch('agenda-timeline');
      await phone.drag('agenda-timeline', { right: -200 });
      await expect.poll(() => phone.read('agenda-day-title')).not.toBe(today);

      const date = openDay(companyWith('estudio-norte', server.world), 6);
      phone.start(`/agenda-new?date=${date}&time=10:00&employeeId=marta`);
      await phone.type('new-client-search', 'Ana');
      await phone.tap('new-client-result-ana');
      await phone.tap('new-booking-service-corte');
      const times = await phone.read('new-booking-time-value');
      await phone.drag('new-booking-time', { right: 60 });
      await expect.poll(() => phone.read('new-booking-time-value')).not.toBe(times);
      await phone.tap('new-booking-save');
      await phone.find('new-booking-done');
    });

    test('an amount is grouped while it is typed', async ({ phone, returnAs }) => {
      await returnAs('luis', { companyId: 'estudio-norte', path: '/gastos' });
      await phone.tap('expenses-new-expense');
      await phone.type('cash-movement-amount', '120050');
      expect(await phone.read('cash-movement-amount')).toBe('120.050');
    });

    test('a story follows the fingers', async ({ phone, returnAs }) => {
      await returnAs('ana');
      await phone.tap('stories-bar-estudio-norte');
      await phone.tap('story-slides');
      await phone.find('story-slide-estudio-norte-story-2-3');
      await phone.drag('story-slides', { right: -150 });
      await phone.find('story-slide-estudio-norte-story-1-1');
      await phone.pinch('story-slides');
      await phone.drag('story-slides', { down: 150 });
      await expect.poll(() => phone.shown('story-slides')).toBeUndefined();
    });
  });
}
