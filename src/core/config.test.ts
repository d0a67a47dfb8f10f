test('money goes to the API where the ledger has no address of its own', () => {
  process.env.EXPO_PUBLIC_API_BASE_URL = 'https://api.example.com/';
  const { LEDGER_API_BASE_URL } = jest.requireActual<typeof import('./config')>('./config');
  expect(LEDGER_API_BASE_URL).toBe('https://api.example.com');
});
