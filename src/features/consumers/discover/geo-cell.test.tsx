import { focusManager } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { locationPermission, roughPosition } from '#/platform/location';
import { withContainer } from '#/testing/with-container';

import { useGeoCell } from './geo-cell';

jest.mock('#/platform/location');

test('whoever allows it in the system’s settings is found when they come back', async () => {
  jest.mocked(locationPermission).mockResolvedValueOnce('denied').mockResolvedValue('granted');
  jest.mocked(roughPosition).mockResolvedValue({ latitude: 4.6097, longitude: -74.0817 });
  const { client, wrapper } = withContainer({});
  const { result, unmount } = renderHook(() => useGeoCell().data, { wrapper });
  await waitFor(() => expect(result.current).toEqual({ status: 'denied' }));

  act(() => focusManager.setFocused(false));
  act(() => focusManager.setFocused(true));
  await waitFor(() => expect(result.current).toEqual({ status: 'granted', cell: { lat: 92, lon: -1482 } }));
  unmount();
  // What it keeps for ten minutes would hold the test up as long.
  client.clear();
});
