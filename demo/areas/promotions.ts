import { randomUUID } from 'node:crypto';

import type { FastifyRequest } from 'fastify';
import { z } from 'zod';

import { ApiError } from '../api-error';
import type { Area } from '../area';
import { demandTranslatable } from '../companies';
import type { Company, Promotion } from '../records';
import { demand } from '../staff-rights';

const PROMOTIONS = '/api/admin/promotions';

const name = z.string().trim().min(1).max(200);
const description = z.string().max(500);
const Status = z.literal([0, 1]);
/** Prices are compared with these as texts, so none may lack its seconds. */
const WallTime = z.iso.datetime({ local: true, precision: 0 }).nullable();
const ClockTime = z.iso.time({ precision: 0 }).nullable();

const Rule = z
  .object({
    targetType: z.literal([0, 1]),
    targetId: z.string(),
    scheduleMode: z.literal([0, 1, 2]),
    startAt: WallTime,
    endAt: WallTime,
    daysOfWeek: z.array(z.int().min(0).max(6)),
    allDay: z.boolean(),
    startTime: ClockTime,
    endTime: ClockTime,
    discountType: z.literal([0, 1]),
    value: z.number(),
    status: Status,
    index: z.int().min(0),
    isInclude: z.boolean(),
  })
  .refine(({ scheduleMode, startAt, endAt, daysOfWeek, allDay, startTime, endTime }) => {
    if (scheduleMode === 0) return startAt && endAt && startAt < endAt;
    if (scheduleMode === 2) return true;
    return daysOfWeek.length > 0 && (allDay || (startTime && endTime && startTime < endTime));
  });
const Body = z.object({ name, description, status: Status, rules: z.array(Rule).min(1) });
const Translation = z.object({ name, description: description.nullable() });

type PromotionRequest = FastifyRequest<{ Params: { id: string; language: string } }>;

/** What changes a company's prices for a time. Whoever books or charges a service pays what it makes of them. */
export const addPromotions: Area = (api, world, sessions) => {
  function pick(request: PromotionRequest): { company: Company; promotion: Promotion } {
    const { company, member } = sessions.staff(request);
    demand(member, 'promotions.update');
    const promotion = company.promotions.find(({ id }) => id === request.params.id);
    if (!promotion) throw new ApiError(404, 'PROMOTION_NOT_FOUND');
    return { company, promotion };
  }

  /** A rule keeps the id of the one in whose place it comes: bookings name it. */
  function read(request: FastifyRequest, former: Promotion['rules'] = []) {
    const { rules, ...values } = Body.parse(request.body);
    return {
      ...values,
      rules: rules.map((rule, index) => ({ ...rule, id: former[index]?.id ?? randomUUID() })),
    };
  }

  api.post(PROMOTIONS, async (request) => {
    const { company, member } = sessions.staff(request);
    demand(member, 'promotions.create');
    const promotion: Promotion = {
      ...read(request),
      id: randomUUID(),
      textChangedAt: world.now(),
      translations: {},
    };
    company.promotions.push(promotion);
    return promotion;
  });

  api.put(`${PROMOTIONS}/:id`, async (request: PromotionRequest) => {
    const { promotion } = pick(request);
    const values = read(request, promotion.rules);
    if (values.name !== promotion.name || values.description !== promotion.description) {
      promotion.textChangedAt = world.now();
    }
    return Object.assign(promotion, values);
  });

  api.put(`${PROMOTIONS}/:id/translations/:language`, async (request: PromotionRequest, reply) => {
    const { company, promotion } = pick(request);
    const { language } = request.params;
    demandTranslatable(company, language);
    const translation = { ...Translation.parse(request.body), updatedAt: world.now() };
    promotion.translations = { ...promotion.translations, [language]: translation };
    return reply.code(204).send();
  });

  api.delete(`${PROMOTIONS}/:id`, async (request: PromotionRequest, reply) => {
    const { company, promotion } = pick(request);
    company.promotions = company.promotions.filter((other) => other !== promotion);
    return reply.code(204).send();
  });
};
