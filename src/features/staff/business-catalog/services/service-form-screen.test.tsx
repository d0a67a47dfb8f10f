/*
 * Checks that an open service form survives a refetch in which its service has disappeared. The
 * screen runs with a faked router and container, whose catalog first holds the service and then
 * doesn't.
 */
import 'react-native-gesture-handler/jestSetup';

import Ionicons from '@expo/vector-icons/Ionicons';
import { act, render, screen } from '@testing-library/react-native';

import { useAccountsStore } from '#/modules/accounts';
import { withContainer } from '#/testing/with-container';

import { ServiceFormScreen } from './service-form-screen';

/**
 * The mock prefix lets the hoisted jest.mock factory below refer to it.
 */
const mockDismissTo = jest.fn();
jest.mock('expo-router', () => ({
  useRouter: () => ({ dismissTo: mockDismissTo }),
  useNavigation: () => ({}),
  useIsFocused: () => true,
  useFocusEffect: (effect: () => void) => jest.requireActual('react').useEffect(effect, [effect]),
  useLocalSearchParams: () => ({ serviceId: 'cut' }),
}));
jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);

beforeAll(() => Ionicons.loadFont());

test('a service that is deleted meanwhile stays in its form', async () => {
  useAccountsStore.setState({
    active: { kind: 'company', companyId: 'salon' },
    companySession: { companyId: 'salon', permissions: ['services.update'], modules: {} } as never,
  });
  const service = { id: 'cut', name: 'Corte', description: '', price: 12.345, durationMinutes: 75 };
  const catalog = { services: [service], categories: [], currency: 'COP', showPrices: true };
  const getCatalog = jest.fn(async () => catalog as never);
  // The settings sync never settles, so it can't change anything during the test.
  const { wrapper, client } = withContainer({
    getMyBusinessCatalogUseCase: { execute: getCatalog },
    getLocalCompanySettingsUseCase: { execute: async () => null },
    syncCompanySettingsUseCase: { execute: () => new Promise(() => {}) },
  });
  render(<ServiceFormScreen />, { wrapper });
  // Waits for the first catalog read; the form is absent before it. That 75 is found as an input's
  // value shows that the duration stands in the typing field.
  await screen.findByDisplayValue('Corte');
  screen.getByDisplayValue('75');

  // Must come after the form has appeared, or there would be no service to open it with.
  getCatalog.mockResolvedValue({ ...catalog, services: [] } as never);
  await act(() => client.refetchQueries({ queryKey: ['business'] }));
  screen.getByDisplayValue('Corte');
  expect(mockDismissTo).not.toHaveBeenCalled();
});
