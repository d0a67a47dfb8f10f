export { MyBusinessScreen as default } from '#/features/staff/my-business/my-business-screen';
