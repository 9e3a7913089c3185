/*
 * Fills the phone's record from the browser's user agent and the app's configuration, so the
 * installed and the configured version are the same here.
 */
import { expo } from '../../app.json';
import { browserName } from './browser-name';
import type { DeviceInfo } from './device-info';

const browser = browserName(typeof window === 'undefined' ? '' : navigator.userAgent);

/** The browser stands where a phone's system does. */
export const deviceInfo: DeviceInfo = {
  deviceName: browser.title,
  modelName: 'Browser',
  modelId: null,
  systemName: browser.name,
  systemVersion: browser.version,
  totalMemory: null,
  appVersion: expo.version,
  buildNumber: '1',
  configuredVersion: expo.version,
  inPreviewApp: false,
};
