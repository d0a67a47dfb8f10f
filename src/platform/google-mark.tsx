import Svg, { Path } from 'react-native-svg';

/** Google's "G", as its rules demand on its button. */
export function GoogleMark({ size }: { size: number }) {
  return (
    <Svg width={size} height={size} viewBox="0 0 48 48" fill="none" strokeWidth={8}>
      <Path stroke="#EA4335" d="M9.74 16.74A16 16 0 0 1 35.7 13.09" />
      <Path stroke="#FBBC05" d="M9.74 31.26A16 16 0 0 1 9.74 16.74" />
      <Path stroke="#34A853" d="M34.91 35.7A16 16 0 0 1 9.74 31.26" />
      <Path stroke="#4285F4" d="M24 24H44M40 24A16 16 0 0 1 34.91 35.7" />
    </Svg>
  );
}
