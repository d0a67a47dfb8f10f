import Ionicons from '@expo/vector-icons/Ionicons';
import { useState } from 'react';

import { useT } from '#/core/texts/use-t';
import { useCashAccess } from '#/features/staff/cash/data/use-cash-access';
import { useArtistAccount } from '#/features/staff/cash/data/use-ledger-reads';
import { useOpenReceipt } from '#/features/staff/cash/data/use-receipts';
import { CashScreen } from '#/features/staff/cash/kit/cash-screen';
import { MovementList } from '#/features/staff/cash/movement-list/movement-list';
import { useMovementCancellation } from '#/features/staff/cash/movement-list/use-movement-cancellation';
import type { AgendaAccess } from '#/modules/agenda';
import { useCompanySettings } from '#/queries/company-settings/use-company-settings';
import { useMoney } from '#/queries/company-settings/use-money';
import { BusinessButton } from '#/ui/business/business-button';
import { MonthStepper } from '#/ui/business/month-stepper';
import { NoEntries } from '#/ui/business/no-entries';
import { OfflineStrip } from '#/ui/business/offline-strip';
import { FailureText } from '#/ui/kit/failure-text';
import { Loading } from '#/ui/kit/loading';
import { BackTo } from '#/ui/layout/back-to';
import { useColors } from '#/ui/theme/use-colors';

import { ArtistActions } from './artist-actions';
import { ArtistFigures } from './artist-figures';
import { CutoffList } from './cutoff-list';
import { useArtistName } from './use-artist-name';

interface ArtistAccountProps {
  agenda: AgendaAccess;
  employeeId: string;
  today: string;
}

/** What the business and an artist have with each other. */
export function ArtistAccount({ agenda, employeeId, today }: ArtistAccountProps) {
  const { companyId } = agenda.owner;
  const t = useT();
  const { text } = useColors();
  const canWrite = useCashAccess()?.access.writePayments ?? false;
  const { companyName } = useCompanySettings(companyId);
  const { money } = useMoney(companyId);
  const artist = useArtistName(agenda, employeeId);
  const name = artist.name ?? (artist.isPending ? '' : '—');
  const [month, setMonth] = useState(today.slice(0, 7));
  const account = useArtistAccount(companyId, employeeId, today, month);
  const cancellation = useMovementCancellation(companyId, today);
  const receipt = useOpenReceipt(companyId, companyName);

  // Only the movements are those of a month: all else stays while another month is read.
  const [known, setKnown] = useState(account.data);
  if (account.data && account.data !== known) setKnown(account.data);

  if (artist.isUnknown) return <BackTo list="/artistas" />;
  const receiptFailure = receipt.isError && <FailureText>{t('quorvane.cash.pdf-failed')}</FailureText>;
  return (
    <CashScreen
      title={name}
      header={
        known &&
        (account.isSyncFailed || known.isPartlyOld) && <OfflineStrip text={t('quorvane.cash.offline')} />
      }
      scroll={false}
      testID="artist-account"
    >
      {!known && account.isPending ? (
        <Loading />
      ) : (
        <MovementList
          header={
            <>
              <ArtistFigures account={known} money={money} />
              {canWrite && <ArtistActions employeeId={employeeId} balance={known?.balance ?? null} />}
              <MonthStepper value={month} onChange={setMonth} max={today.slice(0, 7)} testID="artist-month" />
              <BusinessButton
                variant="secondary"
                icon={<Ionicons name="document-text-outline" size={18} color={text} />}
                title={t('quorvane.cash.artist.statement-pdf')}
                disabled={receipt.isPending || artist.isPending}
                onPress={() => receipt.mutate({ kind: 'monthly', employeeId, name, date: `${month}-01` })}
                testID="artist-statement"
              />
              {receiptFailure}
            </>
          }
          movements={account.data?.movements ?? []}
          // There is room for no more below all that.
          initialNumToRender={6}
          money={money}
          {...(canWrite && cancellation)}
          empty={
            <NoEntries
              // What the device holds may be another month's.
              read={{ ...account, isPending: !account.isSyncSettled, isError: account.isSyncFailed }}
              text={t('quorvane.cash.artist.no-movements')}
            />
          }
          footer={
            known && known.cutoffs.length > 0 ? (
              <>
                <CutoffList
                  cutoffs={known.cutoffs}
                  money={money}
                  isOpening={receipt.isPending}
                  onOpenReceipt={(cutoffId) => receipt.mutate({ kind: 'cutoff', employeeId, cutoffId, name })}
                />
                {receipt.variables?.kind === 'cutoff' && receiptFailure}
              </>
            ) : null
          }
          onRefresh={account.refetch}
          testID="artist-movements"
        />
      )}
    </CashScreen>
  );
}
