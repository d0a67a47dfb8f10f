/** Only browsers have tabs. */
export async function isMainTab(): Promise<boolean> {
  return true;
}
