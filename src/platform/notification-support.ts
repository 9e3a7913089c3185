import { isRunningInExpoGo } from 'expo';
import { isAndroid } from './platform-flags';

/** Expo's own app for trying out others takes no push messages on Android, and fails when asked. */
export const hasNotifications = !(isAndroid && isRunningInExpoGo());
