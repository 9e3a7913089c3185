import { Platform } from 'react-native';

export const isIOS = Platform.OS === 'ios';
export const isAndroid = Platform.OS === 'android';

/** What the account service calls the phone's system. Null where it knows of none. */
export const phoneSystem: 'ios' | 'android' | null = isIOS ? 'ios' : isAndroid ? 'android' : null;
