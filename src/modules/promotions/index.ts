export { createPromotionsModule } from './create-promotions-module';
export { InvalidPromotionError, type PromotionProblem } from './invalid-promotion-error';
export {
  emptyRule,
  NEW_PROMOTION,
  normalizeRule,
  PROMOTION_DESCRIPTION_MAX,
  PROMOTION_NAME_MAX,
  rangeProblem,
  ruleProblem,
} from './promotion-rules';
export {
  type Promotion,
  type PromotionDraft,
  type PromotionRule,
  PROMOTIONS_COLLECTION,
} from './promotion-schemas';
export { hoursAxis, spreadHours } from './rule-hours';
export { rulesToTick } from './rules-to-tick';
export { joinWindow, splitWindow, WHOLE_DAY_END, WHOLE_DAY_START } from './rule-window';
export type { PromotionSave } from './save-promotion-use-case';
