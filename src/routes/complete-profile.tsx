export { CompleteProfile as default } from '#/features/consumers/auth/complete-profile';
