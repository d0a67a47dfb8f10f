export { VerifyCode as default } from '#/features/consumers/auth/verify-code';
