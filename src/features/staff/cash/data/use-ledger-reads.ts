import { useQueryClient } from '@tanstack/react-query';

import { useContainer } from '#/container/use-container';
import { readAhead } from '#/core/query/read-ahead';
import type {
  ArtistAccount,
  LedgerLine,
  LedgerPeriod,
  MovementsReport,
  RecurringExpense,
} from '#/modules/cash';
import { cashKey } from '#/queries/charge-statuses/cash-key';
import { useLedgerRead } from '#/queries/finance/use-ledger-read';

/** What the business took and paid from one date to another, and its services one by one. */
export function useMovementsReport(companyId: string, from: string, to: string, enabled = true) {
  const { getLocalMovementsReportUseCase, syncMovementsReportUseCase } = useContainer();
  return useLedgerRead<MovementsReport>(
    [...cashKey(companyId), 'report', from, to],
    () => getLocalMovementsReportUseCase.execute(companyId, from, to),
    () => syncMovementsReportUseCase.execute(companyId, from, to),
    enabled,
  );
}

/** The movements of the business's own account. */
export function useBusinessLines(
  companyId: string,
  period: LedgerPeriod,
  from: string,
  to: string,
  enabled = true,
) {
  const { getLocalBusinessLinesUseCase, syncBusinessLinesUseCase } = useContainer();
  return useLedgerRead<LedgerLine[]>(
    [...cashKey(companyId), 'business-lines', period, from, to],
    () => getLocalBusinessLinesUseCase.execute(companyId, period, from, to),
    () => syncBusinessLinesUseCase.execute(companyId, period, from, to),
    enabled,
  );
}

export function useRecurring(companyId: string, enabled = true) {
  const { getLocalRecurringUseCase, syncRecurringUseCase } = useContainer();
  return useLedgerRead<RecurringExpense[]>(
    [...cashKey(companyId), 'recurring'],
    () => getLocalRecurringUseCase.execute(companyId),
    () => syncRecurringUseCase.execute(companyId),
    enabled,
  );
}

const artistKey = (companyId: string, employeeId: string, month: string) => [
  ...cashKey(companyId),
  'artist',
  employeeId,
  month,
];

/** What an artist has with the business: the movements of a month (YYYY-MM), and the earnings as of `date`. */
export function useArtistAccount(companyId: string, employeeId: string, date: string, month: string) {
  const { getLocalArtistAccountUseCase, syncArtistAccountUseCase } = useContainer();
  return useLedgerRead<ArtistAccount>(
    artistKey(companyId, employeeId, month),
    () => getLocalArtistAccountUseCase.execute(companyId, employeeId, month),
    () => syncArtistAccountUseCase.execute(companyId, employeeId, date, month),
  );
}

/** Has the device read the account of an artist who is about to be opened. */
export function useArtistAhead(companyId: string, month: string): (employeeId: string) => void {
  const { getLocalArtistAccountUseCase } = useContainer();
  const client = useQueryClient();
  return (employeeId) => {
    const read = () => getLocalArtistAccountUseCase.execute(companyId, employeeId, month);
    readAhead(client, artistKey(companyId, employeeId, month), read).catch(() => {});
  };
}
