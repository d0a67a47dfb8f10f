export { ArtistScreen as default } from '#/features/staff/cash/artists/artist-screen';
