/** Browsers on a computer mostly have no sheet to share with. */
export async function shareText(text: string): Promise<{ isCopied: boolean }> {
  if ('share' in navigator) {
    await navigator.share({ text });
    return { isCopied: false };
  }
  await (navigator as Navigator).clipboard.writeText(text);
  return { isCopied: true };
}
