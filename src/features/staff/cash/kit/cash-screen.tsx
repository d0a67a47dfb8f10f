import type { ComponentProps } from 'react';

import { ClientsScreen } from '#/ui/business/clients-screen';

/** The frame of the cash screens. */
export function CashScreen(props: ComponentProps<typeof ClientsScreen>) {
  return <ClientsScreen backTestID="cash-back" {...props} />;
}
