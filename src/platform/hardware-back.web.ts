export function onHardwareBack(_goBack: () => void): () => void {
  return () => {};
}
