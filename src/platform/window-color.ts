import { setBackgroundColorAsync } from 'expo-system-ui';
import { isAndroid } from './platform-flags';

/** Android shows the window behind the app while screens change and the keyboard moves. */
export function setWindowColor(color: string): void {
  if (isAndroid) setBackgroundColorAsync(color).catch(() => {});
}
