/*
 * Stands in for a film with a play button and its name, and fetches the file only on a press. The
 * press leads through start, which waits for the download and then opens the viewer if that is
 * still wanted. Progress and failure are read from the query, so the busy disc, the error text and
 * the retry button need no state of their own.
 */
import { memo, useState } from 'react';
import { useText } from '#/i18n/text-bundle';
import { useAwayText } from '#/shared/lib/away-text';
import { haptics } from '#/shared/lib/haptics';
import { useIsInFront } from '#/shared/lib/use-is-in-front';
import { Button } from '#/ui/blocks/controls';
import { GLYPHS } from '#/ui/icons/glyphs';
import { Box, HStack } from '#/ui/primitives/box';
import { Icon } from '#/ui/primitives/icon';
import { PressTarget } from '#/ui/primitives/press-target';
import { Text } from '#/ui/primitives/text';
import { MOTION, SIZES } from '#/ui/tokens';
import { attachmentFrame } from '../model/attachment-frame';
import type { AttachmentViewProps } from '../model/content-types';
import { showHiddenSigns } from '../model/hidden-signs';
import { isLatestWish, usePlayWishes } from '../model/latest-playing';
import { useMessageHold } from '../model/message-hold';
import { useAttachmentFile } from '../model/use-attachment-file';
import { fetchMediaFile } from '../model/use-media-file';
import { PlayDisc } from './play-disc';
import { useFrameWidth } from './use-frame-width';
import { VideoViewer } from './video-viewer';

const RATIO = 16 / 9;
const PLAY_BUTTON = 52;
const PLAY_ICON = 22;

/** A film; it is downloaded when somebody wants to see it. */
export const ChatVideoAttachment = memo(function ChatVideoAttachment({
  attachment,
  serverId,
  mine,
}: AttachmentViewProps) {
  const { t, errorMessage } = useText();
  const awayText = useAwayText();
  // Without dimensions the frame relies on the 16 to 9 ratio, whatever shape the film itself has.
  const frame = attachmentFrame(null, useFrameWidth(), RATIO);
  // The false keeps the file from being fetched on mounting. The query is still needed here, for
  // start to run and for the view to follow.
  const file = useAttachmentFile(serverId, attachment, false);
  const isInFront = useIsInFront();
  const makeWish = usePlayWishes();
  const hold = useMessageHold();
  // Not enough by itself to show the viewer, which also needs the uri. That may arrive with a
  // later render than this flag.
  const [isOpen, setOpen] = useState(false);
  const { uri, query, waiting } = file;
  const { name } = attachment;

  // Serves both the first press and the retry button, so a retry that succeeds opens the viewer
  // too.
  const start = async () => {
    haptics.impact('soft');
    // Made before the wait, so that wishes rank by when somebody pressed and not by which download
    // ends first. Press film A, then film B while A still loads: A's wish is no longer the latest,
    // and A stays closed when it arrives.
    const wish = makeWish();
    // Both outcomes become a plain boolean. A failed download thus causes no unhandled rejection
    // from the press handler.
    const isThere = await fetchMediaFile(query).then(
      () => true,
      // The query tells why.
      () => false,
    );
    // Checked after the wait, because much can change during a long download. isInFront is a
    // function for this reason: it is asked now, where a value from the render would be out of
    // date.
    if (isThere && isInFront() && isLatestWish(wish)) setOpen(true);
  };
  // While a download runs, the frame is disabled and reported as busy, so a second press on it
  // cannot start another.
  return (
    <Box gap="s" align={mine ? 'flex-end' : 'flex-start'} maxWidth="100%">
      <PressTarget
        {...hold}
        accessibilityRole="button"
        accessibilityLabel={t('mobile.chat.video.play', { name })}
        accessibilityState={{ disabled: query.isFetching, busy: query.isFetching }}
        disabled={query.isFetching}
        onPress={start}
        style={({ pressed }) => ({
          maxWidth: '100%',
          opacity: pressed ? MOTION.pressedOpacity : 1,
        })}
      >
        <Box
          bg="surface2"
          border
          radius="xl"
          align="center"
          justify="center"
          gap="ml"
          px="l"
          maxWidth="100%"
          {...frame}
        >
          <PlayDisc
            glyph={GLYPHS.play}
            size={PLAY_BUTTON}
            iconSize={PLAY_ICON}
            busy={query.isFetching}
          />
          <HStack gap="s" maxWidth="100%">
            <Icon glyph={GLYPHS.movieCamera} tone="text3" size={SIZES.iconSmall} />
            <Text variant="caption" tone="text2" numberOfLines={1} style={{ flexShrink: 1 }}>
              {waiting ? awayText('mobile.chat.history.waiting') : showHiddenSigns(name)}
            </Text>
          </HStack>
        </Box>
      </PressTarget>
      {query.error && (
        <>
          <Text variant="caption" tone="bad" accessibilityRole="alert">
            {errorMessage(query.error, t('mobile.chat.attachment.unavailable'))}
          </Text>
          <Button label={t('mobile.chat.video.retry')} onPress={start} />
        </>
      )}
      {isOpen && uri !== undefined && (
        <VideoViewer
          uri={uri}
          name={name}
          busy={file.busy}
          onShare={file.share}
          onSave={() => file.saveToPhotos(t('mobile.chat.video.saveFailed'))}
          onClose={() => setOpen(false)}
        />
      )}
    </Box>
  );
});
