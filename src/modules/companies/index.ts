export { createCatalogModule } from './create-catalog-module';
export type { FollowedCompany } from './delta-followed-companies-repository';
export { DEFAULT_NEARBY_RADIUS_KM, NEARBY_RADIUS_OPTIONS_KM } from './nearby-radius';
export { discoverMode } from './place/discover-mode';
export { resolveCityName } from './place/resolve-city-name';
export { cellOf, type GeoCellResolution, resolveGeoCell } from './place/resolve-geo-cell';
export { sortFollowedCompanies } from './sort-followed-companies';
