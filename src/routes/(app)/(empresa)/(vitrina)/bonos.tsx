export { PackageTemplatesSection as default } from '#/features/staff/package-templates/package-templates-section';
