export { PromotionsSection as default } from '#/features/staff/promotions/promotions-section';
