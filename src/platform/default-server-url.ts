import { type TurboModule, TurboModuleRegistry } from 'react-native';

interface SourceCode extends TurboModule {
  getConstants(): { scriptURL?: string | null };
}

/** The API's server, or the demo server on the computer that the phone gets the app's code from. */
export const defaultServerUrl: string = __DEV__
  ? `http://${codeHost() ?? 'localhost'}:4400`
  : (process.env.EXPO_PUBLIC_API_BASE_URL ?? '');

function codeHost(): string | undefined {
  const { scriptURL } = TurboModuleRegistry.getEnforcing<SourceCode>('SourceCode').getConstants();
  return /^http:\/\/([^:/]+)/.exec(scriptURL ?? '')?.[1];
}
