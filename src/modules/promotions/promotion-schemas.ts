import { z } from 'zod';

import { TextTranslationsDtoSchema } from '#/core/texts/translated-text';

/** What the server calls the list in its change notices. */
export const PROMOTIONS_COLLECTION = 'promotions';

const TARGETS = ['category', 'service'] as const;
const SCHEDULES = ['fixed', 'recurring', 'always'] as const;
const UNITS = ['percent', 'amount'] as const;

const status = z.literal([0, 1]);
/** Times are those on the salon's wall: text, which no time zone moves. */
const wallTime = (length: number) =>
  z
    .string()
    .nullable()
    .transform((text) => text?.slice(0, length) || null);

const PromotionRuleDtoSchema = z
  .object({
    id: z.string(),
    targetType: z.literal([0, 1]).transform((code) => TARGETS[code]),
    targetId: z.string(),
    scheduleMode: z.literal([0, 1, 2]).transform((code) => SCHEDULES[code]),
    startAt: wallTime('YYYY-MM-DDTHH:MM'.length),
    endAt: wallTime('YYYY-MM-DDTHH:MM'.length),
    daysOfWeek: z.array(z.number()),
    allDay: z.boolean(),
    startTime: wallTime('HH:MM'.length),
    endTime: wallTime('HH:MM'.length),
    discountType: z.literal([0, 1]).transform((code) => UNITS[code]),
    value: z.number(),
    status,
    index: z.number(),
    isInclude: z.boolean(),
  })
  .transform((rule) => ({
    index: rule.index,
    rule: {
      /** Null until it is saved. */
      id: rule.id as string | null,
      target: rule.targetType,
      /** Of a category or a service; empty while none is chosen. */
      targetId: rule.targetId,
      schedule: rule.scheduleMode,
      /** From its time on the first day to its time on the last one (YYYY-MM-DDTHH:MM). */
      startAt: rule.startAt,
      endAt: rule.endAt,
      /** The weekdays of a recurring rule, from 0 (Sunday). */
      days: rule.daysOfWeek,
      allDay: rule.allDay,
      /** The hours (HH:MM) of a recurring rule that doesn't hold all day. */
      startTime: rule.startTime,
      endTime: rule.endTime,
      kind: rule.value < 0 ? ('discount' as const) : ('surcharge' as const),
      unit: rule.discountType,
      magnitude: Math.abs(rule.value),
      active: rule.status === 0,
      /** False: the staff tick it by hand on the booking. */
      applyByDefault: rule.isInclude,
    },
  }));

export const PromotionDtoSchema = z
  .object({
    id: z.string(),
    name: z.string(),
    description: z.string(),
    status,
    rules: z.array(PromotionRuleDtoSchema),
    /** A translation from before it is out of date. */
    textChangedAt: z.string().default(''),
    translations: TextTranslationsDtoSchema,
  })
  .transform(({ status: code, rules, ...promotion }) => ({
    ...promotion,
    active: code === 0,
    rules: rules.sort((a, b) => a.index - b.index).map(({ rule }) => rule),
  }));

export type Promotion = z.output<typeof PromotionDtoSchema>;
export type PromotionRule = Promotion['rules'][number];

/** What is edited of a promotion. */
export type PromotionDraft = Pick<Promotion, 'name' | 'description' | 'active' | 'rules'>;

/** The server replaces all rules, and gives them ids anew. */
export function toPromotionRequest({ name, description, active, rules }: PromotionDraft) {
  return {
    name,
    description,
    status: active ? 0 : 1,
    rules: rules.map((rule, index) => ({
      targetType: TARGETS.indexOf(rule.target),
      targetId: rule.targetId,
      scheduleMode: SCHEDULES.indexOf(rule.schedule),
      startAt: withSeconds(rule.startAt),
      endAt: withSeconds(rule.endAt),
      daysOfWeek: rule.days,
      allDay: rule.allDay,
      startTime: withSeconds(rule.startTime),
      endTime: withSeconds(rule.endTime),
      discountType: UNITS.indexOf(rule.unit),
      value: rule.kind === 'discount' ? -rule.magnitude : rule.magnitude,
      status: rule.active ? 0 : 1,
      index,
      isInclude: rule.applyByDefault,
    })),
  };
}

function withSeconds(time: string | null): string | null {
  return time && `${time}:00`;
}
