import { randomUUID } from 'node:crypto';

import { AGENDA_COLLECTIONS } from '../src/modules/agenda/calendar/agenda-collections';
import { HISTORY_FIELDS } from '../src/modules/agenda/records/types';
import { CLIENTS_COLLECTIONS } from '../src/modules/clients/records/clients-collections';
import { FOLLOW_REQUESTS_COLLECTION } from '../src/modules/follow-requests/follow-request-schema';
import { COMPANY_MODULES_COLLECTION } from '../src/modules/company-modules/schemas';
import { PROMOTIONS_COLLECTION } from '../src/modules/promotions/promotion-schemas';
import { EMPLOYEES_COLLECTION, ROLES_COLLECTION, SQUADS_COLLECTION } from '../src/modules/team/team-schemas';
import {
  FLOW_MESSAGES_COLLECTION,
  MESSAGE_TEMPLATES_COLLECTION,
} from '../src/modules/conversations/conversations-collections';

import { type AgendaRow, toAgendaRow } from './agenda-row';
import { type Change, type PageRequest, Traces } from './changes';
import { clientsOf } from './clients';
import { firstHistory } from './first-history';
import { ledgerListsOf } from './ledger/lists';
import { followRequestsOf } from './follow-requests';
import { withUses } from './held-packages';
import { describeText } from './message-templates';
import type { Company, HistoryEntry } from './records';
import { toWaitRow } from './waits';
import type { World } from './world';

type Listener = (companyId: string, notice: { collection: string; modifiedAt: string }) => void;

/** Finds what has changed in the agendas, whoever changed it: writes the history of the bookings, and gives notice. */
export class AgendaJournal {
  private readonly traces: Traces;
  private readonly listeners: Listener[] = [];

  constructor(private readonly world: World) {
    this.traces = new Traces(world.now);
    world.bookingHistory = [];
    this.update();
    // What there is at the start is no news.
    world.bookingHistory = firstHistory(world);
  }

  listen(listener: Listener): void {
    this.listeners.push(listener);
  }

  update(changedByName: string | null = null): void {
    for (const company of this.world.companies) {
      const changed = new Map<string, string>();
      for (const [list, rows] of Object.entries(listsOf(company, this.world))) {
        const changes = this.traces.update(`${company.id}/${list}`, rows, ({ id }) => id);
        const [first] = changes;
        if (!first) continue;
        if (list === AGENDA_COLLECTIONS.bookings) {
          this.world.bookingHistory.push(...changes.flatMap((change) => toHistory(change, changedByName)));
        }
        changed.set(list.split('/')[0]!, first.changedAt);
      }
      for (const [collection, modifiedAt] of changed) {
        for (const listener of this.listeners) listener(company.id, { collection, modifiedAt });
      }
    }
  }

  /** A part of what changed in one of a company's lists since a sync. */
  page<Row>(
    company: Company,
    list: string,
    asked: PageRequest,
    isWanted: (row: Row) => boolean = () => true,
  ) {
    this.update();
    return this.traces.page(`${company.id}/${list}`, asked, isWanted);
  }
}

/** Several lists may be of one collection, whose name they begin with. */
function listsOf(company: Company, world: World): Record<string, { id: string }[]> {
  const isOwn = ({ companyId }: { companyId: string }) => companyId === company.id;
  return {
    [AGENDA_COLLECTIONS.bookings]: world.bookings.filter(isOwn).map((booking) => toAgendaRow(booking, world)),
    [AGENDA_COLLECTIONS.holidays]: company.dayOffs,
    [AGENDA_COLLECTIONS.weeklyClosures]: company.weeklyClosures,
    [AGENDA_COLLECTIONS.viewRanges]: company.hoursRanges,
    [AGENDA_COLLECTIONS.businessHours]: [{ id: company.id, ...company.businessHours }],
    [AGENDA_COLLECTIONS.workOverrides]: company.workOverrides,
    [CLIENTS_COLLECTIONS.clients]: clientsOf(company, world),
    [CLIENTS_COLLECTIONS.packages]: world.clientPackages.filter(isOwn).map((held) => withUses(held, world)),
    [CLIENTS_COLLECTIONS.packageTemplates]: company.packageTemplates,
    [PROMOTIONS_COLLECTION]: company.promotions,
    [FOLLOW_REQUESTS_COLLECTION]: followRequestsOf(company, world),
    [SQUADS_COLLECTION]: company.squads,
    [ROLES_COLLECTION]: company.roles,
    [EMPLOYEES_COLLECTION]: [teamOf(company)],
    [COMPANY_MODULES_COLLECTION]: [{ id: company.id, ...company.modules }],
    [CLIENTS_COLLECTIONS.waitlist]: [...world.waitlist, ...world.endedWaits]
      .filter(isOwn)
      .map((entry) => toWaitRow(entry, world)),
    [MESSAGE_TEMPLATES_COLLECTION]: world.messageTexts.filter(isOwn).map(describeText),
    [FLOW_MESSAGES_COLLECTION]: world.ownFlowTexts
      .filter(isOwn)
      .map((text) => ({ ...text, id: `${text.key}/${text.language}` })),
    ...ledgerListsOf(company, world),
  };
}

function teamOf({ id, employees, staff }: Company) {
  return { id, employees, staff };
}

function toHistory(
  { id: bookingId, formerText, text, changedAt }: Change,
  changedByName: string | null,
): HistoryEntry[] {
  const entry = { id: randomUUID(), bookingId, changedByName, changedAt };
  if (!formerText || !text) return [{ ...entry, action: text ? 0 : 2, changesJson: '{}' }];
  const before: AgendaRow = JSON.parse(formerText);
  const after: AgendaRow = JSON.parse(text);
  const changes = HISTORY_FIELDS.filter((field) => before[field] !== after[field]).map((field) => [
    field,
    { from: before[field], to: after[field] },
  ]);
  return changes.length > 0
    ? [{ ...entry, action: 1, changesJson: JSON.stringify(Object.fromEntries(changes)) }]
    : [];
}
