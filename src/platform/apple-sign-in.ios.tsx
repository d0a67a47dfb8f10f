import {
  AppleAuthenticationButton,
  AppleAuthenticationButtonStyle,
  AppleAuthenticationButtonType,
  AppleAuthenticationScope,
  isAvailableAsync,
  signInAsync,
} from 'expo-apple-authentication';

import type { AppleCredential, AppleSignInButtonProps } from './apple-sign-in';

export type { AppleCredential, AppleSignInButtonProps };

export function isAppleSignInAvailable(): Promise<boolean> {
  return isAvailableAsync();
}

/** Null when the user cancels. */
export async function getAppleCredential(): Promise<AppleCredential | null> {
  try {
    const { identityToken, fullName, authorizationCode } = await signInAsync({
      requestedScopes: [AppleAuthenticationScope.FULL_NAME, AppleAuthenticationScope.EMAIL],
    });
    if (!identityToken) throw new Error('Apple no entregó el token de identidad.');
    const name = [fullName?.givenName, fullName?.familyName].filter(Boolean).join(' ').trim();
    return { identityToken, fullName: name || null, authorizationCode: authorizationCode || null };
  } catch (error) {
    if ((error as { code?: unknown }).code === 'ERR_REQUEST_CANCELED') return null;
    throw error;
  }
}

/** Apple's own button, as its rules demand. */
export function AppleSignInButton({ isDark, ...props }: AppleSignInButtonProps) {
  return (
    <AppleAuthenticationButton
      buttonType={AppleAuthenticationButtonType.CONTINUE}
      buttonStyle={isDark ? AppleAuthenticationButtonStyle.WHITE : AppleAuthenticationButtonStyle.BLACK}
      {...props}
    />
  );
}
