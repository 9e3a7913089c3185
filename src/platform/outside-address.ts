import { Linking } from 'react-native';

/** Opens an address in the app that handles it. Fails when there is none. */
export async function openOutside(address: string): Promise<void> {
  await Linking.openURL(address);
}
