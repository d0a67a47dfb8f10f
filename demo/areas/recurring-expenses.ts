import { randomUUID } from 'node:crypto';

import type { FastifyRequest } from 'fastify';
import { z } from 'zod';

import { ApiError } from '../api-error';
import type { Area } from '../area';
import { todayAt } from '../companies';
import { bookOf, fromCents, METHOD, type RecurringExpense, toCents } from '../ledger/book';
import { createKeyedWrites } from '../ledger/keyed-writes';
import { LEDGER_LISTS } from '../ledger/lists';
import { enterDueExpenses } from '../ledger/recurring-expenses';
import { PageQuery } from '../page-query';
import { demand } from '../staff-rights';

const PATH = '/api/recurring-expenses';

const Expense = z.object({
  description: z.string().trim().min(1).max(500),
  amount: z.number().positive().transform(toCents),
  frequency: z.literal([0, 1]),
  paymentMethod: z.literal(Object.values(METHOD)),
});
const NewExpense = Expense.extend({ firstDueDate: z.iso.date() });
const ChangedExpense = Expense.extend({ nextDueDate: z.iso.date(), isActive: z.boolean() });

type ExpenseRequest = FastifyRequest<{ Params: { id: string } }>;

export const addRecurringExpenses: Area = (api, world, sessions) => {
  api.addHook('onRequest', async () => {
    for (const company of world.companies) {
      enterDueExpenses(bookOf(company, world), todayAt(company), world.now);
    }
  });
  const once = createKeyedWrites(world, sessions);

  api.get(PATH, async (request) => {
    const { company, member } = sessions.staff(request);
    demand(member, 'ledger.transactions.read');
    const page = world.journal.page<RecurringExpense>(
      company,
      LEDGER_LISTS.recurringExpenses,
      PageQuery.parse(request.query),
    );
    return { ...page, changed: page.changed.map((row) => ({ ...row, amount: fromCents(row.amount) })) };
  });

  api.post(PATH, async (request) =>
    once(request, ({ book, member }) => {
      demand(member, 'ledger.transactions.create');
      const { firstDueDate: nextDueDate, ...expense } = NewExpense.parse(request.body);
      book.recurringExpenses.push({ ...expense, id: randomUUID(), nextDueDate, isActive: true });
    }),
  );

  api.put(`${PATH}/:id`, async (request: ExpenseRequest) =>
    once(request, ({ book, member }) => {
      demand(member, 'ledger.transactions.create');
      const expense = book.recurringExpenses.find(({ id }) => id === request.params.id);
      if (!expense) throw new ApiError(404, 'RECURRING_EXPENSE_NOT_FOUND');
      Object.assign(expense, ChangedExpense.parse(request.body));
    }),
  );
};
