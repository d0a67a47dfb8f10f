export { CompanySettingsScreen as default } from '#/features/staff/showcase/company-settings-screen';
