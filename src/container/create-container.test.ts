import { createContainer } from './create-container';
import { joinServices } from './join-services';

test('no service hides another of the same name', () => {
  expect(() => joinServices({ a: 1, b: 1 }, { c: 2 }, { b: 3 })).toThrow('b');
  expect(createContainer('')).toHaveProperty('syncEngine');
});
