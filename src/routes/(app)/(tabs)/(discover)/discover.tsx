export { DiscoverScreen as default } from '#/features/consumers/discover/discover-screen';
