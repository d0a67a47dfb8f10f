import type { Promotion } from './records';
import { inDays } from './schedule';

type Rule = Promotion['rules'][number];

/** Estudio Norte's, one of them ticked by hand, and one over. */
export function createPromotions(): Promotion[] {
  const colorWeek = {
    scheduleMode: 0,
    startAt: `${inDays(-5)}T00:00:00`,
    endAt: `${inDays(9)}T23:59:00`,
  } as const;
  return [
    {
      ...promotion('semana-del-color', 'Semana del color', [
        { ...colorWeek, targetId: 'color', value: -20 },
        { ...colorWeek, targetId: 'raiz', value: -20 },
      ]),
      translations: { en: translation('Colour week'), fr: translation('Semaine de la couleur') },
    },
    promotion('manos-felices', 'Manos felices', [{ targetId: 'pedicure', discountType: 1, value: -8_000 }]),
    promotion('cliente-frecuente', 'Cliente frecuente', [
      { targetType: 0, targetId: 'cabello', value: -10, isInclude: false },
    ]),
    {
      ...promotion('aniversario', 'Aniversario', [{ targetType: 0, targetId: 'cabello', value: -15 }]),
      description: 'Cumplimos siete años.',
      status: 1,
    },
  ];
}

const WRITTEN_AT = '2026-06-01T10:00:00.000Z';
const translation = (name: string) => ({ name, description: null, updatedAt: WRITTEN_AT });

function promotion(id: string, name: string, rules: Partial<Rule>[]): Promotion {
  return {
    id,
    name,
    description: '',
    status: 0,
    rules: rules.map((rule, index) => ({
      id: `${id}-${index + 1}`,
      targetType: 1,
      targetId: '',
      scheduleMode: 2,
      startAt: null,
      endAt: null,
      daysOfWeek: [],
      allDay: false,
      startTime: null,
      endTime: null,
      discountType: 0,
      value: 0,
      status: 0,
      index,
      isInclude: true,
      ...rule,
    })),
    textChangedAt: WRITTEN_AT,
    translations: {},
  };
}
