export { ArtistFormScreen as default } from '#/features/staff/business-catalog/artists/artist-form-screen';
