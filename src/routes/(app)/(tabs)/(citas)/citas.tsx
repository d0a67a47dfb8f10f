export { MyVisitsScreen as default } from '#/features/consumers/visits/my-visits-screen';
