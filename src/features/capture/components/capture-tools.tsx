/*
 * Renders the icon buttons of a note: camera, paper clip and, where dictation is available, a
 * microphone. The camera asks for its source at once, while the paper clip first opens a sheet
 * whose pick goes through the same `onOpen`.
 */
import { useState } from 'react';
import type { AttachmentSource } from '#/features/composer/model/use-attachment-sources';
import { useText } from '#/i18n/text-bundle';
import { haptics } from '#/shared/lib/haptics';
import { IconButton } from '#/ui/blocks/screen-frame';
import { ActionSheet } from '#/ui/blocks/sheet';
import { GLYPHS } from '#/ui/icons/glyphs';
import { SIZES } from '#/ui/tokens';
import type { NoteDictation } from '../model/use-note-dictation';

type Props = {
  disabled: boolean;
  dictation: NoteDictation;
  /**
   * The sheet passes the key of its action on as the source. The cast there silences the compiler,
   * so a new action needs a key that is a real `AttachmentSource`.
   */
  onOpen: (source: AttachmentSource) => void;
};

/** The buttons that add something to a note. */
export function CaptureTools({ disabled, dictation, onOpen }: Props) {
  const { t } = useText();
  const [isChoosing, setChoosing] = useState(false);
  // Spread first into each button, so that a later prop wins: the microphone replaces `variant`
  // while it runs. `as const` keeps 'plain' a literal type instead of a string.
  const button = { variant: 'plain', size: SIZES.minTouch, disabled } as const;
  const label = t('mobile.home.capture.attach');
  return (
    <>
      <IconButton
        {...button}
        glyph={GLYPHS.camera}
        label={t('mobile.chat.attachment.camera')}
        onPress={() => onOpen('camera')}
      />
      <IconButton
        {...button}
        glyph={GLYPHS.paperClip}
        label={label}
        onPress={() => {
          haptics.impact('soft');
          setChoosing(true);
        }}
      />
      {dictation.isAvailable && (
        <IconButton
          {...button}
          glyph={GLYPHS.microphone}
          label={t(`mobile.personal.capture.${dictation.isRunning ? 'stop' : 'dictate'}`)}
          variant={dictation.isRunning ? 'accent' : 'plain'}
          onPress={dictation.toggle}
        />
      )}
      <ActionSheet
        visible={isChoosing}
        onClose={() => setChoosing(false)}
        title={label}
        actions={[
          { key: 'photos', label: t('mobile.chat.attachment.photos'), glyph: GLYPHS.photos },
          { key: 'files', label: t('mobile.chat.attachment.files'), glyph: GLYPHS.folder1 },
        ]}
        onSelect={(key) => onOpen(key as AttachmentSource)}
      />
    </>
  );
}
