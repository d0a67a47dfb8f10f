import { expect, test } from './test';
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
 */
const AREAS: Record<string, Write>[] = [
  absences,
  account,
  agenda,
  alerts,
  application,
  artistMovements,
  artists,
  booking,
  charges,
  clients,
  closures,
  companySettings,
  content,
  conversations,
  earnings,
  expenses,
  inbox,
  moderation,
  operations,
  promotions,
  packageTemplates,
  register,
  schedules,
  services,
  serviceCategories,
  staffWaitlist,
  team,
  visits,
];

/** The writes of an area take most faults in the same way: `npm run test:writes` tries all, other runs the first. */
const TRIED_IN_FULL = process.env.EVERY_FAULT ? Infinity : 1;

for (const [name, write] of AREAS.flatMap((area) => Object.entries(area).slice(0, TRIED_IN_FULL))) {
  test(`${name}: refused, without a network, late and pressed again`, async ({ page, server, returnAs }) => {
    const trial = new Trial(write, page, server);
    await trial.open(returnAs);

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
  });
}

for (const [name, write] of AREAS.flatMap((area) => Object.entries(area))) {
  test(`${name}: the answer is lost`, async ({ page, server, returnAs }) => {
    const trial = new Trial(write, page, server);
    await trial.open(returnAs);
    server.when(write.request, { isLost: true, times: 1 });
    await trial.press();
    await trial.expectOutcome(DONE);
    expect(server.received(write.request)).not.toHaveLength(0);
  });
}

for (const [name, write] of AREAS.flatMap((area) => Object.entries(area)).filter(([, { adds }]) => adds)) {
  test(`${name}: nobody knows whether it is done, and it is pressed again`, async ({
    page,
    server,
    returnAs,
  }) => {
    const trial = new Trial(write, page, server);
    await trial.open(returnAs);
    server.when(write.request, { isLost: true, times: 1 });
    await trial.press();
    await expect.poll(() => server.received(write.request), { intervals: [10] }).toHaveLength(1);
    server.goAway();
    await trial.expectOutcome(IN_DOUBT);
    server.comeBack();
    await trial.press();
    await trial.expectOutcome(DONE);
  });
}
