export { CompanySettingsPage as default } from '#/features/company-settings/company-settings-page';
