import { useEffect, useState } from 'react';
import { reportFileFailure } from '#/features/message-content/model/file-failures';
import { useText } from '#/i18n/text-bundle';
import { whenLayersGone } from '#/platform/modal-turns';
import { photoCamera } from '#/platform/photo-camera';
import { haptics } from '#/shared/lib/haptics';
import { useLatestCallback } from '#/shared/lib/use-latest-callback';
import { ActionSheet, IconButton, SIZES } from '#/ui';
import { GLYPHS } from '#/ui/icons/glyphs';
import type { ChatAttachments } from '../model/composer-types';

type Props = {
  attachments: ChatAttachments;
  disabled: boolean;
  /** Absent where there is no skill or app to mention. */
  onMentionSkill?: () => void;
};

/** The button that adds something to the message, and the sheet that asks what. */
export function ComposerAttachmentSheet({ attachments, disabled, onMentionSkill }: Props) {
  const { t } = useText();
  const [isOpen, setOpen] = useState(false);
  const [picker, setPicker] = useState<string | null>(null);
  const addFailed = t('mobile.chat.attachment.addFailed');

  const openPicker = useLatestCallback(() => {
    setPicker(null);
    if (picker === 'photos') void attachments.choosePhotos();
    if (picker === 'files') void attachments.chooseFiles();
    if (picker === 'camera') {
      takePhoto(attachments).catch((error) => reportFileFailure(error, addFailed));
    }
  });
  // A phone shows no picker while the sheet is still there.
  useEffect(() => (picker ? whenLayersGone(openPicker) : undefined), [picker]);

  const label = t('mobile.chat.composer.addAttachment');
  return (
    <>
      <IconButton
        glyph={GLYPHS.paperClip}
        label={label}
        variant="plain"
        size={SIZES.composerControl}
        disabled={disabled}
        onPress={() => {
          haptics.impact('soft');
          setOpen(true);
        }}
      />
      <ActionSheet
        visible={isOpen}
        onClose={() => setOpen(false)}
        title={label}
        actions={[
          { key: 'camera', label: t('mobile.chat.attachment.camera'), glyph: GLYPHS.camera },
          { key: 'photos', label: t('mobile.chat.attachment.photos'), glyph: GLYPHS.photos },
          { key: 'files', label: t('mobile.chat.attachment.files'), glyph: GLYPHS.folder1 },
          ...(onMentionSkill
            ? [
                {
                  key: 'skill',
                  label: t('mobile.chat.attachment.useSkill'),
                  glyph: GLYPHS.lightBulb,
                },
              ]
            : []),
        ]}
        onSelect={(key) => (key === 'skill' ? onMentionSkill?.() : setPicker(key))}
      />
    </>
  );
}

async function takePhoto(attachments: ChatAttachments): Promise<void> {
  if (!(await attachments.requestCamera())) return;
  const uri = await photoCamera.takePhoto();
  if (uri) await attachments.addPhoto(uri);
}
