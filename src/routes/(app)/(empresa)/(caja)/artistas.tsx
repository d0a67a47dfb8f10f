export { ArtistsSection as default } from '#/features/cash/artists/artists-section';
