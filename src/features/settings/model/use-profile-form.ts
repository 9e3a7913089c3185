import { validateProfileName } from '#/contracts/values/account-text-rules';
import type { ProfilePhoto } from '#/features/auth/api/mobile-auth/account-profile';
import type { MobileUser } from '#/features/auth/api/mobile-auth/session-records';
import { useMobileSession } from '#/features/auth/model/mobile-session';
import { mobileUserName } from '#/features/auth/model/mobile-user-name';
import { useEditor } from '#/shared/lib/use-editor';
import { pickAvatarPhoto } from '#/shared/pictures/pick-avatar-photo';

/** The user's name, which is saved like any form, and their photo, which changes as soon as it is chosen. */
export function useProfileForm(user: MobileUser) {
  const { updateProfile, readProfile } = useMobileSession();
  const form = useEditor<MobileUser, { name: string }, string>({
    record: user,
    draftOf: (record) => ({ name: record ? mobileUserName(record) : '' }),
    inputOf({ name: typed }) {
      const { name, error } = validateProfileName(typed);
      return error ? null : name;
    },
    available: true,
    save: async (name) => (await updateProfile({ name })).user,
    find: readProfile,
    failed: 'mobile.settings.profile.saveFailed',
  });

  async function savePhoto(avatar: ProfilePhoto | null): Promise<void> {
    let replaced: string | null | undefined;
    const send = async () => {
      // The page may know an older one: this phone's last photo may have arrived without an answer.
      if (avatar) replaced = (await readProfile()).avatarUrl;
      await updateProfile({ avatar });
    };
    await form.run(send, {
      failed: 'mobile.settings.profile.saveFailed',
      about: 'photo',
      async hasHappened() {
        if (avatar && replaced === undefined) return false;
        const { avatarUrl } = await readProfile();
        // Each photo has an address of its own: another one means that this one has arrived.
        return avatar ? avatarUrl !== null && avatarUrl !== replaced : avatarUrl === null;
      },
    });
  }

  return {
    ...form,
    nameError: form.isChanged ? validateProfileName(form.draft.name).error : '',
    async pickPhoto(): Promise<void> {
      let photo: ProfilePhoto | null = null;
      const pick = async () => {
        photo = await pickAvatarPhoto('/settings/crop-photo');
      };
      await form.run(pick, {
        failed: 'mobile.shared.photo.openFailed',
        about: 'picking',
        isFelt: (end) => end === 'error',
      });
      if (photo) await savePhoto(photo);
    },
    removePhoto: () => savePhoto(null),
  };
}
