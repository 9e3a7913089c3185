import { useState } from 'react';
import { useText } from '#/i18n/text-bundle';
import { haptics } from '#/shared/lib/haptics';
import { useOneAtATime } from '#/shared/lib/use-one-at-a-time';
import { pickAvatarPhoto } from '#/shared/pictures/pick-avatar-photo';
import type { NewLogo } from './server-identity';

/** Of the crop square's side: logos are squares with round corners. */
const CORNER_RATIO = 0.32;

/** Lets the user pick a photo for a server, and a part of it. */
export function useLogoPicker() {
  const { t, errorMessage } = useText();
  const { run, isBusy } = useOneAtATime();
  const [error, setError] = useState<string | null>(null);
  const pick = async (onPicked: (logo: NewLogo) => void) => {
    setError(null);
    try {
      const photo = await pickAvatarPhoto('/server-settings/crop-logo', CORNER_RATIO);
      if (!photo) return;
      const { uri, mimeType, base64 } = photo;
      onPicked({ uri, mimeType, base64 });
    } catch (failure) {
      haptics.notification('error');
      setError(errorMessage(failure, t('mobile.shared.photo.openFailed')));
    }
  };
  return {
    pick: (onPicked: (logo: NewLogo) => void) => run(() => pick(onPicked)),
    isBusy,
    error,
    forgetError: () => setError(null),
  };
}
