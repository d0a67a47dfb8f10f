import type { DemoServer } from '../demo/server';

/** What the device holds of somebody who signed in earlier, and who perhaps acted for a company then. */
export function storedSession(
  { sessions, world }: DemoServer,
  personId: string,
  companyId?: string,
): Record<string, string> {
  const person = world.people.find(({ id }) => id === personId);
  const session = { ...sessions.start('client', { sub: personId }), clientName: person?.name, phone: '' };
  return {
    'quorvane.auth.session': JSON.stringify(session),
    ...(companyId && {
      'quorvane.accounts.active-company-id': companyId,
      'quorvane.company-auth.session': JSON.stringify(sessions.start('staff', { sub: personId, companyId })),
    }),
  };
}
