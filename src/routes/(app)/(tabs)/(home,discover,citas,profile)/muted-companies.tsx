export { MutedCompaniesScreen as default } from '#/features/shared/moderation/muted-companies-screen';
