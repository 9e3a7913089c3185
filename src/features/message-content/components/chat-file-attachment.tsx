/*
 * Draws a file as a card that opens the preview where there is a kind of preview for it, and
 * otherwise hands the file to the share function. Two hooks look at the same attachment, one for
 * the file and one for the preview, and their states are merged into one busy and one disabled
 * flag. Those flags steer the press, the spinner, the arrow and what a screen reader hears. The
 * line below the name is chosen separately, in a fixed order of importance.
 */
import { memo } from 'react';
import type { AttachmentSummary } from '#/contracts/conversation/attachments';
import { type TextBundle, useText } from '#/i18n/text-bundle';
import { useAwayText } from '#/shared/lib/away-text';
import { haptics } from '#/shared/lib/haptics';
import { FittingText } from '#/ui/blocks/fitting-text';
import { ProgressBar, Spinning } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { Box, HStack } from '#/ui/primitives/box';
import { Icon } from '#/ui/primitives/icon';
import { PressTarget } from '#/ui/primitives/press-target';
import { Text } from '#/ui/primitives/text';
import { MOTION } from '#/ui/tokens';
import { attachmentTypeLabel } from '../model/attachment-type-label';
import type { AttachmentViewProps } from '../model/content-types';
import { showHiddenSigns } from '../model/hidden-signs';
import { useMessageHold } from '../model/message-hold';
import { useAttachmentFile } from '../model/use-attachment-file';
import { useAttachmentPreview } from '../model/use-attachment-preview';
import { useFrameWidth } from './use-frame-width';

const BADGE = 42;
/**
 * The spinner and the arrow share this size. They never show together: the arrow needs the card to
 * be enabled, and a busy card is disabled.
 */
const MARK = 18;

/** A file that opens on the preview screen or in another app; nothing is downloaded before. */
export const ChatFileAttachment = memo(function ChatFileAttachment({
  attachment,
  serverId,
  upload,
}: AttachmentViewProps) {
  const text = useText();
  const awayText = useAwayText();
  const { t } = text;
  const width = useFrameWidth();
  // False means that showing the card doesn't ask for the file, unlike a recording, which passes
  // true once somebody wants to hear it.
  const file = useAttachmentFile(serverId, attachment, false);
  const preview = useAttachmentPreview(serverId, attachment);
  const { name, mimeType } = attachment;
  // Either way of opening makes the whole card busy, so a second press can't start another while
  // the first is under way.
  const isBusy = file.busy || preview.opening;
  // An upload is not part of this by itself; it changes the detail text, hides the arrow and adds
  // the bar.
  const isDisabled = file.pending || file.tooLarge || isBusy;
  const hold = useMessageHold();
  const open = () => {
    haptics.impact('soft');
    // The label for screen readers and the arrow's shape depend on the same preview.kind, so a
    // change here has to be made there too.
    if (preview.kind) preview.open();
    else file.share();
  };

  // The hold handlers are spread first, so the card's own properties win where both set the same
  // one.
  return (
    <PressTarget
      {...hold}
      accessibilityRole="button"
      accessibilityLabel={t(
        preview.kind ? 'mobile.chat.attachment.preview' : 'mobile.chat.attachment.openOrSave',
        { name },
      )}
      accessibilityHint={file.tooLarge ? t('mobile.chat.attachment.tooLargeHint') : undefined}
      accessibilityState={{ disabled: isDisabled, busy: isBusy }}
      disabled={isDisabled}
      onPress={open}
      style={({ pressed }) => ({ maxWidth: '100%', opacity: pressed ? MOTION.pressedOpacity : 1 })}
    >
      <Box bg="surface" border radius="list" p="l" width={width} maxWidth="100%">
        <HStack gap="l">
          <Box
            bg="okBg"
            radius="l"
            width={BADGE}
            height={BADGE}
            align="center"
            justify="center"
            px="xs"
          >
            <FittingText variant="chip" tone="ok">
              {attachmentTypeLabel(name, mimeType, t)}
            </FittingText>
          </Box>
          <Box flex={1} style={{ minWidth: 0 }}>
            <Text variant="smallStrong" numberOfLines={2}>
              {showHiddenSigns(name)}
            </Text>
            <Text
              variant="caption"
              tone="text2"
              numberOfLines={file.tooLarge || file.waiting ? 2 : 1}
            >
              {detailOf(attachment, { upload, isBusy, ...file }, text, awayText)}
            </Text>
          </Box>
          {isBusy && <Spinning tone="text2" size={MARK} />}
          {!isDisabled && upload === undefined && (
            <Icon
              glyph={preview.kind ? GLYPHS.chevronRight : GLYPHS.arrowUpRight}
              tone="text3"
              size={MARK}
            />
          )}
        </HStack>
        {upload !== undefined && (
          <ProgressBar label={t('mobile.chat.attachment.uploading', { name })} value={upload} />
        )}
      </Box>
    </PressTarget>
  );
});

/**
 * The first case that applies wins. A file that is too large says so even while it is uploading,
 * and the type and size appear only when nothing else is going on.
 */
function detailOf(
  { name, size, mimeType }: AttachmentSummary,
  at: { tooLarge: boolean; upload?: number; isBusy: boolean; waiting: boolean },
  { t, format }: TextBundle,
  awayText: TextBundle['t'],
): string {
  const fileSize = format.fileSize(size);
  if (at.tooLarge) return t('mobile.chat.attachment.openOnDesktopDetail', { size: fileSize });
  // Compared with undefined because an upload that has just begun is at 0, which must still show
  // as a percentage.
  if (at.upload !== undefined) {
    return t('mobile.chat.attachment.uploadingPercent', { percent: format.percent(at.upload) });
  }
  // Comes before the busy case: a file that was asked for while its server is away is both, and
  // would otherwise claim to be downloading.
  if (at.waiting) return awayText('mobile.chat.history.waiting');
  // Busy includes an opening preview, so this text appears for that as well as for sharing.
  if (at.isBusy) return t('mobile.chat.attachment.downloading');
  return `${attachmentTypeLabel(name, mimeType, t)} · ${fileSize}`;
}
