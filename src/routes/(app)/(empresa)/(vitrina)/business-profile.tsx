export { BusinessProfileSection as default } from '#/features/shared/company-profile/business-profile-section';
