export { VerifyCode as default } from '#/features/auth/verify-code';
