import { applyEdits } from './profile-edits';

const ana = { name: 'Ana', email: null, phone: '573001112233' };
const nobody = { name: null, email: null, phone: null };

test.each([
  ['nothing typed', ana, null, null, ['Ana', '573001112233', 'same', 'valid']],
  ['spaces around the name', ana, ' Ana ', null, ['Ana', '573001112233', 'same', 'valid']],
  [
    'the phone written in another way',
    ana,
    null,
    '+57 300 111 2233',
    ['Ana', '573001112233', 'same', 'valid'],
  ],
  ['another name beside the stored phone', ana, 'Eva ', null, ['Eva', '573001112233', 'changed', 'valid']],
  ['an emptied name', ana, ' ', null, ['', '573001112233', 'changed', 'invalid']],
  ['a phone of seven digits', ana, null, '5730011', ['Ana', '5730011', 'changed', 'invalid']],
  ['a first name and phone', nobody, 'Ana', '57300111', ['Ana', '57300111', 'changed', 'valid']],
  ['typing before anything was loaded', undefined, 'Ana', '57300111', ['Ana', '57300111', 'same', 'valid']],
])('%s', (_case, profile, name, phone, expected) => {
  const result = applyEdits(profile, { name, phone });
  expect([
    result.name,
    result.phone,
    result.isChanged ? 'changed' : 'same',
    result.isValid ? 'valid' : 'invalid',
  ]).toEqual(expected);
});
