import { useGlobalSearchParams, usePathname } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';

import { useCashGate } from '#/features/staff/cash/data/use-cash-gate';
import { type CashAccessFlags, useCompanyClock } from '#/modules/accounts';
import { blocksScreen, isLeftToOthers } from '#/modules/cash';
import { useCompanySettingsRead } from '#/queries/company-settings/use-company-settings';
import { dateParameter } from '#/ui/format/address-parameters';

import { GateWindow } from './gate-window';

interface CashGateProps {
  companyId: string;
  access: CashAccessFlags;
}

/** Covers the app until the register's books are in order, for those who open the register. */
export function CashGate({ companyId, access }: CashGateProps) {
  const { today } = useCompanyClock();
  const { settings, isPending } = useCompanySettingsRead(companyId);
  // A company without a register would be asked for a moment to open it.
  const { step, recheck } = useCashGate(companyId, today, settings.requiresCashRegister, !isPending);
  const mustSettle = step !== null && step.kind !== 'clear' && !isLeftToOthers(step, access);

  const path = usePathname();
  const date = dateParameter(useGlobalSearchParams().date) ?? today;
  const recheckUnsettled = useEffectEvent(() => mustSettle && void recheck());
  useEffect(() => {
    recheckUnsettled();
  }, [path]);

  const billedDate = ['/cobros', '/cobro'].includes(path) ? date : null;
  // Whoever has charged the last visit of an earlier day first sees how that went.
  const isChargeShown = path === '/cobro' && step?.kind === 'close-prior' && step.date === date;
  if (!mustSettle || isChargeShown || !blocksScreen(step, billedDate)) return null;
  return <GateWindow companyId={companyId} step={step} today={today} canReopen={access.reopen} />;
}
