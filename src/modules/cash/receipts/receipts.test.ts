import { SqliteRowStore } from '#/core/database/row-store';
import { HttpClient } from '#/core/http/http-client';
import { createCashModule } from '#/modules/cash/create-cash-module';
import { loopbackServer } from '#/testing/loopback-server';

import type { ReceiptRequest, StatementRequest } from './receipt-requests';

const ledger = loopbackServer();
const token = `.${btoa(JSON.stringify({ companyId: 'salon' }))}.`;
function receipts() {
  const client = new HttpClient(ledger.url, { getValidAccessToken: async () => token });
  const clients = { staffHttpClient: client, ledgerHttpClient: client };
  const ledgerBaseUrl = 'https://ledger.test/v1/';
  return createCashModule({ ...clients, ledgerBaseUrl, rowStore: new SqliteRowStore() }, {} as never);
}

test.each([
  ['/r/abc', 'https://ledger.test/r/abc'],
  ['r/abc', 'https://ledger.test/v1/r/abc'],
])('the path %s opens %s', async (path, address) => {
  ledger.answer = ({ url }) => ({ body: url.endsWith('/link') ? { path, expiresAt: 't' } : { id: 'a/b' } });
  const request = { kind: 'movements', from: '2026-03-01', to: '2026-03-31' } as const;
  expect(await receipts().getReceiptLinkUseCase.execute('salon', request, 'Salon')).toBe(address);
  expect(ledger.requests[1]).toMatchObject({ method: 'POST', url: '/api/receipts/a%2Fb/link', body: '' });
});

const party = { partyType: 1, partyId: 'luz' };
const named = { partyName: 'Luz', companyName: 'Salon' };

test.each<[ReceiptRequest, string, object]>([
  [
    { kind: 'charge', transactionId: 't', clientId: 'ana', date: 'd' },
    '',
    { transactionId: 't', partyType: 2, partyId: 'ana', kind: 1, companyName: 'Salon', date: 'd' },
  ],
  [
    { kind: 'payment', transactionId: 't', employeeId: 'luz', date: 'd' },
    '',
    { transactionId: 't', ...party, kind: 0, companyName: 'Salon', date: 'd' },
  ],
  [
    { kind: 'monthly', employeeId: 'luz', name: 'Luz', date: 'd' },
    '/monthly',
    { ...party, ...named, date: 'd' },
  ],
  [
    { kind: 'cutoff', employeeId: 'luz', cutoffId: 'c', name: 'Luz' },
    '/cutoff',
    { employeeId: 'luz', cutoffId: 'c', ...named },
  ],
  [{ kind: 'my-monthly', name: 'Luz', date: 'd' }, '/my-monthly', { ...named, date: 'd' }],
  [{ kind: 'my-commissions', name: 'Luz', date: 'd' }, '/my-commissions-report', { ...named, date: 'd' }],
  [
    { kind: 'movements', from: 'a', to: 'b' },
    '/business-movements-report',
    { from: 'a', to: 'b', companyName: 'Salon' },
  ],
])('%j is made at /api/receipts%s', async (request, path, body) => {
  ledger.answer = () => ({ body: {} });
  await expect(receipts().getReceiptLinkUseCase.execute('salon', request, 'Salon')).rejects.toThrow('id');
  expect(ledger.requests.map(({ url, body: sent }) => [url, JSON.parse(sent)])).toEqual([
    [`/api/receipts${path}`, body],
  ]);
});

test('a statement goes to a whole phone number, as it was given', async () => {
  const send = (phone: string, of: 'monthly' | 'cutoff') => {
    const about = of === 'monthly' ? { kind: of, date: 'd' } : { kind: of, cutoffId: 'c' };
    const request = { ...about, employeeId: 'luz', name: 'Luz', phone } as StatementRequest;
    return receipts().sendStatementWhatsAppUseCase.execute('salon', request, 'Salon');
  };
  ledger.answer = () => ({});
  await expect(send('+12 34 56', 'monthly')).rejects.toMatchObject({ field: 'description' });
  await send('+12 34 567', 'monthly');
  await send('1234567', 'cutoff');
  const sent = { employeeId: 'luz', ...named };
  expect(ledger.requests.map(({ url, body }) => [url, JSON.parse(body)])).toEqual([
    ['/api/receipts/monthly/send-whatsapp', { ...sent, date: 'd', artistPhone: '+12 34 567' }],
    ['/api/receipts/cutoff/send-whatsapp', { ...sent, cutoffId: 'c', artistPhone: '1234567' }],
  ]);
});
