export { MovementsSection as default } from '#/features/cash/movements/movements-section';
