import { deviceInfo } from '#/platform/device-info';

const VERSION = /^\d{1,6}(?:\.\d{1,6}){0,3}$/;

/** One to four numbers with full stops between them, and nothing else. */
export const isMobileVersion = (value: unknown): value is string =>
  typeof value === 'string' && VERSION.test(value);

/** A part that a version leaves out counts as 0. What is no version is never newer, nor older. */
export function isNewerMobileVersion(candidate: string, current: string): boolean {
  if (!isMobileVersion(candidate) || !isMobileVersion(current)) return false;
  const [candidateParts, currentParts] = [candidate, current].map((version) =>
    version.split('.').map(Number),
  ) as [number[], number[]];
  for (let place = 0; place < 4; place += 1) {
    const difference = (candidateParts[place] ?? 0) - (currentParts[place] ?? 0);
    if (difference !== 0) return difference > 0;
  }
  return false;
}

export function currentAppVersion(): string | null {
  const { inPreviewApp, configuredVersion, appVersion } = deviceInfo;
  return inPreviewApp ? configuredVersion : appVersion;
}
