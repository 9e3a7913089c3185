/*
 * Shows one picture of a message in a frame whose size is set before the picture arrives. The hook
 * supplies the file, its measured dimensions and the load state. attachmentFrame turns the
 * dimensions and the width at hand into the frame, which also sets the width of the upload bar
 * below.
 */
import { memo } from 'react';
import { useText } from '#/i18n/text-bundle';
import { Button } from '#/ui/blocks/controls';
import { ProgressBar } from '#/ui/blocks/states';
import { Box } from '#/ui/primitives/box';
import { attachmentFrame } from '../model/attachment-frame';
import type { AttachmentViewProps } from '../model/content-types';
import { useAttachmentPicture } from '../model/use-attachment-picture';
import { PictureFrame } from './picture-frame';
import { useFrameWidth } from './use-frame-width';

/** The shape of a frame whose picture nobody has measured yet. */
const UNKNOWN_RATIO = 0.75;

/**
 * An upload of 0 still shows the bar, because only undefined counts as no upload.
 */
export const ChatImageAttachment = memo(function ChatImageAttachment({
  attachment,
  serverId,
  mine,
  upload,
}: AttachmentViewProps) {
  const { t } = useText();
  const maxWidth = useFrameWidth();
  const picture = useAttachmentPicture(serverId, attachment);
  // Worked out on every render, so the frame can change its shape once the dimensions are known.
  const frame = attachmentFrame(picture.file.dimensions, maxWidth, UNKNOWN_RATIO);
  return (
    <Box gap="s" align={mine ? 'flex-end' : 'flex-start'} maxWidth="100%">
      <PictureFrame
        picture={picture}
        attachment={attachment}
        frame={frame}
        radius="xl"
        fit="contain"
      />
      {upload !== undefined && (
        <Box width={frame.width}>
          <ProgressBar
            label={t('mobile.chat.attachment.uploading', { name: attachment.name })}
            value={upload}
          />
        </Box>
      )}
      {picture.failed && (
        <Button label={t('mobile.chat.attachment.retryImage')} onPress={picture.retry} />
      )}
    </Box>
  );
});
