import { applyEdits } from './profile-edits';

const ana = { name: 'Ana', email: null, phone: '573001112233' };
const nobody = { name: null, email: null, phone: null };

test.each([
  ['nothing typed', ana, null, null, {}, 'valid'],
  ['spaces around the name', ana, ' Ana ', null, {}, 'valid'],
  ['the phone written in another way', ana, null, '+57 300 111 2233', {}, 'valid'],
  ['another name beside the stored phone', ana, 'Eva ', null, { name: 'Eva' }, 'valid'],
  ['another phone and the same name', ana, 'Ana', '57300111', { phone: '57300111' }, 'valid'],
  ['an emptied name', ana, ' ', null, { name: '' }, 'invalid'],
  ['a phone of seven digits', ana, null, '5730011', { phone: '5730011' }, 'invalid'],
  ['a first name and phone', nobody, 'Ana', '57300111', { name: 'Ana', phone: '57300111' }, 'valid'],
])('%s', (_case, profile, name, phone, changes, validity) => {
  const result = applyEdits(profile, { name, phone });
  expect(result).toEqual({
    changes,
    isChanged: Object.keys(changes).length > 0,
    isValid: validity === 'valid',
  });
});

test('nothing is changed before anything was loaded', () => {
  expect(applyEdits(undefined, { name: 'Ana', phone: '57300111' }).isChanged).toBe(false);
});
