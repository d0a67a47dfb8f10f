import { CompanyClientDtoSchema, PendingChargeDtoSchema } from './client-schemas';
import {
  ClientPackageDtoSchema,
  PackageTemplateDtoSchema,
  toPackageTemplateRequest,
} from './package-schemas';
import { WaitlistEntryDtoSchema } from './waitlist-schemas';

const terms = {
  id: 'p',
  name: 'Ten cuts',
  maxServices: 10,
  discountType: 0,
  value: -15,
  isInclude: true,
  status: 0,
  serviceIds: ['cut'],
};

test.each([
  [' Ana  María ', '+573001112233', 'Ana  María', '+573001112233'],
  ['  ', '', null, null],
  [null, null, null, null],
])('a client called %j with the phone %j', (name, phone, keptName, keptPhone) => {
  const client = {
    id: 'row',
    clientId: 'ana',
    name,
    phone,
    language: null,
    firstSeenAt: '2026-01-01T10:00:00Z',
    isBlocked: false,
    blockReason: null,
  };
  expect(CompanyClientDtoSchema.parse(client)).toEqual({ ...client, name: keptName, phone: keptPhone });
});

test('a template is read and written back as the server has it', () => {
  const template = PackageTemplateDtoSchema.parse({
    ...terms,
    durationType: 3,
    translations: { en: { name: 'Ten', updatedAt: 't' } },
  });
  expect(template).toEqual({
    id: 'p',
    name: 'Ten cuts',
    maxServices: 10,
    discountType: 'percentage',
    value: -15,
    isInclude: true,
    serviceIds: ['cut'],
    durationDays: 30,
    active: true,
    textChangedAt: '',
    translations: { en: { name: 'Ten', description: null, updatedAt: 't' } },
  });
  const { id: _, ...request } = { ...terms, durationType: 3 };
  expect(toPackageTemplateRequest(template)).toEqual(request);
  expect(
    toPackageTemplateRequest({
      ...template,
      value: 15,
      discountType: 'amount',
      durationDays: null,
      active: false,
    }),
  ).toEqual({ ...request, discountType: 1, durationType: null, status: 1 });
});

test('what a client holds and owes', () => {
  const held = { clientId: 'ana', packageTemplateId: 't', startAt: 'a', endAt: 'b', usedCount: 2 };
  const read = ClientPackageDtoSchema.parse({ ...terms, ...held, status: 1, discountType: 1 });
  expect(read).toMatchObject({ templateId: 't', active: false, discountType: 'amount', value: -15 });
  expect(ClientPackageDtoSchema.safeParse({ ...terms, ...held, discountType: 2 }).success).toBe(false);

  const charge = {
    bookingGroupId: 'g',
    transactionId: 't',
    clientId: null,
    serviceDate: '2026-01-01',
    totalCharged: 30,
    totalPaid: 10,
  };
  const { data } = PendingChargeDtoSchema.safeParse({ ...charge, remainingBalance: 20 });
  expect(data).toEqual({ ...charge, remaining: 20 });
});

test('the times of a waiting list lose their seconds, its numbers become words', () => {
  const entry = {
    id: 'w',
    clientId: 'ana',
    clientName: 'Ana',
    serviceId: 'cut',
    serviceName: 'Cut',
    employeeId: null,
    employeeName: null,
    fromDate: '2026-01-01',
    fromTime: '09:30:00',
    toDate: '2026-01-01',
    toTime: '12:00',
    status: 1,
    offeredDate: null,
    offeredStartTime: null,
    offeredEmployeeName: null,
    createdAt: 't1',
    updatedAt: 't2',
  };
  const offer = {
    offerId: 'o',
    employeeId: 'luz',
    employeeName: null,
    date: '2026-01-01',
    startTime: '10:00:00',
    endTime: '10:30:00',
    status: 2,
    notifiedAt: 't',
    respondedAt: null,
  };
  expect(WaitlistEntryDtoSchema.parse({ ...entry, offers: [offer] })).toMatchObject({
    fromTime: '09:30',
    toTime: '12:00',
    state: 'offered',
    offeredStartTime: null,
    offers: [{ startTime: '10:00', endTime: '10:30', outcome: 'declined' }],
  });
  expect(WaitlistEntryDtoSchema.safeParse({ ...entry, status: 6, offers: [] }).success).toBe(false);
});
