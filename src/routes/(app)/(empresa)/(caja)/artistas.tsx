export { ArtistsSection as default } from '#/features/staff/cash/artists/artists-section';
