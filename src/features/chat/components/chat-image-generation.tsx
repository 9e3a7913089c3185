/*
 * Follows a generated image from its creation to the shown picture in one frame. The generation
 * status and the progress of loading the file are merged into one state, which picks the label,
 * the spinner or cross, the reason for a failure and the retry button. The file is requested once
 * the generation is completed and has an attachment that is not too large. The picture itself is
 * drawn inside the same frame, and it can be opened when a viewer is there and the type allows it.
 */
import { memo } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import type { AttachmentSummary } from '#/contracts/conversation/attachments';
import type { ImageGenerationInfo } from '#/contracts/conversation/conversation-messages';
import { type TextBundle, useText } from '#/i18n/text-bundle';
import { useSpokenRegion } from '#/shared/lib/spoken-changes';
import { Button, Chip } from '#/ui/blocks/controls';
import { Spinning } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { Box } from '#/ui/primitives/box';
import { Icon } from '#/ui/primitives/icon';
import { OptionalPress } from '#/ui/primitives/press';
import { Text } from '#/ui/primitives/text';
import { FILL } from '../model/attachment-frame';
import {
  type GeneratedImageState,
  generatedImageFrame,
  generatedImageState,
  type ImageGenerationStatus,
} from '../model/image-generation';
import { type ShownPicture, useAttachmentPicture } from '../model/use-attachment-picture';
import { isTooLarge, isViewableImage } from '../model/viewable-image';
import { useOpenImage } from './image-viewer-context';
import { Picture } from './picture-frame';

const ICON = 24;

/** Stands for the picture as long as there is none; it is never loaded. */
const NO_IMAGE: AttachmentSummary = {
  id: 'image-generation-placeholder',
  name: 'Generated image',
  size: 0,
  kind: 'image',
  mimeType: 'image/png',
  previewKind: 'image',
  previewUrl: null,
};

/**
 * States in which nothing more is under way. They swap the spinner for a cross and bring out the
 * label and the reason below the frame. A failed load belongs here too, though the retry button
 * can start it again.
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
  /**
   * May be left out as long as no file exists; the placeholder then takes its place, so the hooks
   * below have an attachment to work with.
   */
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
  const text = useText();
  const { t } = text;
  const { width: windowWidth } = useWindowDimensions();
  // Compared by identity, which holds because the default parameter is that very object. A copy of
  // the placeholder would pass as a real attachment.
  const canLoad = attachment !== NO_IMAGE && !isTooLarge(attachment);
  // The hook is called in each state, and its last argument tells it whether to load. A status
  // other than 'completed' or an attachment that cannot load keeps it from doing so.
  const picture = useAttachmentPicture(serverId, attachment, status === 'completed' && canLoad);
  const { loaded, failed: loadFailed, file } = picture;
  const state = generatedImageState(status, { canLoad, loaded, loadFailed });
  const hasEnded = ENDED.has(state);
  // A load that is waiting gets its own wording; otherwise the state's name is part of the text
  // key, so each state needs a text of that name.
  const label = t(
    state === 'loading' && file.waiting
      ? 'mobile.chat.history.waiting'
      : `mobile.chat.imageGeneration.${state}`,
  );
  const frame = generatedImageFrame(file.dimensions, generation.aspectRatio, windowWidth);
  const { prompt, resolution } = generation;
  // False until the state has ended, so no reason is shown during creation or loading.
  const detail = hasEnded && detailOf(state, { generation, attachment, picture }, text);
  useSpokenRegion(label);

  // Until the picture is loaded, the frame is one accessible image that carries the label.
  // Afterwards it steps back, so that the picture inside can be reached and pressed with its own
  // label.
  return (
    <Box gap="s" maxWidth="100%" accessibilityLiveRegion="polite">
      <Box
        accessible={!loaded}
        accessibilityRole={loaded ? undefined : 'image'}
        accessibilityLabel={loaded ? undefined : label}
        accessibilityState={{ busy: !hasEnded && !loaded }}
        bg="surface2"
        radius="xl"
        maxWidth="100%"
        overflowHidden
        {...frame}
      >
        {!loaded && (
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
          {detail && (
            <Text variant="caption" tone="bad" accessibilityRole="alert">
              {detail}
            </Text>
          )}
        </Box>
      )}
      {state === 'loadFailed' && (
        <Button label={t('mobile.chat.attachment.retryImage')} onPress={picture.retry} />
      )}
    </Box>
  );
});

type GeneratedPictureProps = {
  attachment: AttachmentSummary;
  picture: ShownPicture;
  prompt?: string;
};

/**
 * Fills the frame once there is a uri and draws nothing before that, which leaves the status
 * visible. Without a viewer, or for a type the viewer cannot show, it gets no press handler and is
 * labelled with the prompt.
 */
function GeneratedPicture({ attachment, picture, prompt }: GeneratedPictureProps) {
  const { t } = useText();
  const openImage = useOpenImage();
  const isOpenable = openImage !== undefined && isViewableImage(attachment);
  // An empty prompt also falls back to the general label, which a ?? would not do.
  const label = prompt || t('mobile.chat.imageGeneration.image');
  if (picture.uri === undefined) return null;
  return (
    <OptionalPress
      accessibilityLabel={isOpenable ? t('mobile.chat.imageGeneration.preview') : label}
      onPress={isOpenable ? () => openImage(attachment) : undefined}
      style={FILL}
    >
      <Picture picture={picture} mimeType={attachment.mimeType} label={label} fit="cover" />
    </OptionalPress>
  );
}

/** Why there is no picture. */
function detailOf(
  state: GeneratedImageState,
  {
    generation,
    attachment,
    picture,
  }: Pick<ChatImageGenerationProps, 'generation'> & Omit<GeneratedPictureProps, 'prompt'>,
  { t, errorMessage }: TextBundle,
): string {
  // A failed or interrupted generation explains itself with its own error, a failed load with the
  // error of the file query. The second argument is the text to fall back on.
  switch (state) {
    case 'failed':
      return errorMessage(generation.error, t('mobile.chat.imageGeneration.didNotComplete'));
    case 'interrupted':
      return errorMessage(generation.error, t('mobile.chat.imageGeneration.wasInterrupted'));
    case 'loadFailed':
      return errorMessage(
        picture.file.query.error,
        t('mobile.chat.imageGeneration.previewUnavailable'),
      );
    // Reached for 'unavailable', as the caller asks for a reason in ended states alone. The size
    // is checked again here to tell a file that is too large from one that is missing.
    default:
      return isTooLarge(attachment)
        ? t('mobile.chat.attachment.tooLargeForMobile')
        : t('mobile.chat.imageGeneration.previewUnavailable');
  }
}
