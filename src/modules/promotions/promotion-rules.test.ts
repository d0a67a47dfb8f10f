import { toMinutes, toTime } from '#/ui/format/times';

import { emptyRule, normalizeRule, promotionInput, ruleProblem } from './promotion-rules';
import { PromotionDtoSchema, type PromotionRule, toPromotionRequest } from './promotion-schemas';
import { rulesToTick } from './rules-to-tick';
import { hoursAxis, spreadHours } from './rule-hours';

const cut = { target: 'service', targetId: 'cut', magnitude: 10 } as const;
const weekly = { schedule: 'recurring' as const, days: [1], allDay: false };
const window = (startAt: string | null, endAt: string | null) =>
  ({ schedule: 'fixed', startAt, endAt }) as const;

test.each<[string | null, Partial<PromotionRule>]>([
  ['target', { targetId: '', magnitude: 0 }],
  ['value', { magnitude: 0, unit: 'amount' }],
  ['value', { magnitude: NaN }],
  [null, { magnitude: 100 }],
  ['percent', { magnitude: 100.5 }],
  [null, { magnitude: 150, kind: 'surcharge' }],
  ['days', { ...weekly, days: [], allDay: true }],
  [null, { ...weekly, allDay: true }],
  ['hours', weekly],
  ['hours', { ...weekly, startTime: '09:00', endTime: '09:00' }],
  [null, { ...weekly, startTime: '09:00', endTime: '18:00' }],
  ['window', window('2026-03-10T18:00', null)],
  ['window-time', window('2026-03-10T18:00', '2026-03-10T18:00')],
  ['window-day', window('2026-03-10T18:00', '2026-03-09T23:00')],
  [null, window('2026-03-10T18:00', '2026-03-11T09:00')],
])('%s is the problem of a rule with %j', (problem, rule) => {
  expect(ruleProblem({ ...emptyRule(), ...cut, ...rule })).toBe(problem);
});

test.each<[boolean, Partial<PromotionRule>]>([
  [true, cut],
  [true, { target: 'category', targetId: 'hair' }],
  [false, { target: 'category', targetId: 'cut' }],
  [false, { ...cut, applyByDefault: true }],
  [false, { ...cut, active: false }],
  [true, { ...cut, ...weekly, startTime: '09:00', endTime: '18:00' }],
  [false, { ...cut, ...weekly, startTime: '09:00', endTime: '10:00' }],
  [false, { ...cut, ...weekly, days: [2], allDay: true }],
  [true, { ...cut, ...window('2026-03-09T10:00', '2026-03-09T18:00') }],
  [false, { ...cut, ...window('2026-03-09T10:15', '2026-03-10T18:00') }],
  [true, { ...cut, id: 'had', active: false, targetId: 'dye' }],
])('%s: a rule with %j can be ticked by hand on a Monday at ten', (canBeTicked, rule) => {
  const rules = [{ ...emptyRule(), id: 'rule', applyByDefault: false, ...rule }];
  const promotion = {
    id: 'p',
    name: 'P',
    description: '',
    active: true,
    textChangedAt: '',
    translations: {},
  };
  const booking = { serviceId: 'cut', categoryId: 'hair', date: '2026-03-09', startTime: '10:00' };
  const found = rulesToTick([{ ...promotion, rules }], { ...booking, ruleIds: ['had'] });
  expect(found).toHaveLength(Number(canBeTicked));
});

test('a rule is saved without what belongs to another schedule', () => {
  const rule = { ...emptyRule(), ...window('a', 'b'), days: [5, 1, 3], startTime: '09:00', endTime: '18:00' };
  const none = { startAt: null, endAt: null, days: [], allDay: false, startTime: null, endTime: null };
  expect(normalizeRule({ ...rule, schedule: 'always' })).toMatchObject(none);
  expect(normalizeRule(rule)).toMatchObject({ ...none, startAt: 'a', endAt: 'b' });
  const days = { days: [1, 3, 5], allDay: true };
  expect(normalizeRule({ ...rule, schedule: 'recurring' })).toMatchObject({ ...none, ...days });
});

test('a draft loses what is too much, and names the first problem', () => {
  const rules = [{ ...emptyRule(), ...cut }];
  const draft = { name: ` ${'n'.repeat(250)} `, description: ' d ', active: true, rules };
  expect(promotionInput(draft)).toMatchObject({ name: 'n'.repeat(200), description: 'd' });
  expect(() => promotionInput({ ...draft, name: ' ', rules: [] })).toThrow('name');
  expect(() => promotionInput({ ...draft, rules: [] })).toThrow('rules');
  expect(() => promotionInput({ ...draft, rules: [...rules, emptyRule()] })).toThrow('target');
});

test.each([
  ['10:00', '10:05', 'start', '10:00', '10:15'],
  ['19:50', '19:55', 'start', '19:45', '20:00'],
  ['10:00', '10:05', 'end', '09:50', '10:05'],
  ['08:05', '08:10', 'end', '08:00', '08:15'],
  ['09:00', '18:00', 'end', '09:00', '18:00'],
] as const)('%s to %s, of which the %s was moved, become %s to %s', (start, end, moved, from, to) => {
  const spread = spreadHours(toMinutes(start), toMinutes(end), moved, 480, 1200);
  expect([toTime(spread.start), toTime(spread.end)]).toEqual([from, to]);
});

test.each([
  [null, null, 8, 20],
  ['09:00', '18:00', 8, 20],
  ['06:30', '22:15', 6, 23],
  ['00:00', '23:59', 0, 24],
])('hours from %s to %s are chosen between %i and %i', (startTime, endTime, start, end) => {
  expect(hoursAxis(startTime, endTime)).toEqual({ start: start * 60, end: end * 60 });
});

test('a promotion is read and written back as the server has it', () => {
  const rule = {
    targetType: 1,
    targetId: 'cut',
    scheduleMode: 0,
    daysOfWeek: [],
    allDay: false,
    startAt: '2025-03-10T09:30:00',
    endAt: '2025-03-12T18:00:00',
    startTime: null,
    endTime: '',
    discountType: 0,
    value: -10,
    status: 0,
    isInclude: true,
  };
  const dear = { ...rule, endTime: '18:00:00', discountType: 1, value: 25.5, status: 1, index: 0 };
  const promotion = PromotionDtoSchema.parse({
    id: 'p',
    name: 'P',
    description: '',
    status: 1,
    rules: [
      { ...rule, id: 'second', index: 1 },
      { ...dear, id: 'first' },
    ],
  });
  expect(promotion).toMatchObject({ active: false, textChangedAt: '', translations: {} });
  expect(promotion.rules).toMatchObject([
    { id: 'first', kind: 'surcharge', unit: 'amount', magnitude: 25.5, active: false, endTime: '18:00' },
    { id: 'second', kind: 'discount', unit: 'percent', magnitude: 10, startAt: '2025-03-10T09:30' },
  ]);
  expect(toPromotionRequest(promotion)).toEqual({
    name: 'P',
    description: '',
    status: 1,
    rules: [dear, { ...rule, endTime: null, index: 1 }],
  });
});
