/*
 * Decides whether the cash register is ready for today and carries out the steps that need no
 * person. A check reads the state of the register and, for an earlier day still pending, its
 * unbilled bookings and totals, and turns these facts into a step through gateStep. Automatic
 * steps are executed and the facts read again, until a step comes out that is left to the caller.
 * The order matters: an earlier day is dealt with before today is even read.
 */
import { isRefused } from '#/core/http/http-error';
import { type AgendaBooking, type createAgendaModule, windowForMonth } from '#/modules/agenda';
import { chargedBookingIdsOf, isChargeable } from '#/modules/cash/charges/charge-state';
import type { DeltaBillingRepository } from '#/modules/cash/charges/delta-billing-repository';
import type { HttpCashRegisterRepository } from '#/modules/cash/register/http-cash-register-repository';
import { uniqueId } from '#/platform/unique-id';
import { monthOf } from '#/ui/format/calendar';

import { type CashGateStep, gateStep } from './gate-step';

/**
 * Counts decisions, not only actions: closing the prior day and opening today use two passes, and
 * the third has to return the final step. If the third is automatic too, it is carried out and the
 * check then throws.
 */
const MAX_AUTOMATIC_STEPS = 3;
/**
 * Stands in for today's state while an earlier day is pending, when today isn't fetched.
 */
const NOT_READ = { isOpen: false, isClosed: false, sessionId: null };

/** Finds out what has to happen before the register's books are in order, and does what needs nobody. */
export class CheckCashGateUseCase {
  constructor(
    private readonly register: HttpCashRegisterRepository,
    private readonly billing: DeltaBillingRepository,
    private readonly agenda: Pick<ReturnType<typeof createAgendaModule>, 'syncAgendaBookingsUseCase'>,
  ) {}

  async execute(companyId: string, today: string, requiresCashRegister: boolean): Promise<CashGateStep> {
    const check = async () => ({
      date: today,
      step: await this.settle(companyId, today, requiresCashRegister),
    });
    // The last argument joins the two inputs besides the company that the step depends on.
    const { step } = await this.register.syncGate(companyId, check, `${today} ${requiresCashRegister}`);
    return step;
  }

  private async settle(
    companyId: string,
    today: string,
    requiresCashRegister: boolean,
  ): Promise<CashGateStep> {
    for (let done = 0; done < MAX_AUTOMATIC_STEPS; done++) {
      const step = await this.decide(companyId, today, requiresCashRegister);
      switch (step.kind) {
        case 'auto-close-prior':
          await this.register.close(companyId, step.sessionId, step.counted, null, uniqueId());
          break;
        case 'auto-reopen-today':
          await this.register.reopen(companyId, step.sessionId, uniqueId());
          break;
        case 'auto-open-today':
          // Today is opened with an amount of 0.
          await this.register.open(companyId, today, 0, uniqueId());
          break;
        default:
          return step;
      }
    }
    throw new Error('cash gate did not settle');
  }

  private async decide(
    companyId: string,
    today: string,
    requiresCashRegister: boolean,
  ): Promise<CashGateStep> {
    const prior = await this.register.pendingPrior(companyId, today);
    const facts = { requiresCashRegister, prior, priorPendingToBill: 0, priorHadMovements: false };
    if (!prior) return gateStep({ ...facts, today: await this.register.day(companyId, today) });

    // Counted first because a positive count, or a required register, settles the facts without
    // fetching the day's totals.
    const priorPendingToBill = await this.pendingToBill(companyId, prior.date, today);
    if (priorPendingToBill > 0 || requiresCashRegister) {
      return gateStep({ ...facts, priorPendingToBill, priorHadMovements: true, today: NOT_READ });
    }
    const [total, day] = await Promise.all([
      this.register.dayTotal(companyId, prior.date),
      this.register.day(companyId, prior.date),
    ]);
    const priorExpected = day.currentExpectedAmount ?? 0;
    // Either sign is enough: with a total of 0, an opening amount of 50 and 80 expected, the day
    // had movements; with 50 expected, it had none.
    const priorHadMovements = total !== 0 || priorExpected !== (day.openingAmount ?? 0);
    return gateStep({ ...facts, priorHadMovements, priorExpected, today: NOT_READ });
  }

  /** How many bookings of the date could be charged and aren't. */
  private async pendingToBill(companyId: string, date: string, today: string): Promise<number> {
    const bookings = await this.bookingsOf(companyId, date, today);
    const chargeable = bookings.filter(({ status }) => isChargeable(status));
    if (chargeable.length === 0) return 0;
    // Asked for by month, the first seven characters of the date, and only when something is
    // chargeable.
    const charged = chargedBookingIdsOf(await this.billing.syncChargeStatuses(companyId, date.slice(0, 7)));
    return chargeable.filter(({ id }) => !charged.has(id)).length;
  }

  /** None for those who may not read the company's agenda. */
  private async bookingsOf(
    companyId: string,
    date: string,
    today: string,
  ): Promise<readonly AgendaBooking[]> {
    // The window that the agenda shows today: another would have it fetch whole months again.
    const window = windowForMonth(monthOf(date), today);
    try {
      const owner = { companyId, scope: 'company' } as const;
      return await this.agenda.syncAgendaBookingsUseCase.execute(owner, window, { from: date, to: date });
    } catch (error) {
      // A refusal makes the pending count 0; other errors make the whole check fail.
      if (isRefused(error)) return [];
      throw error;
    }
  }
}
