import { MAP_BASE_URL } from '#/core/config';

/** Whether an address may take the place of the map page. */
export function isAllowedMapNavigation(address: string): boolean {
  return address === 'about:blank' || address === MAP_BASE_URL || address.startsWith(`${MAP_BASE_URL}/`);
}
