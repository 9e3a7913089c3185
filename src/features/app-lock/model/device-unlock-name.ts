import type { TextBundle } from '#/i18n/text-bundle';

/** How the phone makes sure of its owner; "phone" where its own way has no name. */
export type DeviceUnlockKind = 'faceId' | 'touchId' | 'phone';

/** "phone" as well while the kind is not known. */
export function deviceUnlockName(kind: DeviceUnlockKind | null, t: TextBundle['t']): string {
  return t(`mobile.appLock.method.${kind ?? 'phone'}`);
}
