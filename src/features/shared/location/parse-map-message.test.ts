import { parseMapMessage } from './parse-map-message';

test.each([
  ['{"type":"ready","more":1}', { type: 'ready' }],
  [
    '{"type":"move","latitude":90,"longitude":-180,"more":1}',
    { type: 'move', latitude: 90, longitude: -180 },
  ],
  ['{"type":"move","latitude":"4.6","longitude":-74.1}', null],
  ['{"type":"move","latitude":91,"longitude":-74.1}', null],
  ['{"type":"move","latitude":4.6}', null],
  ['{"type":"open"}', null],
  ['null', null],
  ['window.close()', null],
])('the map page says %s', (text, message) => expect(parseMapMessage(text)).toEqual(message));
