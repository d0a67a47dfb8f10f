import { randomUUID } from 'node:crypto';

import { z } from 'zod';

import { tell } from '../agenda';
import { ApiError } from '../api-error';
import type { Area } from '../area';
import { createBook } from '../ledger/book';
import { toSlug } from '../neighbours';
import { photosIn } from '../photo-in';
import { languageOf } from '../reader';
import { newCompany } from '../salons';
import { postCategories } from '../trades';
import type { World } from '../world';

const MAX_PHOTOS = 5;
const STATUSES = { pending: 0, approved: 1, rejected: 2 };

const Form = z.object({
  name: z.string().min(1).max(200),
  description: z.string().min(1),
  categoryIds: z.array(z.string()).min(1),
  latitude: z.coerce.number().min(-90).max(90),
  longitude: z.coerce.number().min(-180).max(180),
  contactWhatsApp: z.string().regex(/^\d{8,15}$/),
  instagram: z.string().min(1),
  address: z.string().min(5).max(200),
});

/** What a consumer asks for who has a business. */
export interface Application extends z.infer<typeof Form> {
  id: string;
  personId: string;
  status: keyof typeof STATUSES;
  rejectionReason: string | null;
  photos: { id: string; photoBlobId: string }[];
}

declare module '../world' {
  interface World {
    /** One for each consumer at the most. */
    applications: Application[];
  }
}

const Review = z.object({ answer: z.enum(['approve', 'reject']), reason: z.string().optional() });

export const addCompanyApplications: Area = (api, world, sessions) => {
  world.applications = [];
  const ofPerson = (id: string) => world.applications.find(({ personId }) => personId === id);

  api.get('/api/posts/categories/all', async (request) => postCategories(languageOf(request)));

  api.get('/api/company-applications/mine', async (request, reply) => {
    const application = ofPerson(sessions.consumer(request).id);
    return application ? toDto(application) : reply.code(204).send();
  });

  api.post('/api/company-applications', async (request) => {
    const { id: personId } = sessions.consumer(request);
    const former = ofPerson(personId);
    if (former?.status === 'approved') throw new ApiError(409, 'APPLICATION_ALREADY_APPROVED');
    if (former?.status === 'pending') throw new ApiError(409, 'APPLICATION_UNDER_REVIEW');
    const files = photosIn(request, 'files');
    if (files.length > MAX_PHOTOS) throw new ApiError(400, 'TOO_MANY_PHOTOS');
    const form = request.body as FormData;
    const fields = Object.keys(Form.shape).map((name) => [name, form.get(name)]);
    const application: Application = {
      ...Form.parse({ ...Object.fromEntries(fields), categoryIds: form.getAll('categoryIds') }),
      id: former?.id ?? randomUUID(),
      personId,
      status: 'pending',
      rejectionReason: null,
      photos: files.map((file) => {
        const photoBlobId = randomUUID();
        world.uploadedPhotos.set(photoBlobId, file);
        return { id: randomUUID(), photoBlobId };
      }),
    };
    world.applications = [...world.applications.filter((other) => other !== former), application];
    return toDto(application);
  });

  /** For trying by hand: answers all applications that wait. */
  api.get('/demo/applications', async ({ query }) => {
    const { answer, reason } = Review.parse(query);
    const pending = world.applications.filter(({ status }) => status === 'pending');
    for (const application of pending) {
      if (answer === 'approve') approve(application, world);
      else reject(application, world, reason);
    }
    return { [answer]: pending.map(({ name }) => name) };
  });
};

/** The company is there from then on, and whoever asked for it runs it. */
export function approve(application: Application, world: World): void {
  application.status = 'approved';
  openCompany(application, world);
  tellOf(application, world, 'CompanyApplicationApproved');
}

export function reject(application: Application, world: World, reason: string | null = null): void {
  Object.assign(application, { status: 'rejected', rejectionReason: reason });
  tellOf(application, world, 'CompanyApplicationRejected');
}

/** A company has the id of the application that it came from. */
function tellOf({ id: companyId, personId }: Application, world: World, type: string): void {
  tell(world, { personId, companyId, type });
}

function openCompany(application: Application, world: World): void {
  const { id, personId, name, description, address, latitude, longitude, contactWhatsApp } = application;
  world.books.set(id, createBook());
  world.companies.push(
    newCompany(personId, {
      id,
      name,
      slug: `${toSlug(name)}-${id.slice(0, 4)}`,
      timeFormat: '12h',
      whatsApp: contactWhatsApp,
      description,
      address,
      position: { latitude, longitude },
    }),
  );
}

function toDto({ personId: _, status, ...application }: Application) {
  return { ...application, status: STATUSES[status] };
}
