import { type ComponentProps, Fragment, type ReactNode } from 'react';

import { useActingCompanySession } from '#/modules/accounts';
import { ClientsScreen } from '#/ui/business/clients-screen';
import { useIsPane } from '#/ui/layout/pane';

interface CompanyAdminPageProps extends Omit<ComponentProps<typeof ClientsScreen>, 'children' | 'testID'> {
  children: (companyId: string) => ReactNode;
}

/** The frame of what somebody sets up for the company that they act for, built anew for another one. */
export function CompanyAdminPage({ children, ...rest }: CompanyAdminPageProps) {
  const session = useActingCompanySession();
  const isPane = useIsPane();
  return (
    session && (
      <ClientsScreen
        {...rest}
        backTestID="company-admin-back"
        testID={isPane ? 'company-admin-pane' : 'company-admin'}
      >
        <Fragment key={session.companyId}>{children(session.companyId)}</Fragment>
      </ClientsScreen>
    )
  );
}
