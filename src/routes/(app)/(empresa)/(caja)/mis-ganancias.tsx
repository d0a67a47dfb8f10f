export { MyEarningsSection as default } from '#/features/staff/cash/earnings/my-earnings-section';
