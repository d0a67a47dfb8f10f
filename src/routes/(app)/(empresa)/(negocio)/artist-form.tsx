export { ArtistFormScreen as default } from '#/features/business-catalog/artists/artist-form-screen';
