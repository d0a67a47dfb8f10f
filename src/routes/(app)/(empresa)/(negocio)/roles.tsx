export { RolesSection as default } from '#/features/roles/roles-section';
