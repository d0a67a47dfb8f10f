import { toggleSelection } from './toggle-selection';

test('what is chosen is taken out, and what is new comes last', () => {
  expect(toggleSelection(['a', 'b'], 'c')).toEqual(['a', 'b', 'c']);
  expect(toggleSelection(['a', 'b'], 'a')).toEqual(['b']);
});
