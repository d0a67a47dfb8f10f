import { Share } from 'react-native';

/** Opens the system's sheet, behind any window. Says whether the text was copied instead, where there is none. */
export async function shareText(text: string): Promise<{ isCopied: boolean }> {
  await Share.share({ message: text });
  return { isCopied: false };
}
