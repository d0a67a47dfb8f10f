export { MyVisitsScreen as default } from '#/features/visits/my-visits-screen';
