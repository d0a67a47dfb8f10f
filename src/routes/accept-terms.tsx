export { AcceptTerms as default } from '#/features/consumers/auth/accept-terms';
