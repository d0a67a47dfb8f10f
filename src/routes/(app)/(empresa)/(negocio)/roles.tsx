export { RolesSection as default } from '#/features/staff/roles/roles-section';
