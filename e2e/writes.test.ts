import { expect, test } from '@playwright/test';

import type { DemoServer } from '../demo/server';

import { absences } from './writes/absences';
import { account } from './writes/account';
import { agenda } from './writes/agenda';
import { alerts } from './writes/alerts';
import { application } from './writes/application';
import { artistMovements } from './writes/artist-movements';
import { artists } from './writes/artists';
import { booking } from './writes/booking';
import { charges } from './writes/charges';
import { clients } from './writes/clients';
import { closures } from './writes/closures';
import { companySettings } from './writes/company-settings';
import { content } from './writes/content';
import { conversations } from './writes/conversations';
import { earnings } from './writes/earnings';
import { expenses } from './writes/expenses';
import { inbox } from './writes/inbox';
import { moderation } from './writes/moderation';
import { operations } from './writes/operations';
import { promotions } from './writes/promotions';
import { packageTemplates } from './writes/package-templates';
import { register } from './writes/register';
import { schedules } from './writes/schedules';
import { SharedApp } from './writes/shared-app';
import { services } from './writes/services';
import { serviceCategories } from './writes/service-categories';
import { staffWaitlist } from './writes/staff-waitlist';
import { team } from './writes/team';
import { DONE, FAILED, IN_DOUBT, TAKEN_BACK, Trial } from './writes/trial';
import { visits } from './writes/visits';
import type { Write } from './writes/write';

/**
 * Every write of the app, tried against what goes wrong between a phone and a server: it is never done twice, the app
 * says what is so, and no screen is stuck.
 *
 * These can't be tried so:
 * - Sending a code, or an invitation once more: nobody can look whether it was sent, and a second one does no harm.
 * - Signing in: a lost answer held the session itself. People ask for a new code.
 * - Signing out, and the language: they count on the device at once, whatever the server says, and nothing tells of it.
 * - Likes, saves, follows and mutes: they count on the device at once too, and go out until the server has answered.
 * - Registering for push notices: browsers get none.
 *
 * The writes of one person for one company in a row of areas share an app, which is started once. So each has its own
 * records in the server's world, or counts from what was there.
 */
const AREAS: Record<string, Write>[][] = [
  [conversations, content],
  [companySettings, operations, services, serviceCategories],
  [team, artists],
  [charges, expenses, register, earnings],
  [agenda, clients],
  [absences, schedules, closures, alerts, visits, booking, moderation],
  [artistMovements, staffWaitlist, packageTemplates, promotions],
  [account, inbox, application],
];

/** The writes of an area take most faults in the same way: `npm run test:writes` tries all, other runs the first. */
const TRIED_IN_FULL = process.env.EVERY_FAULT ? Infinity : 1;

tryEach(
  'refused, without a network, late and pressed again',
  (area) => area.slice(0, TRIED_IN_FULL),
  async (trial, { write, server }) => {
    const accept = server.when(write.request, { status: 409, body: { error: { code: 'REFUSED' } } });
    await trial.press();
    await trial.expectOutcome(FAILED);
    expect(server.received(write.request)).not.toHaveLength(0);
    accept();

    server.goAway();
    await trial.press();
    await trial.expectOutcome(FAILED);
    server.comeBack();

    server.when(write.request, { delayMs: 500 });
    await trial.pressAgainAndAgain();
    await trial.settle();
    const isTakenBack = write.isSwitch && !write.done(server.world);
    await trial.expectOutcome(isTakenBack ? TAKEN_BACK : DONE);
  },
);

tryEach(
  'nobody knows whether it is done, and it is pressed again',
  (area) => area.filter(([, { adds }]) => adds),
  async (trial, { write, server }) => {
    server.when(write.request, { isLost: true, times: 1 });
    await trial.press();
    await expect.poll(() => server.received(write.request), { intervals: [10] }).toHaveLength(1);
    server.goAway();
    await trial.expectOutcome(IN_DOUBT);
    server.comeBack();
    await trial.press();
    await trial.expectOutcome(DONE);
  },
);

tryEach(
  'the answer is lost',
  (area) => area,
  async (trial, { write, server }) => {
    server.when(write.request, { isLost: true, times: 1 });
    await trial.press();
    await trial.expectOutcome(DONE);
    expect(server.received(write.request)).not.toHaveLength(0);
  },
);

type NamedWrite = [name: string, write: Write];

/** A test for each of these writes. */
function tryEach(
  fault: string,
  choose: (area: NamedWrite[]) => NamedWrite[],
  attempt: (trial: Trial, on: { write: Write; server: DemoServer }) => Promise<void>,
): void {
  for (const group of AREAS.flatMap((areas) =>
    groupsOf(areas.flatMap((area) => choose(Object.entries(area)))),
  )) {
    test.describe(() => {
      // One after the other.
      test.describe.configure({ mode: 'default' });
      const { as, companyId } = group[0]![1];
      let app: SharedApp;
      test.beforeAll(async ({ browser }) => {
        app = await SharedApp.create(browser, as, companyId);
      });
      test.afterAll(() => app.close());

      for (const [name, write] of group) {
        test(`${name}: ${fault}`, async () => {
          const trial = new Trial(write, app);
          await trial.open();
          await attempt(trial, { write, server: app.server });
        });
      }
    });
  }
}

/** Those that share an app. */
function groupsOf(writes: NamedWrite[]): NamedWrite[][] {
  const groups = new Map<string, NamedWrite[]>();
  for (const named of writes) {
    const [name, { as, companyId, isAlone }] = named;
    const key = isAlone ? name : `${as}/${companyId}`;
    groups.set(key, [...(groups.get(key) ?? []), named]);
  }
  return [...groups.values()];
}
