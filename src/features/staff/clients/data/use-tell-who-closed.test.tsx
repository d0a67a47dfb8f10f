import 'react-native-gesture-handler/jestSetup';

import Ionicons from '@expo/vector-icons/Ionicons';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { type ReactElement, useState } from 'react';
import { Text } from 'react-native';

import { HttpError } from '#/core/http/http-error';
import { UnknownOutcomeError } from '#/core/query/settle-write';
import { AssignPackageSheet } from '#/features/staff/clients/packages/assign-package-sheet';
import { BlockClientSheet } from '#/features/staff/clients/sheets/block-client-sheet';
import { EditClientSheet } from '#/features/staff/clients/sheets/edit-client-sheet';
import { NewClientSheet } from '#/features/staff/clients/sheets/new-client-sheet';
import { AddWaitlistSheet } from '#/features/staff/clients/waitlist/add-waitlist-sheet';
import { useAccountsStore } from '#/modules/accounts';
import type { AgendaAccess } from '#/modules/agenda';
import type { CompanyClient, PackageTemplate } from '#/modules/clients';
import { agendaReads } from '#/testing/agenda-reads';
import { catalogService } from '#/testing/catalog-service';
import { withContainer } from '#/testing/with-container';
import { useAlertQueue } from '#/ui/kit/show-alert';

jest.mock('expo-router', () => ({ useIsFocused: () => true }));
jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);

beforeAll(() => Ionicons.loadFont());
// Late in the evening nobody can wait for that day any more.
beforeEach(() => jest.useFakeTimers({ now: new Date(2026, 2, 2, 9), advanceTimers: true }));

const client = { clientId: 'zoe', name: 'Zoe', phone: null, language: 'es' } as CompanyClient;
const agenda = { owner: { companyId: 'salon', scope: 'company' }, context: {} } as AgendaAccess;
const template = { id: 'cuts', name: 'Cuts', durationDays: 30, value: 10, active: true } as PackageTemplate;
const services = [{ serviceId: 'cut', price: 30, durationMinutes: 45 }];
const ana = { id: 'ana', name: 'Ana', photoBlobId: null, services };
const catalog = { categories: [], services: [catalogService('cut')], employees: [ana] };
const session = {
  companyId: 'salon',
  fullService: true,
  permissions: ['bookings.create'],
  disabledModules: [],
};

interface Sheet {
  companyId: string;
  onClose: () => void;
}

test.each<[string, string[], (sheet: Sheet, isOpen: boolean) => ReactElement | false]>([
  [
    'client-new',
    [],
    (sheet, isOpen) => (
      <NewClientSheet
        {...sheet}
        visible={isOpen}
        suggested={{ name: 'Zoe', phone: '' }}
        onCreated={() => {}}
      />
    ),
  ],
  ['client-edit', [], (sheet, isOpen) => isOpen && <EditClientSheet {...sheet} client={client} />],
  ['client-block', [], (sheet, isOpen) => isOpen && <BlockClientSheet {...sheet} client={client} />],
  [
    'assign-package',
    ['assign-package-cuts'],
    (sheet, isOpen) =>
      isOpen && (
        <AssignPackageSheet
          {...sheet}
          client={{ clientId: 'zoe', name: 'Zoe' }}
          today="2026-03-02"
          money={String}
        />
      ),
  ],
  [
    'waitlist-add',
    ['waitlist-service-cut'],
    ({ onClose }, isOpen) =>
      isOpen && (
        <AddWaitlistSheet agenda={agenda} client={{ clientId: 'zoe', name: 'Zoe' }} onClose={onClose} />
      ),
  ],
])('an open «%s» says itself that it failed; of a closed one, an alert does', async (id, choices, sheet) => {
  useAlertQueue.setState([], true);
  useAccountsStore.setState({
    active: { kind: 'company', companyId: 'salon' },
    companySession: session as never,
  });
  let fail = (_error: Error) => {};
  const write = { execute: jest.fn(() => new Promise<never>((_, reject) => (fail = reject))) };
  const gives = <Data,>(data: Data) => ({ execute: async () => data });
  const { wrapper } = withContainer({
    ...agendaReads({}),
    syncCatalogUseCase: gives(catalog),
    getLocalPackageTemplatesUseCase: gives([template]),
    syncPackageTemplatesUseCase: gives([template]),
    syncClientsUseCase: gives([]),
    syncClientPackagesUseCase: gives([]),
    syncStaffWaitlistUseCase: gives([]),
    addClientUseCase: write,
    updateClientUseCase: write,
    setClientBlockUseCase: write,
    assignClientPackageUseCase: write,
    addToStaffWaitlistUseCase: write,
  });
  function Screen() {
    const [isOpen, setOpen] = useState(true);
    return (
      <>
        <Text onPress={() => setOpen(true)}>Open</Text>
        {sheet({ companyId: 'salon', onClose: () => setOpen(false) }, isOpen)}
      </>
    );
  }
  const save = async () => {
    write.execute.mockClear();
    fireEvent.press(screen.getByTestId(`${id}-save`));
    await waitFor(() => expect(write.execute).toHaveBeenCalled());
  };
  render(<Screen />, { wrapper });
  for (const choice of choices) fireEvent.press(await screen.findByTestId(choice));

  await save();
  await act(async () => fail(new HttpError(500, null, '')));
  await screen.findByText('No se pudo guardar. Inténtalo de nuevo.');
  expect(useAlertQueue.getState()).toEqual([]);

  await save();
  fireEvent.press(screen.getByTestId(`${id}-close`));
  fireEvent.press(screen.getByText('Open'));
  await act(async () => fail(new UnknownOutcomeError()));
  const title = 'No sabemos si quedó hecho. Míralo antes de intentarlo de nuevo.';
  await waitFor(() => expect(useAlertQueue.getState()).toMatchObject([{ title, message: 'Zoe' }]));
  expect(screen.getByTestId(`${id}-cancel`)).toBeEnabled();
});
