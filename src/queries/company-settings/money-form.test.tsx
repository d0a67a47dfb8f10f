import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { type CompanySettings, DEFAULT_COMPANY_SETTINGS } from '#/modules/finance';
import { withContainer } from '#/testing/with-container';
import { AppText } from '#/ui/kit/app-text';

import { MoneyForm } from './money-form';
import { companySettingsKey } from './settings-keys';
import { useFormMoney } from './use-form-money';

const settings = (numberFormat: CompanySettings['numberFormat']) => ({
  ...DEFAULT_COMPANY_SETTINGS,
  numberFormat,
});

function Form() {
  return <AppText>{useFormMoney().money(30_000)}</AppText>;
}

test('a form waits until it is known how the company writes amounts, and keeps to that', async () => {
  const sync = jest.fn<Promise<CompanySettings>, []>().mockRejectedValue(new TypeError('offline'));
  const { client, wrapper } = withContainer({
    getLocalCompanySettingsUseCase: { execute: async () => null },
    syncCompanySettingsUseCase: { execute: sync },
  });
  render(
    <MoneyForm companyId="salon">
      <Form />
    </MoneyForm>,
    { wrapper },
  );
  const retry = await screen.findByText('Intentar de nuevo');
  sync.mockResolvedValue(settings('comma_thousands'));
  fireEvent.press(retry);
  await screen.findByText('$ 30,000');

  sync.mockResolvedValue(settings('dot_thousands'));
  await act(() => client.refetchQueries({ queryKey: companySettingsKey('salon') }));
  expect(client.getQueryData(companySettingsKey('salon'))).toMatchObject({ numberFormat: 'dot_thousands' });
  screen.getByText('$ 30,000');
});
