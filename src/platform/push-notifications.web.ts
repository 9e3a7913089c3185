/*
 * Callers in a browser find null and have nothing to call.
 */
import type * as phone from './push-notifications';

export const pushNotificationsNative: typeof phone.pushNotificationsNative = null;
