import { expo } from '../../app.json';
import type { DeviceInfo } from './device-info';

/** The browser stands where a phone's system does. */
function browser(): { name: string; version: string } | null {
  if (typeof window === 'undefined') return null;
  const [, name, version] =
    /(Edg|Firefox|Chrome|Version)\/([\d.]+)/.exec(navigator.userAgent) ?? [];
  if (!name || !version) return null;
  return { name: name === 'Version' ? 'Safari' : name.replace('Edg', 'Edge'), version };
}

const system = browser();

export const deviceInfo: DeviceInfo = {
  deviceName: 'Browser',
  modelName: 'Browser',
  modelId: null,
  systemName: system?.name ?? null,
  systemVersion: system?.version ?? null,
  appVersion: expo.version,
  buildNumber: '1',
  configuredVersion: expo.version,
  inPreviewApp: false,
};
