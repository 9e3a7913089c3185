/*
 * Gives null in a browser, as the phone's module does where it has no notifications.
 */
import type * as phone from './notification-events';

export const notificationEvents: typeof phone.notificationEvents = null;
