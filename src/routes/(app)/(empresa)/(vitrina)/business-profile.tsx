export { BusinessProfileSection as default } from '#/features/company-profile/business-profile-section';
