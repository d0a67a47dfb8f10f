import { svg } from './svg';

export const SKINS = ['#f1c9a8', '#e3ac82', '#cf9163', '#a86b43', '#7d4a2c'];
export const HAIRS = ['#231815', '#3b241b', '#5e3823', '#8a5730', '#c08d4f', '#dcbb85', '#8f3a1f', '#a9a29b'];
export const PAINTS = [
  '#b3202c',
  '#e2725b',
  '#f2a7b5',
  '#7a2e4d',
  '#2f5d50',
  '#34567c',
  '#e8c547',
  '#efe3d5',
  '#1f1d22',
];
export const WALLS = [
  '#e9d9c8',
  '#cfd8cc',
  '#dccbd6',
  '#f0dfc2',
  '#c5d0dc',
  '#dcb9a6',
  '#a9b8a4',
  '#55606b',
  '#efe9e1',
];

export function wall(colour: string): string {
  return svg`<rect y="-40" width="100" height="180" fill="${colour}"/>`;
}
