import { MAP_LIBRARY_URL, MAP_TILES_URL } from '#/core/config';
import type { GeoPoint } from '#/modules/company-content';

/** What Leaflet publishes for its version 1.9.4. */
const LEAFLET_CSS_INTEGRITY = 'sha256-p4NxAoJBhIIN+hmNHrzRCf9tD/miZyoHS5obTRR9BMY=';
const LEAFLET_JS_INTEGRITY = 'sha256-20nQCchB9co0qIjJZRGuk2/Z9VM+kNiyxNV1lvTlZBo=';

const OSM_COPYRIGHT_URL = 'https://www.openstreetmap.org/copyright';
const DEFAULT_MAP_CENTER: GeoPoint = { latitude: 4.6, longitude: -74.1 };
const DEFAULT_ZOOM = 5;
const POINT_ZOOM = 17;
const MAX_TILE_ZOOM = 19;

const POLICY = [
  "default-src 'none'",
  `script-src ${MAP_LIBRARY_URL}/ 'unsafe-inline'`,
  `style-src ${MAP_LIBRARY_URL}/ 'unsafe-inline'`,
  `img-src ${MAP_TILES_URL}/ ${MAP_LIBRARY_URL}/ data:`,
].join('; ');

/** A page with a map on which one point is marked. It says when it is ready, and where people put the point. */
export function buildLeafletHtml(point: GeoPoint | null): string {
  const marked = point && Number.isFinite(point.latitude) && Number.isFinite(point.longitude) ? point : null;
  const center = marked ?? DEFAULT_MAP_CENTER;
  const zoom = marked ? POINT_ZOOM : DEFAULT_ZOOM;
  return `<!doctype html>
<html>
<head>
<meta charset="utf-8">
<meta http-equiv="Content-Security-Policy" content="${POLICY}">
<meta name="viewport" content="width=device-width, initial-scale=1, maximum-scale=1, user-scalable=no">
<link rel="stylesheet" href="${MAP_LIBRARY_URL}/leaflet.css" integrity="${LEAFLET_CSS_INTEGRITY}" crossorigin="anonymous">
<style>html, body, #map { height: 100%; margin: 0; }</style>
</head>
<body>
<div id="map"></div>
<script src="${MAP_LIBRARY_URL}/leaflet.js" integrity="${LEAFLET_JS_INTEGRITY}" crossorigin="anonymous"></script>
<script>
  const send = (message) => window.ReactNativeWebView.postMessage(JSON.stringify(message));
  function sendPoint(point) {
    // The map goes round the world more than once.
    const { lat, lng } = point.wrap();
    send({ type: 'move', latitude: lat, longitude: lng });
  }

  const map = L.map('map', { scrollWheelZoom: false }).setView([${center.latitude}, ${center.longitude}], ${zoom});
  L.tileLayer('${MAP_TILES_URL}/{z}/{x}/{y}.png', {
    maxZoom: ${MAX_TILE_ZOOM},
    attribution: '© <a href="${OSM_COPYRIGHT_URL}" target="_blank">OpenStreetMap</a>',
  }).addTo(map);

  // Who scrolls the app past the map goes on scrolling.
  map.getContainer().addEventListener('focus', () => map.scrollWheelZoom.enable());
  map.getContainer().addEventListener('blur', () => map.scrollWheelZoom.disable());

  let marker;
  function place(point) {
    if (marker) return marker.setLatLng(point);
    marker = L.marker(point, { draggable: true }).addTo(map);
    marker.on('dragend', () => sendPoint(marker.getLatLng()));
  }
  function mark(point) {
    place(point);
    sendPoint(point);
  }
  map.on('click', ({ latlng }) => mark(latlng));
  // The arrow keys have moved the place to the middle.
  map.getContainer().addEventListener('keydown', ({ key, target, currentTarget }) => {
    if (key === 'Enter' && target === currentTarget) mark(map.getCenter());
  });
  window.setPoint = (latitude, longitude) => {
    place([latitude, longitude]);
    map.setView([latitude, longitude], ${POINT_ZOOM});
  };

  ${marked ? `place([${marked.latitude}, ${marked.longitude}]);` : ''}
  send({ type: 'ready' });
</script>
</body>
</html>`;
}
