export { createWaitlistModule } from './create-waitlist-module';
export { endOnSameDay, joinChoices } from './join-choices';
export type { JoinWaitlistRequest, WaitlistEntry } from './schemas';
export { takeOutcomeMessageKey } from './take-outcome';
export { WaitlistJoinError } from './waitlist-join-error';
