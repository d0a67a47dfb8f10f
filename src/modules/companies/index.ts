export { createCatalogModule } from './create-catalog-module';
export { NEARBY_RADIUS_OPTIONS_KM } from './nearby-radius';
