export { PackageTemplatesSection as default } from '#/features/package-templates/package-templates-section';
