import { randomUUID } from 'node:crypto';

import type { FastifyRequest } from 'fastify';
import { z } from 'zod';

import { ApiError } from '../api-error';
import type { Area } from '../area';
import {
  type Account,
  balanceOf,
  type Entry,
  enter,
  isInForce,
  METHOD,
  type Method,
  type Move,
  reverse,
  toCents,
} from '../ledger/book';
import { createKeyedWrites } from '../ledger/keyed-writes';
import { demandOpenDay } from '../ledger/register';
import { demand } from '../staff-rights';

const PATH = '/api/transactions';

const Movement = z.object({
  date: z.iso.date(),
  amount: z.number().positive().transform(toCents),
  paymentMethod: z.literal(Object.values(METHOD)),
  description: z.string().trim().min(1).max(500),
});
const Expense = Movement.extend({ isThirdPartyFunds: z.boolean() });
const ArtistMovement = Movement.extend({
  employeeId: z.string(),
  kind: z.literal([0, 1, 2, 3]),
  paymentMethod: Movement.shape.paymentMethod.nullable(),
  addCutoff: z.boolean(),
});
const Today = z.object({ date: z.iso.date() });

type TransactionRequest = FastifyRequest<{ Params: { id: string } }>;

const ARTIST_TYPES: Entry['type'][] = [
  'loan',
  'repaymentToArtist',
  'repaymentFromArtistCash',
  'repaymentFromArtistCommissionOffset',
];
/** What is cancelled where. An expense that others paid is cancelled as one. */
const CANCELLED: Record<string, (types: Entry['type'][]) => boolean> = {
  expenses: (types) => types.includes('expense'),
  'cash-injections': (types) => types.includes('cashInjection') && !types.includes('expense'),
  'employee-movements': (types) => types.some((type) => ARTIST_TYPES.includes(type)),
};

/** What goes in and out besides the clients' payments. */
export const addMovements: Area = (api, world, sessions) => {
  const once = createKeyedWrites(world, sessions);

  api.post(`${PATH}/expenses`, async (request) =>
    once(request, ({ book, company, member }) => {
      demand(member, 'ledger.transactions.create');
      const {
        date,
        amount,
        paymentMethod: method,
        description,
        isThirdPartyFunds,
      } = Expense.parse(request.body);
      const move = { amount, method, description };
      const moves: Move[] = [{ ...move, type: 'expense', from: 'money', to: 'world' }];
      if (isThirdPartyFunds) moves.unshift({ ...move, type: 'cashInjection', from: 'world', to: 'money' });
      demandOpenDay(book, company, date, moves);
      return { transactionId: enter(book, { date, createdAt: world.now() }, moves) };
    }),
  );

  api.post(`${PATH}/cash-injections`, async (request) =>
    once(request, ({ book, company, member }) => {
      demand(member, 'ledger.transactions.create');
      const { date, amount, paymentMethod: method, description } = Movement.parse(request.body);
      const moves: Move[] = [
        { type: 'cashInjection', from: 'world', to: 'money', amount, method, description },
      ];
      demandOpenDay(book, company, date, moves);
      return { transactionId: enter(book, { date, createdAt: world.now() }, moves) };
    }),
  );

  api.post(`${PATH}/employee-movements`, async (request) =>
    once(request, ({ book, company, member }) => {
      demand(member, 'ledger.transactions.create');
      const { employeeId, date, kind, addCutoff, paymentMethod, ...move } = ArtistMovement.parse(
        request.body,
      );
      if (!company.employees.some(({ id }) => id === employeeId))
        throw new ApiError(404, 'EMPLOYEE_NOT_FOUND');
      const artist = `employee/${employeeId}` as const;
      const moves = artistMoves(artist, kind, paymentMethod).map((accounts) => ({ ...move, ...accounts }));
      demandOpenDay(book, company, date, moves);
      const transactionId = enter(book, { date, createdAt: world.now() }, moves);
      if (addCutoff) {
        book.cutoffs.push({ id: randomUUID(), employeeId, date, remainingBalance: balanceOf(book, artist) });
      }
      return { transactionId };
    }),
  );

  for (const [kind, isOfKind] of Object.entries(CANCELLED)) {
    api.post(`${PATH}/${kind}/:id/cancel`, async (request: TransactionRequest) =>
      once(request, ({ book, company, member }) => {
        demand(member, 'ledger.transactions.create');
        const { date } = Today.parse(request.body);
        const { id } = request.params;
        const entries = book.entries.filter((entry) => entry.transactionId === id && isInForce(entry));
        if (!isOfKind(entries.map(({ type }) => type))) throw new ApiError(409, 'NOTHING_TO_CANCEL');
        demandOpenDay(book, company, date, entries);
        reverse(book, { date, createdAt: world.now() }, entries);
      }),
    );
  }
};

/** By the app's number of the kind. A loan that commissions repay moves no money and no balance. */
function artistMoves(
  artist: Account,
  kind: 0 | 1 | 2 | 3,
  paymentMethod: Method | null,
): Pick<Move, 'type' | 'from' | 'to' | 'method'>[] {
  const method = paymentMethod ?? METHOD.cash;
  if (kind === 0) return [{ type: 'loan', from: 'money', to: artist, method }];
  if (kind === 1) return [{ type: 'repaymentToArtist', from: 'money', to: artist, method }];
  if (kind === 2) return [{ type: 'repaymentFromArtistCash', from: artist, to: 'money', method }];
  return [
    { type: 'loanOffsetByCommission', from: artist, to: 'world', method: null },
    { type: 'repaymentFromArtistCommissionOffset', from: 'world', to: artist, method: null },
  ];
}
