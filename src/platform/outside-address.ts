import { Linking, type TextProps } from 'react-native';
import { appAccess } from './app-access';
import { openOnce } from './open-once';

/** Opens an address in the app that handles it. Fails when there is none. */
export const openOutside: (address: string) => Promise<void> = openOnce(String, async (address) => {
  // What a server has asked for a while ago is not for whoever holds the locked phone.
  if (!(await appAccess.untilOpen())) return;
  await Linking.openURL(address);
});

/** What makes a text a link to the address; `open` opens it where the text can't do so itself. */
export function outsideLink(_address: string, open: () => void): TextProps {
  return { accessibilityRole: 'link', onPress: open };
}
