export { CompleteProfile as default } from '#/features/auth/complete-profile';
