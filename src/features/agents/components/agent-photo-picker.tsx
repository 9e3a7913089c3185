/*
 * Offers a button that picks a photo for an agent and, if there is one, another that removes it.
 * The result goes to the parent through `onChange`; only the error text is kept here.
 */
import type { Href } from 'expo-router';
import { useState } from 'react';
import { useText } from '#/i18n/text-bundle';
import { haptics } from '#/shared/lib/haptics';
import { useOneAtATime } from '#/shared/lib/use-one-at-a-time';
import { pickAvatarPhoto } from '#/shared/pictures/pick-avatar-photo';
import { IconButton } from '#/ui/blocks/screen-frame';
import { GLYPHS } from '#/ui/icons/glyphs';
import { useDisabled } from '#/ui/primitives/fieldset';
import { Text } from '#/ui/primitives/text';
import type { NewPhoto } from '../model/appearance-form';
import { CHOICE_SIZE } from './appearance-choice';

export type AgentPhotoPickerProps = {
  hasPhoto: boolean;
  /** The page on which the user chooses a part of the photo. */
  cropRoute: Href;
  /**
   * Turns off both buttons.
   */
  disabled: boolean;
  /** Null: the photo goes. */
  onChange: (photo: NewPhoto | null) => void;
  /**
   * Called with true before picking starts and with false after it ends, however it ends.
   */
  onBusyChange: (isBusy: boolean) => void;
};

/** Buttons that pick and remove the photo of an agent. */
export function AgentPhotoPicker({
  hasPhoto,
  cropRoute,
  disabled,
  onChange,
  onBusyChange,
}: AgentPhotoPickerProps) {
  const { t, errorMessage } = useText();
  const { run } = useOneAtATime();
  const isOff = useDisabled(disabled);
  const [error, setError] = useState<string | null>(null);

  // Clears the last error first, so an old message doesn't stand beside a new attempt.
  const pick = async () => {
    onBusyChange(true);
    setError(null);
    try {
      const photo = await pickAvatarPhoto(cropRoute);
      // No photo means no change, and no error either. The `finally` block still runs after this
      // return, so the parent doesn't stay busy.
      if (!photo) return;
      // Passes on just these four fields, whatever else the picked photo carries.
      const { uri, name, mimeType, base64 } = photo;
      onChange({ uri, name, mimeType, base64 });
    } catch (failure) {
      setError(errorMessage(failure, t('mobile.agent.photo.openFailed')));
    } finally {
      onBusyChange(false);
    }
  };
  return (
    <>
      <IconButton
        glyph={GLYPHS.photos}
        variant="plain"
        size={CHOICE_SIZE}
        label={t(hasPhoto ? 'mobile.agent.photo.change' : 'mobile.agent.photo.add')}
        disabled={isOff}
        onPress={() => {
          haptics.impact('soft');
          // Picking goes through `run`, while removal below is immediate and needs no such guard.
          void run(pick);
        }}
      />
      {hasPhoto && (
        <IconButton
          glyph={GLYPHS.trash3}
          variant="plain"
          size={CHOICE_SIZE}
          label={t('mobile.agent.photo.remove')}
          disabled={isOff}
          onPress={() => {
            haptics.selection();
            // An error from an earlier pick would make no sense after the removal.
            setError(null);
            onChange(null);
          }}
        />
      )}
      {error && (
        <Text
          variant="small"
          tone="bad"
          align="center"
          accessibilityRole="alert"
          style={{ width: '100%' }}
        >
          {error}
        </Text>
      )}
    </>
  );
}
