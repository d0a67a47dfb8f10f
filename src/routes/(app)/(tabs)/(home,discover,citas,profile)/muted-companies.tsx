export { MutedCompaniesScreen as default } from '#/features/moderation/muted-companies-screen';
