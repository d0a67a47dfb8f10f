import * as Location from 'expo-location';

import { discoverMode } from './discover-mode';
import { formatCityName } from './format-city-name';
import { geoCellCenter, toGeoCell } from './geo-cell';
import { resolveCityName } from './resolve-city-name';
import { resolveGeoCell } from './resolve-geo-cell';

jest.mock('expo-location');

const phone = jest.mocked(Location);
const position = (latitude: number, longitude: number) =>
  ({ coords: { latitude, longitude } }) as Location.LocationObject;
const permission = (status: string, canAskAgain = true) =>
  phone.getForegroundPermissionsAsync.mockResolvedValue({
    status,
    canAskAgain,
    granted: status === 'granted',
  } as Location.LocationPermissionResponse);

beforeEach(() => {
  jest.resetAllMocks();
  permission('granted');
});

test.each([
  { at: [4.6097, -74.0817], cell: { lat: 92, lon: -1482 } },
  // A double divides this to a little less than 3.
  { at: [0.15, -0.01], cell: { lat: 2, lon: -1 } },
])('$at lies in $cell', ({ at: [latitude = 0, longitude = 0], cell }) => {
  expect(toGeoCell({ latitude, longitude })).toEqual(cell);
});

test('the middle of a cell', () => {
  expect(geoCellCenter({ lat: 808, lon: -1482 })).toEqual({
    latitude: 40.425000000000004,
    longitude: -74.075,
  });
});

test.each([
  ['denied', true, { status: 'undetermined' }],
  ['denied', false, { status: 'denied' }],
  ['undetermined', true, { status: 'undetermined' }],
])('permission %s, may ask again: %s', async (status, canAskAgain, resolution) => {
  permission(status, canAskAgain);
  expect(await resolveGeoCell()).toEqual(resolution);
  expect(phone.getCurrentPositionAsync).not.toHaveBeenCalled();
});

test('the device is asked where it is unless it knows from a short while ago, and not for long', async () => {
  const granted = { status: 'granted', cell: { lat: 92, lon: -1482 } };
  phone.getLastKnownPositionAsync.mockResolvedValueOnce(position(4.6097, -74.0817));
  expect(await resolveGeoCell()).toEqual(granted);
  expect(phone.getLastKnownPositionAsync).toHaveBeenCalledWith({ maxAge: 600_000 });
  expect(phone.getCurrentPositionAsync).not.toHaveBeenCalled();

  phone.getCurrentPositionAsync.mockResolvedValueOnce(position(4.6097, -74.0817));
  expect(await resolveGeoCell()).toEqual(granted);

  phone.getCurrentPositionAsync.mockRejectedValueOnce(new Error('GPS off'));
  expect(await resolveGeoCell()).toEqual({ status: 'unavailable' });

  jest.useFakeTimers();
  phone.getCurrentPositionAsync.mockReturnValueOnce(new Promise(() => {}));
  const late = resolveGeoCell();
  await jest.advanceTimersByTimeAsync(8_000);
  expect(await late).toEqual({ status: 'unavailable' });
  jest.useRealTimers();
});

test('the city is looked up by the middle of the cell, never by the position', async () => {
  phone.getLastKnownPositionAsync.mockResolvedValue(position(4.6097, -74.0817));
  const place = { city: null, subregion: 'Santa Fe De Bogotá', region: 'Cundinamarca' };
  phone.reverseGeocodeAsync.mockResolvedValueOnce([place as Location.LocationGeocodedAddress]);
  expect(await resolveCityName()).toBe('Santa Fe de Bogotá, Cundinamarca');
  expect(phone.reverseGeocodeAsync.mock.calls).toEqual([[{ latitude: 4.625, longitude: -74.075 }]]);

  phone.reverseGeocodeAsync.mockRejectedValueOnce(new Error('no geocoder'));
  expect(await resolveCityName()).toBeNull();
});

test.each([
  ['San Juan De Los Lagos', 'Jalisco', 'San Juan de los Lagos, Jalisco'],
  ['Villa Del Mar', 'Villa Del Mar', 'Villa del Mar'],
  ['La Plata', null, 'La Plata'],
  ['Villa La', null, 'Villa La'],
  ['Villa  Del Mar', null, 'Villa  Del Mar'],
  [null, 'Norte De Santander', 'Norte de Santander'],
  ['', '', null],
])('city %j in region %j is %j', (city, region, name) => {
  expect(formatCityName(city, region)).toBe(name);
});

test.each([
  [true, true, false, 'global-nothing-nearby'],
  [true, false, false, 'nearby'],
  [false, false, true, 'nearby'],
  [false, false, false, 'global-no-location'],
])('cell %s, nothing near %s, cell pending %s: %s', (hasCell, nearbyEmpty, locationPending, mode) => {
  expect(discoverMode({ hasCell, nearbyEmpty, locationPending })).toBe(mode);
});
