export type PromotionProblem =
  | 'name'
  | 'rules'
  | 'rule-changed'
  | 'target'
  | 'value'
  | 'percent'
  | 'days'
  | 'hours'
  | 'window'
  | 'window-day'
  | 'window-time';

export class InvalidPromotionError extends Error {
  override readonly name = 'InvalidPromotionError';

  constructor(readonly problem: PromotionProblem) {
    super(`Promoción inválida: ${problem}`);
  }
}
