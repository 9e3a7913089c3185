/*
 * Follows a generated picture from the first moment to the loaded image or its failure, all in one
 * frame. The status of the generation and the progress of the download are merged by
 * generatedImageState into one state, and that state decides the label, the status layer, the
 * reason and the retry button. The download is asked for only once the generation is completed.
 * StatusLayer covers the frame until the picture has loaded, while GeneratedPicture is already
 * mounted beside it.
 */
import { memo, useState } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import type { AttachmentSummary } from '#/contracts/conversation/attachments';
import type { ImageGenerationInfo } from '#/contracts/conversation/conversation-messages';
import { isTooLarge, noImage } from '#/features/files/model/viewable-image';
import type { MobileKey } from '#/i18n/mobile-translate';
import { useText } from '#/i18n/text-bundle';
import { useAwayText } from '#/shared/lib/away-text';
import { useSpokenRegion } from '#/shared/lib/spoken-changes';
import { Button, Chip } from '#/ui/blocks/controls';
import { Spinning } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { Box } from '#/ui/primitives/box';
import { Icon } from '#/ui/primitives/icon';
import { Text } from '#/ui/primitives/text';
import { FILL } from '../model/attachment-frame';
import {
  type GeneratedImageState,
  generatedImageFrame,
  generatedImageState,
  type ImageGenerationStatus,
} from '../model/image-generation';
import { type ShownPicture, useAttachmentPicture } from '../model/use-attachment-picture';
import { useOpenThisImage } from './image-viewer-context';
import { Picture } from './picture-frame';

const ICON = 24;

/**
 * One shared object, because the component compares by identity to learn whether it was given an
 * attachment. A fresh placeholder on each render would break that check.
 */
const NO_IMAGE = noImage('image-generation-placeholder', 'Generated image');

/**
 * States in which nothing is under way any more. A failed download counts too, although a retry
 * can lead out of it again.
 */
const ENDED: ReadonlySet<GeneratedImageState> = new Set([
  'unavailable',
  'loadFailed',
  'failed',
  'interrupted',
]);

const styles = StyleSheet.create({
  status: { ...FILL, alignItems: 'center', justifyContent: 'center' },
});

export type ChatImageGenerationProps = {
  generation: ImageGenerationInfo;
  status: ImageGenerationStatus;
  attachment?: AttachmentSummary;
  serverId: string;
};

/** A picture that an agent creates, from the first moment on. */
export const ChatImageGeneration = memo(function ChatImageGeneration({
  generation,
  status,
  attachment = NO_IMAGE,
  serverId,
}: ChatImageGenerationProps) {
  const { t } = useText();
  const { width: windowWidth } = useWindowDimensions();
  // False for the placeholder and for files over the size limit, so neither is ever requested.
  const canLoad = attachment !== NO_IMAGE && !isTooLarge(attachment);
  // Hooks have to run on every render, so the condition is passed into the call instead of
  // standing around it.
  const picture = useAttachmentPicture(serverId, attachment, status === 'completed' && canLoad);
  const { loaded, failed: loadFailed, file } = picture;
  const state = generatedImageState(status, { canLoad, loaded, loadFailed });
  const hasEnded = ENDED.has(state);
  // The waiting text replaces the label only while loading. A file that waits in any other state
  // does not hide what that state says.
  const isWaiting = state === 'loading' && file.waiting;
  const awayText = useAwayText();
  // The state is part of the text key: a new state needs a text of the same name, as 'failed'
  // reads mobile.chat.imageGeneration.failed.
  const label = isWaiting
    ? awayText('mobile.chat.history.waiting')
    : t(`mobile.chat.imageGeneration.${state}`);
  // Takes the width of the window, and the requested aspect ratio besides the dimensions, which
  // are not there before the file is.
  const frame = generatedImageFrame(file.dimensions, generation.aspectRatio, windowWidth);
  const { prompt } = generation;
  // Older pictures load in silence.
  const [isNews] = useState(status === 'generating');
  // isNews keeps its first value. A picture seen while it was generating is therefore still
  // announced when it completes or fails, though the status has changed by then.
  useSpokenRegion(isNews ? label : '');

  // Until the picture has loaded, the frame itself is the one image a screen reader finds, with
  // the state as its label. Afterwards it gives up that role, so that the picture inside can be
  // reached with its own label and action.
  return (
    <Box gap="s" align="flex-start" maxWidth="100%" accessibilityLiveRegion="polite">
      <Box
        accessible={!loaded}
        accessibilityRole={loaded ? undefined : 'image'}
        accessibilityLabel={loaded ? undefined : label}
        accessibilityState={{ busy: !hasEnded && !loaded }}
        bg="surface2"
        border
        radius="xl"
        maxWidth="100%"
        overflowHidden
        {...frame}
      >
        {!loaded && (
          <StatusLayer hasEnded={hasEnded} label={label} resolution={generation.resolution} />
        )}
        {status === 'completed' && (
          <GeneratedPicture attachment={attachment} picture={picture} prompt={prompt} />
        )}
      </Box>
      {(Boolean(prompt) || hasEnded) && (
        <Box gap="xxs" maxWidth={frame.width}>
          {hasEnded && <Text variant="smallStrong">{label}</Text>}
          {prompt ? (
            <Text variant="caption" tone="text2" numberOfLines={2}>{`“${prompt}”`}</Text>
          ) : null}
          {hasEnded && (
            <Reason
              state={state}
              error={state === 'loadFailed' ? file.query.error : generation.error}
              tooLarge={isTooLarge(attachment)}
            />
          )}
        </Box>
      )}
      {state === 'loadFailed' && (
        <Button label={t('mobile.chat.attachment.retryImage')} onPress={picture.retry} />
      )}
    </Box>
  );
});

/**
 * The label is a chip here only while work goes on. Once it has ended, the layer keeps just the
 * cross, since the label then stands below the frame beside the reason.
 */
function StatusLayer(props: { hasEnded: boolean; label: string; resolution: string }) {
  const { hasEnded, label, resolution } = props;
  return (
    <Box gap="m" px="m" style={styles.status}>
      {hasEnded ? (
        <Icon glyph={GLYPHS.xmark} tone="text3" size={ICON} />
      ) : (
        <>
          <Spinning tone="text2" size={ICON} />
          <Chip label={label} />
          {resolution !== '' && <Chip label={resolution} />}
        </>
      )}
    </Box>
  );
}

/**
 * States without an entry, such as 'unavailable' and 'loadFailed', fall back to the text for a
 * missing preview.
 */
const REASONS: Partial<Record<GeneratedImageState, MobileKey>> = {
  failed: 'mobile.chat.imageGeneration.didNotComplete',
  interrupted: 'mobile.chat.imageGeneration.wasInterrupted',
};

/** Why there is no picture: in the words of whoever failed, if there are any. */
function Reason(props: { state: GeneratedImageState; error: unknown; tooLarge: boolean }) {
  const { state, error, tooLarge } = props;
  const { t, errorMessage } = useText();
  // The size comes first, so a file that is too large gets that reason whatever its state. The
  // result is only the fallback handed to errorMessage along with the error.
  const reason = tooLarge
    ? 'mobile.chat.attachment.tooLargeForMobile'
    : (REASONS[state] ?? 'mobile.chat.imageGeneration.previewUnavailable');
  return (
    <Text variant="caption" tone="bad" accessibilityRole="alert">
      {errorMessage(error, t(reason))}
    </Text>
  );
}

type GeneratedPictureProps = {
  attachment: AttachmentSummary;
  picture: ShownPicture;
  /**
   * Missing or empty, it gives way to a general label for the picture.
   */
  prompt?: string;
};

/**
 * Is handed the picture by its parent instead of calling the hook again, so the image and the
 * status around it follow the same load state.
 */
function GeneratedPicture({ attachment, picture, prompt }: GeneratedPictureProps) {
  const { t } = useText();
  const onOpen = useOpenThisImage(attachment);
  return (
    <Picture
      picture={picture}
      mimeType={attachment.mimeType}
      label={prompt || t('mobile.chat.imageGeneration.image')}
      fit="cover"
      onOpen={onOpen}
      openLabel={t('mobile.chat.imageGeneration.preview')}
    />
  );
}
