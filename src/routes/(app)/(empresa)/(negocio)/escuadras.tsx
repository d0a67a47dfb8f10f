export { SquadsSection as default } from '#/features/squads/squads-section';
