export { MyArtistsScreen as default } from '#/features/business-catalog/artists/my-artists-screen';
