import { Linking, type TextProps } from 'react-native';

/** Opens an address in the app that handles it. Fails when there is none. */
export async function openOutside(address: string): Promise<void> {
  await Linking.openURL(address);
}

/** What makes a text a link to the address; `open` opens it where the text can't do so itself. */
export function outsideLink(_address: string, open: () => void): TextProps {
  return { accessibilityRole: 'link', onPress: open };
}
