import { deviceInfo } from '#/platform/device-info';
import { type OwnerAnswer, ownerAuthentication } from '#/platform/owner-authentication';
import { isIOS } from '#/platform/platform-flags';
import type { DeviceUnlockKind } from './device-unlock-name';

export type DeviceUnlockResult = OwnerAnswer;

async function enrolledKind(): Promise<DeviceUnlockKind | null> {
  if (!(await ownerAuthentication.isEnrolled())) return null;
  // Android has one name for all ways. In the preview app, iOS asks for the phone's code.
  if (!isIOS || deviceInfo.inPreviewApp) return 'phone';
  const { face, finger } = await ownerAuthentication.biometrics();
  if (face) return 'faceId';
  return finger ? 'touchId' : 'phone';
}

/** How the phone can make sure of its owner; null when it can't. */
export const deviceUnlockKind = (): Promise<DeviceUnlockKind | null> =>
  enrolledKind().catch(() => null);

export const authenticateWithDevice = (
  prompt: string,
  cancelLabel: string,
): Promise<DeviceUnlockResult> =>
  ownerAuthentication.ask(prompt, cancelLabel).catch(() => 'failed');
