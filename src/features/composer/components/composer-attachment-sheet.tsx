/*
 * Lets the user add something to a message: the paper clip button opens an action sheet, and the
 * key of the row picked there decides who gets the choice. 'skill' goes to onMentionSkill, and the
 * other keys go to the function that useAttachmentSources makes for these attachments. The cast to
 * AttachmentSource holds only while each key but 'skill' names a source, so a new row needs either
 * a source or a branch of its own.
 */
import { useState } from 'react';
import { useText } from '#/i18n/text-bundle';
import { haptics } from '#/shared/lib/haptics';
import { IconButton } from '#/ui/blocks/screen-frame';
import { ActionSheet } from '#/ui/blocks/sheet';
import { GLYPHS } from '#/ui/icons/glyphs';
import { SIZES } from '#/ui/tokens';
import type { ChatAttachments } from '../model/composer-types';
import { type AttachmentSource, useAttachmentSources } from '../model/use-attachment-sources';

type Props = {
  attachments: ChatAttachments;
  /**
   * Reaches the button alone; a sheet that is already open keeps its rows usable.
   */
  disabled: boolean;
  /** Absent where there is no skill or app to mention. */
  onMentionSkill?: () => void;
};

/** The button that adds something to the message, and the sheet that asks what. */
export function ComposerAttachmentSheet({ attachments, disabled, onMentionSkill }: Props) {
  const { t } = useText();
  // Picking a row leaves this as it is, so the sheet closes only when ActionSheet calls onClose.
  const [isOpen, setOpen] = useState(false);
  const openSource = useAttachmentSources(attachments);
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
        onSelect={(key) =>
          key === 'skill' ? onMentionSkill?.() : openSource(key as AttachmentSource)
        }
      />
    </>
  );
}
