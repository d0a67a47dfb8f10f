export { ArtistScreen as default } from '#/features/cash/artists/artist-screen';
