export { ShowcaseScreen as default } from '#/features/staff/showcase/showcase-screen';
