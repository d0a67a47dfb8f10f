import { checkApplication } from './check-application';
import type { ApplicationPhoto, CompanyApplicationDraft } from './company-application-draft';

const photo: ApplicationPhoto = { kind: 'existing', photo: { id: 'p1', photoBlobId: 'b1' } };
const draft: CompanyApplicationDraft = {
  name: ` ${'x'.repeat(200)} `,
  description: '\n Cortes y color ',
  categoryIds: ['a', 'b', 'a'],
  photos: [photo],
  location: { latitude: 4.6, longitude: -74.1 },
  contactWhatsApp: '+57 300-111-2233',
  instagram: '@Salon.Aurora',
  address: ' Calle 45   # 12-34 ',
};

test('an application is sent as it was meant', () => {
  expect(checkApplication(draft)).toEqual({
    ...draft,
    name: 'x'.repeat(200),
    description: 'Cortes y color',
    categoryIds: ['a', 'b'],
    contactWhatsApp: '573001112233',
    instagram: 'salon.aurora',
    address: 'Calle 45 # 12-34',
  });
});

test.each<[Partial<CompanyApplicationDraft>, { reason: string; max?: number }]>([
  [{ name: ' '.repeat(201), description: '' }, { reason: 'name-required' }],
  [{ name: 'x'.repeat(201) }, { reason: 'name-too-long', max: 200 }],
  [{ description: '\n', categoryIds: [] }, { reason: 'description-required' }],
  [{ description: 'x'.repeat(301) }, { reason: 'description-too-long', max: 300 }],
  [{ categoryIds: [], photos: [] }, { reason: 'category-required' }],
  [{ photos: [], location: null }, { reason: 'photo-required' }],
  [{ photos: Array(6).fill(photo) }, { reason: 'too-many-photos', max: 5 }],
  [{ location: null, contactWhatsApp: '' }, { reason: 'location-required' }],
  [{ location: { latitude: 91, longitude: 0 } }, { reason: 'location-required' }],
  [{ contactWhatsApp: '5730011', instagram: '' }, { reason: 'whatsapp-invalid' }],
  [{ instagram: ' @ ', address: '' }, { reason: 'instagram-invalid' }],
  [{ address: ' Cra ' }, { reason: 'address-invalid' }],
])('with %j it is refused: %j', (change, refusal) => {
  expect(() => checkApplication({ ...draft, ...change })).toThrow(expect.objectContaining(refusal));
});
