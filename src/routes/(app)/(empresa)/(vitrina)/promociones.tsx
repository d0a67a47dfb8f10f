export { PromotionsSection as default } from '#/features/promotions/promotions-section';
