import type { ViewProps } from 'react-native';

export interface AppleCredential {
  identityToken: string;
  /** Apple tells it at the first sign-in only. */
  fullName: string | null;
  authorizationCode: string | null;
}

export interface AppleSignInButtonProps extends Pick<ViewProps, 'style' | 'testID'> {
  isDark: boolean;
  cornerRadius: number;
  onPress: () => void;
}

/*
 * Only iPhones have it: this file stands for Android and the browser. It is a .tsx like its twin, since the bundler
 * looks for every .ts first.
 */

export async function isAppleSignInAvailable(): Promise<boolean> {
  return false;
}

export async function getAppleCredential(): Promise<AppleCredential | null> {
  return null;
}

export function AppleSignInButton(_props: AppleSignInButtonProps) {
  return null;
}
