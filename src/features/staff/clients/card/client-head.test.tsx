import { render } from '@testing-library/react-native';

import { useAccountsStore } from '#/modules/accounts';

import { ClientHead } from './client-head';

test('a client counts from the day that it was at the company, and speaks a language that has a name or none', () => {
  useAccountsStore.setState({
    active: { kind: 'company', companyId: 'salon' },
    companySession: { companyId: 'salon', timeZone: 'America/Bogota' } as never,
  });
  const client = {
    id: 'row',
    clientId: 'ana',
    name: 'Ana',
    phone: '573001112233',
    language: 'pt',
    firstSeenAt: '2026-06-01T02:00:00Z',
    isBlocked: false,
    blockReason: null,
  };
  const { getByText, rerender } = render(<ClientHead client={client} />);
  getByText('+573001112233');
  getByText('Cliente desde mayo de 2026');
  rerender(<ClientHead client={{ ...client, language: 'fr' }} />);
  getByText('+573001112233 · Français');
});
