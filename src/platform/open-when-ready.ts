import { Linking } from 'react-native';

/** Opens an address that is still on its way. Fails when it doesn't come, or nothing can open it. */
export async function openWhenReady(address: Promise<string>): Promise<void> {
  await Linking.openURL(await address);
}
