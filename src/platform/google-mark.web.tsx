/** Browsers have no sign-in with Google, and need not load what draws its mark. */
export function GoogleMark(_props: { size: number }) {
  return null;
}
