export { CompanyPrivacyPage as default } from '#/features/company-settings/company-privacy-page';
