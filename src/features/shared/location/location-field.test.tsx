import Ionicons from '@expo/vector-icons/Ionicons';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { openBrowserAsync } from 'expo-web-browser';
import { useState } from 'react';
import type { WebViewProps } from 'react-native-webview';

import { MAP_BASE_URL } from '#/core/config';
import type { GeoPoint } from '#/modules/company-content';
import { askForLocation, currentPosition } from '#/platform/location';

import { LocationField } from './location-field';

/** The page that shows, and what the app had it run. */
let page: WebViewProps;
const mockRun = jest.fn();
const mockDraw = (props: WebViewProps) => (page = props);

jest.mock('#/platform/location');
jest.mock('expo-web-browser');
jest.mock('react-native-webview', () => ({
  WebView: function WebView({ ref, ...props }: WebViewProps & { ref: React.Ref<unknown> }) {
    mockDraw(props);
    jest.requireActual('react').useImperativeHandle(ref, () => ({ injectJavaScript: mockRun }));
    return null;
  },
}));

beforeAll(() => Ionicons.loadFont());
beforeEach(() => {
  jest.useFakeTimers();
  jest.mocked(askForLocation).mockResolvedValue(true);
});
afterEach(() => {
  jest.useRealTimers();
  jest.resetAllMocks();
});

const say = (message: object) =>
  act(() => page.onMessage!({ nativeEvent: { data: JSON.stringify(message) } } as never));
const pass = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));

const marked = jest.fn();
function Form({ first = null }: { first?: GeoPoint | null }) {
  const [point, setPoint] = useState(first);
  const mark = (next: GeoPoint) => {
    marked(next);
    setPoint(next);
  };
  return <LocationField value={point} onChange={mark} />;
}

test('the map doesn’t wait for a position for ever, and takes a late one while no place is marked', async () => {
  let answer = (_position: GeoPoint) => {};
  const readLate = () => new Promise<GeoPoint>((resolve) => (answer = resolve));
  jest.mocked(currentPosition).mockImplementation(readLate);
  const { unmount } = render(<Form />);
  expect(screen.getByTestId('location-field-loading')).toBeTruthy();
  await pass(10);
  expect(screen.queryByTestId('location-field-loading')).toBeNull();

  say({ type: 'ready' });
  await act(async () => answer({ latitude: 6.2, longitude: -75.5 }));
  expect(mockRun.mock.calls).toEqual([['window.setPoint(6.2, -75.5); true;']]);

  unmount();
  render(<Form />);
  await pass(10);
  say({ type: 'move', latitude: 4.6, longitude: -74.1 });
  await act(async () => answer({ latitude: 6.2, longitude: -75.5 }));
  expect(marked).toHaveBeenLastCalledWith({ latitude: 4.6, longitude: -74.1 });
});

test('a map that never gets ready says so, and begins again where people left it', async () => {
  render(<Form first={{ latitude: 4.6, longitude: -74.1 }} />);
  expect(askForLocation).not.toHaveBeenCalled();
  say({ type: 'ready' });
  say({ type: 'move', latitude: 4.7, longitude: -74.2 });
  // The page knows of the user's own moves, until it loads again.
  expect(mockRun).not.toHaveBeenCalled();
  say({ type: 'ready' });
  expect(mockRun.mock.calls.splice(0)).toEqual([['window.setPoint(4.7, -74.2); true;']]);

  act(() => page.onError!({} as never));
  fireEvent.press(screen.getByTestId('location-map-retry'));
  await pass(20);
  fireEvent.press(screen.getByTestId('location-map-retry'));
  expect(page.source).toMatchObject({ html: expect.stringContaining('place([4.6, -74.1])') });
  say({ type: 'ready' });
  expect(mockRun.mock.calls).toEqual([['window.setPoint(4.7, -74.2); true;']]);
  expect(screen.queryByTestId('location-map-error')).toBeNull();
});

test('links lead to a browser, never to another page in place of the map', () => {
  jest.mocked(openBrowserAsync).mockResolvedValue({} as never);
  render(<Form first={{ latitude: 4.6, longitude: -74.1 }} />);
  const addresses = [
    'about:blank',
    MAP_BASE_URL,
    `${MAP_BASE_URL}/x`,
    `${MAP_BASE_URL}.example`,
    'https://a.example/',
  ];
  const allowed = addresses.map((url) => page.onShouldStartLoadWithRequest!({ url } as never));
  expect(allowed).toEqual([true, true, true, false, false]);
  expect(jest.mocked(openBrowserAsync).mock.calls).toEqual([['https://a.example/']]);
});
