export { AcceptTerms as default } from '#/features/auth/accept-terms';
