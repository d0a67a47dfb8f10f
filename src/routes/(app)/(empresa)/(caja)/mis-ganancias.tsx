export { MyEarningsSection as default } from '#/features/cash/earnings/my-earnings-section';
