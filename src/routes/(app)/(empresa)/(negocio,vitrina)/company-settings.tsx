export { CompanySettingsScreen as default } from '#/features/showcase/company-settings-screen';
