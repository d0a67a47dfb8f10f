export { SquadsSection as default } from '#/features/staff/squads/squads-section';
