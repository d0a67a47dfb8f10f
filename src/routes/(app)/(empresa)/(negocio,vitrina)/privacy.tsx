export { CompanyPrivacyPage as default } from '#/features/staff/company-settings/company-privacy-page';
