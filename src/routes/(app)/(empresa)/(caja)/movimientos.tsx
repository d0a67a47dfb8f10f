export { MovementsSection as default } from '#/features/staff/cash/movements/movements-section';
