export { MyArtistsScreen as default } from '#/features/staff/business-catalog/artists/my-artists-screen';
