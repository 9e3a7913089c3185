import { useChange } from '#/shared/lib/use-change';
import { pickAvatarPhoto } from '#/shared/pictures/pick-avatar-photo';
import type { NewLogo } from './server-identity';

/** Of the crop square's side: logos are squares with round corners. */
const CORNER_RATIO = 0.32;

/** Lets the user pick a photo for a server, and a part of it. */
export function useLogoPicker() {
  const { run, isBusy, error, newsAt } = useChange();
  const pick = async (onPicked: (logo: NewLogo) => void) => {
    const photo = await pickAvatarPhoto('/server-settings/crop-logo', CORNER_RATIO);
    if (photo) onPicked({ uri: photo.uri, mimeType: photo.mimeType, base64: photo.base64 });
  };
  return {
    pick: (onPicked: (logo: NewLogo) => void) =>
      run(() => pick(onPicked), {
        failed: 'mobile.shared.photo.openFailed',
        isFelt: (end) => end === 'error',
        endsWithPage: true,
      }),
    isBusy,
    error,
    newsAt,
  };
}
