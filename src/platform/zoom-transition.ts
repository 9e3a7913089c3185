import { Platform } from 'react-native';
import { isIOS } from './platform-flags';

/** Whether the phone can open a screen by zooming into what was pressed: iPhones do since iOS 18. */
export const hasZoomTransition = isIOS && Number.parseInt(String(Platform.Version), 10) >= 18;
