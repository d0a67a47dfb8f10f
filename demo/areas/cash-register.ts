/*
 * Opens, closes and reopens a company's cash register for a day and tells what should be in it.
 * world.books holds a book per company with its registers and entries, and expectedCash reckons
 * from it what a register ought to hold. Reads get the book from bookSeenBy; the three writes run
 * through once, which hands them the book and the member, and each demands a right of its own.
 * Sums are in cents within the book and are turned back on the way out.
 */
import { randomUUID } from 'node:crypto';

import type { FastifyRequest } from 'fastify';
import { z } from 'zod';

import { ApiError } from '../api-error';
import type { Area } from '../area';
import { todayAt } from '../companies';
import {
  amountFor,
  type Book,
  bookOf,
  enter,
  type Entry,
  fromCents,
  METHOD,
  type Register,
  serviceOf,
  toCents,
} from '../ledger/book';
import { firstBook } from '../ledger/first-book';
import { createKeyedWrites } from '../ledger/keyed-writes';
import { expectedCash, registerOn, unclosedBefore } from '../ledger/register';
import { demand, demandAny } from '../staff-rights';

declare module '../world' {
  interface World {
    /** By company. */
    books: Map<string, Book>;
  }
}

const PATH = '/api/cash-register';

/**
 * Amounts turn into cents while being parsed, so the handlers see only cents.
 */
const amount = z.number().min(0).transform(toCents);
const PendingQuery = z.object({ today: z.iso.date() });
const DayQuery = z.object({ date: z.iso.date() });
const Opening = z.object({ date: z.iso.date(), openingAmount: amount });
const Closing = z.object({ countedAmount: amount, discrepancyNote: z.string().max(500).nullable() });

type RegisterRequest = FastifyRequest<{ Params: { id: string } }>;

/** The days of the cash register. */
export const addCashRegister: Area = (api, world, sessions) => {
  // The books and keyedAnswers are in the world before createKeyedWrites gets it.
  world.books = new Map(world.companies.map((company) => [company.id, firstBook(company, world)]));
  world.keyedAnswers = new Map();
  const once = createKeyedWrites(world, sessions);

  /** Whoever opens, closes or fills it has to see it. */
  function bookSeenBy(request: FastifyRequest): Book {
    const { company, member } = sessions.staff(request);
    demandAny(member, /^ledger\./);
    return bookOf(company, world);
  }

  function registerWith({ registers }: Book, { params }: RegisterRequest): Register {
    const register = registers.find(({ id }) => id === params.id);
    if (!register) throw new ApiError(404, 'CASH_REGISTER_NOT_FOUND');
    return register;
  }

  api.get(`${PATH}/pending`, async (request) => {
    const unclosed = unclosedBefore(bookSeenBy(request), PendingQuery.parse(request.query).today);
    return {
      hasUnclosed: Boolean(unclosed),
      sessionId: unclosed?.id ?? null,
      date: unclosed?.date ?? null,
    };
  });

  api.get(`${PATH}/status`, async (request) => {
    const book = bookSeenBy(request);
    const register = registerOn(book, DayQuery.parse(request.query).date);
    // Without a register on that date isOpen and isClosed are both false: the day hasn't been
    // opened at all.
    return {
      isOpen: register?.isOpen ?? false,
      isClosed: register ? !register.isOpen : false,
      sessionId: register?.id ?? null,
      openingAmount: register ? fromCents(register.openingAmount) : null,
      currentExpectedAmount: register ? fromCents(expectedCash(book, register)) : null,
    };
  });

  api.get(`${PATH}/:id/detail`, async (request: RegisterRequest) => {
    const book = bookSeenBy(request);
    const { date } = registerWith(book, request);
    // Entries belong to a register by date alone. Those that move no money are left out.
    const entries = book.entries.filter((entry) => entry.date === date && amountFor('money', entry) !== 0);
    return { entries: entries.map((entry) => describeEntry(entry, book)) };
  });

  api.post(`${PATH}/open`, async (request) =>
    once(request, ({ book, company, member }) => {
      demand(member, 'ledger.cashregister.open');
      const { date, openingAmount } = Opening.parse(request.body);
      const today = todayAt(company);
      // The date sent must be today by the company's clock. Then no earlier register may still be
      // open, and a day has one register at most: a closed one is reopened, not opened again.
      if (date !== today) throw new ApiError(409, 'NOT_TODAY');
      if (unclosedBefore(book, today)) throw new ApiError(409, 'PRIOR_DAY_OPEN');
      const register = registerOn(book, today);
      if (register) throw new ApiError(409, `CASH_REGISTER_ALREADY_${register.isOpen ? 'OPEN' : 'CLOSED'}`);
      const id = randomUUID();
      book.registers.push({ id, date, openingAmount, isOpen: true, discrepancyNote: null });
    }),
  );

  api.post(`${PATH}/:id/close`, async (request: RegisterRequest) =>
    once(request, ({ book, member }) => {
      demand(member, 'ledger.cashregister.close');
      const { countedAmount, discrepancyNote } = Closing.parse(request.body);
      const register = registerWith(book, request);
      if (!register.isOpen) throw new ApiError(409, 'CASH_REGISTER_ALREADY_CLOSED');
      // Counted less expected: 9500 against 10000 cents gives -500, entered as 500 from money to
      // world. The amount stays positive and the direction carries the sign. Without a difference
      // nothing is entered.
      const difference = countedAmount - expectedCash(book, register);
      if (difference !== 0) {
        // Dated on the register's day, not today, so a register closed late gets its correction on
        // the day it belongs to.
        enter(book, { date: register.date, createdAt: world.now() }, [
          {
            type: 'adjustment',
            from: difference > 0 ? 'world' : 'money',
            to: difference > 0 ? 'money' : 'world',
            amount: Math.abs(difference),
            method: METHOD.cash,
            description: discrepancyNote ?? 'Descuadre de caja',
          },
        ]);
      }
      Object.assign(register, { isOpen: false, discrepancyNote });
    }),
  );

  api.post(`${PATH}/:id/reopen`, async (request: RegisterRequest) =>
    once(request, ({ book, company, member }) => {
      demand(member, 'ledger.cashregister.reopen');
      const register = registerWith(book, request);
      if (register.isOpen) throw new ApiError(409, 'CASH_REGISTER_ALREADY_OPEN');
      // This register is closed at this point, so one found here is another, earlier one. The
      // correction entered at closing stays in the book when the register opens again.
      if (unclosedBefore(book, todayAt(company))) throw new ApiError(409, 'PRIOR_DAY_OPEN');
      register.isOpen = true;
    }),
  );
};

function describeEntry(entry: Entry, book: Book) {
  // An entry without a service, such as the adjustment made at closing, gets null for client,
  // employee and code.
  const service = serviceOf(book, entry);
  return {
    at: entry.createdAt,
    kind: entry.type,
    description: entry.description,
    clientName: service?.clientName ?? null,
    employeeName: service?.employeeName ?? null,
    serviceShortCode: service?.shortCode ?? null,
    businessAmount: fromCents(amountFor('money', entry)),
    paymentMethod: entry.method,
  };
}
