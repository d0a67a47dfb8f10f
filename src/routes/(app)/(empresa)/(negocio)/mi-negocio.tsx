export { MyBusinessScreen as default } from '#/features/my-business/my-business-screen';
