import { randomUUID } from 'node:crypto';

import type { LineType } from '../../src/modules/cash/ledger/ledger-schemas';
import type { Company } from '../records';
import type { World } from '../world';

/** As the app numbers them. The reserve lies outside of the register. */
export const METHOD = { cash: 0, card: 1, credit: 2, reserve: 3 } as const;
export type Method = (typeof METHOD)[keyof typeof METHOD];

/** The business's own money, everybody with whom it deals by name, and the rest of the world. */
export type Account = 'money' | `employee/${string}` | `client/${string}` | 'world';

/** Amounts are whole cents. */
export interface Move {
  type: LineType;
  from: Account;
  to: Account;
  amount: number;
  method: Method | null;
  description: string;
  /** The group of the bookings that it is for. */
  visitId?: string;
  /** What a charge or a commission is for. */
  service?: ChargedService;
}

export interface ChargedService {
  bookingId: string;
  employeeId: string;
  employeeName: string;
  clientName: string;
  shortCode: string;
  description: string;
  startTime: string;
  price: number;
  registeredPrice: number;
  commission: number;
  commissionNote: string | null;
}

/** What goes from one account leaves it for another: the book always balances, and every figure comes from here. */
export interface Entry extends Move {
  id: string;
  /** Of all that was entered, and is cancelled, together. */
  transactionId: string;
  /** The register's day that it belongs to. */
  date: string;
  createdAt: string;
  /** When it was entered, or reversed. */
  changedAt: string;
  isReversal: boolean;
  isReversed: boolean;
}

export interface Book {
  entries: Entry[];
  registers: Register[];
  cutoffs: Cutoff[];
  recurringExpenses: RecurringExpense[];
  /** By transaction. */
  attachments: Map<string, File>;
  /** What the artists want to earn in a month. */
  goals: Map<string, number>;
}

/** A day's cash, from opening it to counting it. */
export interface Register {
  id: string;
  date: string;
  openingAmount: number;
  isOpen: boolean;
  discrepancyNote: string | null;
}

/** What an artist was owed after a payment that settled an account. */
export interface Cutoff {
  id: string;
  employeeId: string;
  date: string;
  remainingBalance: number;
}

export interface RecurringExpense {
  id: string;
  description: string;
  amount: number;
  /** 0: each week, 1: each month. */
  frequency: 0 | 1;
  nextDueDate: string;
  paymentMethod: Method;
  isActive: boolean;
}

export function createBook(): Book {
  return {
    entries: [],
    registers: [],
    cutoffs: [],
    recurringExpenses: [],
    attachments: new Map(),
    goals: new Map(),
  };
}

export function bookOf({ id }: Company, { books }: World): Book {
  return books.get(id)!;
}

interface When {
  date: string;
  createdAt: string;
  changedAt?: string;
}

/** Gives the transaction's id. */
export function enter(
  { entries }: Book,
  { date, createdAt, changedAt = createdAt }: When,
  moves: readonly Move[],
  transactionId: string = randomUUID(),
): string {
  for (const move of moves) {
    const when = { transactionId, date, createdAt, changedAt };
    entries.push({ ...move, ...when, id: randomUUID(), isReversal: false, isReversed: false });
  }
  return transactionId;
}

/** Nothing is ever deleted: what is cancelled goes back, on the day of the cancellation. */
export function reverse({ entries }: Book, { date, createdAt }: When, cancelled: readonly Entry[]): void {
  for (const entry of cancelled) {
    Object.assign(entry, { isReversed: true, changedAt: createdAt });
    const when = { date, createdAt, changedAt: createdAt };
    const back = { from: entry.to, to: entry.from, isReversal: true, isReversed: false };
    entries.push({ ...entry, ...when, ...back, id: randomUUID() });
  }
}

export function isInForce({ isReversal, isReversed }: Entry): boolean {
  return !isReversal && !isReversed;
}

/** What an entry means to an account: the business counts the money that comes in, others what they are owed. */
export function amountFor(account: Account, { from, to, amount }: Entry): number {
  const gain = (to === account ? amount : 0) - (from === account ? amount : 0);
  return account === 'money' || gain === 0 ? gain : -gain;
}

export function balanceOf({ entries }: Pick<Book, 'entries'>, account: Account): number {
  return entries.reduce((sum, entry) => sum + amountFor(account, entry), 0);
}

/** The first service that an entry is about. */
export function serviceOf({ entries }: Book, { service, transactionId }: Entry): ChargedService | undefined {
  return service ?? entries.find((other) => other.transactionId === transactionId && other.service)?.service;
}

export function toCents(amount: number): number {
  return Math.round(amount * 100);
}

export function fromCents(cents: number): number {
  return cents / 100;
}
