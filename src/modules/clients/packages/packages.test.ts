import type { ClientPackage, PackageTemplate } from '#/modules/clients/records/package-schemas';

import { packageAssignment, periodEnd } from './package-assignment';
import { clientsWithActivePackage, packagesOf, packageState, packageUsage } from './package-state';
import { packagesToTick } from './packages-to-tick';
import {
  assignableTemplates,
  editPackageTemplate,
  packageTemplateInput,
  sortTemplates,
} from './package-templates';

const TODAY = '2026-03-10';
const held = (changes: Partial<ClientPackage>): ClientPackage => ({
  id: 'p',
  clientId: 'ana',
  templateId: 't',
  name: 'Ten',
  startAt: '2026-03-01',
  endAt: '2026-03-31',
  maxServices: 4,
  usedCount: 1,
  discountType: 'percentage',
  value: -15,
  isInclude: true,
  active: true,
  serviceIds: [],
  ...changes,
});
const template = (changes: Partial<PackageTemplate> = {}): PackageTemplate => ({
  id: 't',
  name: 'Ten',
  durationDays: null,
  maxServices: null,
  discountType: 'percentage',
  value: -15,
  isInclude: true,
  active: true,
  serviceIds: [],
  textChangedAt: '',
  translations: {},
  ...changes,
});

test.each<[Partial<ClientPackage>, string, number | null]>([
  [{}, 'active', 0.25],
  [{ startAt: TODAY, endAt: TODAY }, 'active', 0.25],
  [{ maxServices: null, usedCount: 99 }, 'active', null],
  [{ startAt: '2026-03-11' }, 'upcoming', 0.25],
  [{ startAt: '2026-03-11', usedCount: 5 }, 'used-up', 1],
  [{ maxServices: 0, usedCount: 0 }, 'used-up', null],
  [{ endAt: '2026-03-09', usedCount: 4 }, 'expired', 1],
  [{ endAt: '2026-03-09', active: false }, 'inactive', 0.25],
])('a package with %j is %s and used by %j', (changes, state, usage) => {
  expect([packageState(held(changes), TODAY), packageUsage(held(changes))]).toEqual([state, usage]);
});

test('a client’s packages begin with what can be used, and of that with what ends first', () => {
  const packages = [
    held({ id: 'expired', endAt: '2026-03-09' }),
    held({ id: 'upcoming', startAt: '2026-03-11', endAt: '2026-03-12' }),
    held({ id: 'later' }),
    held({ id: 'sooner', endAt: '2026-03-20' }),
    held({ id: 'eva’s', clientId: 'eva', endAt: '2026-03-09' }),
  ];
  const ids = packagesOf(packages, 'ana', TODAY).map(({ id }) => id);
  expect(ids).toEqual(['sooner', 'later', 'upcoming', 'expired']);
  expect(clientsWithActivePackage(packages, TODAY)).toEqual(new Set(['ana']));
});

test.each<[boolean, Partial<ClientPackage>]>([
  [true, {}],
  [true, { serviceIds: ['dye', 'cut'] }],
  [false, { serviceIds: ['dye'] }],
  [false, { isInclude: true }],
  [false, { clientId: 'eva' }],
  [false, { usedCount: 4 }],
  [false, { endAt: '2026-03-09' }],
  [false, { startAt: '2026-03-11' }],
  [true, { id: 'had', usedCount: 4, endAt: '2026-03-09', active: false, serviceIds: ['dye'] }],
])('%s: a package with %j can be ticked by hand', (canBeTicked, changes) => {
  const booking = { clientId: 'ana', serviceId: 'cut', date: TODAY, packageIds: ['had'] };
  expect(packagesToTick([held({ isInclude: false, ...changes })], booking)).toHaveLength(Number(canBeTicked));
});

test.each([
  ['2024-01-15', 1, '2024-02-14'],
  ['2024-05-01', 6, '2024-10-31'],
  ['2024-01-01', 12, '2024-12-31'],
  ['2024-01-29', 1, '2024-02-28'],
  ['2024-01-30', 1, '2024-02-29'],
  ['2024-01-31', 1, '2024-02-29'],
  ['2025-01-31', 1, '2025-02-28'],
  ['2024-03-31', 1, '2024-04-30'],
  ['2024-11-30', 3, '2025-02-28'],
])('from %s on, %i months end on %s', (startAt, months, end) => {
  expect(periodEnd(startAt, months)).toBe(end);
});

test.each<[Partial<PackageTemplate> | null, string, string, object]>([
  [null, TODAY, TODAY, { reason: 'template' }],
  [{ active: false }, '', '', { reason: 'template' }],
  [{}, TODAY, '2026-03-09', { reason: 'dates' }],
  [{}, '2026-3-10', TODAY, { reason: 'dates' }],
  [{}, TODAY, '', { reason: 'dates' }],
  [{}, TODAY, TODAY, { templateId: 't', startAt: TODAY, endAt: TODAY }],
  [{ durationDays: 30 }, '', '', { templateId: 't', startAt: null, endAt: null }],
])('the template %j from %j to %j is assigned as %j', (changes, startAt, endAt, expected) => {
  const assign = () => packageAssignment(changes && template(changes), startAt, endAt);
  if ('reason' in expected) expect(assign).toThrow(expect.objectContaining(expected));
  else expect(assign()).toEqual(expected);
});

test('an edited template is cleaned, or refused by its first fault', () => {
  const draft = editPackageTemplate(template(), {});
  expect(draft).toMatchObject({ name: 'Ten', value: 15 });
  const faults = [
    [{ name: ' ', value: 0 }, 'name'],
    [{ value: NaN }, 'value'],
    [{ value: 100.5 }, 'percent'],
    [{ maxServices: 0 }, 'max'],
  ] as const;
  for (const [changes, field] of faults) {
    expect(() => packageTemplateInput({ ...draft, ...changes })).toThrow(expect.objectContaining({ field }));
  }
  expect(packageTemplateInput({ ...draft, value: 100 }).value).toBe(100);
  const long = { name: ` ${'a'.repeat(250)}`, value: 1000, serviceIds: ['a', 'b', 'a'] };
  expect(packageTemplateInput({ ...draft, ...long, discountType: 'amount' })).toMatchObject({
    name: 'a'.repeat(200),
    value: 1000,
    serviceIds: ['a', 'b'],
  });
});

test('templates are listed by name, the switched off ones last or not at all', () => {
  const templates = ['Óleo', 'zen', 'oleo', 'Baño'].map((name) =>
    template({ name, active: name !== 'Baño' }),
  );
  const names = (list: PackageTemplate[]) => list.map(({ name }) => name);
  expect(names(assignableTemplates(templates))).toEqual(['Óleo', 'oleo', 'zen']);
  expect(names(sortTemplates(templates))).toEqual(['Óleo', 'oleo', 'zen', 'Baño']);
});
