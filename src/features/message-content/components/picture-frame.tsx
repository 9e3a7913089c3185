import { Image } from 'expo-image';
import type { ImageStyle, ViewStyle } from 'react-native';
import type { AttachmentSummary } from '#/contracts/conversation/attachments';
import { useText } from '#/i18n/text-bundle';
import { files } from '#/platform/files';
import { useAwayText } from '#/shared/lib/away-text';
import { megapixels } from '#/shared/pictures/image-dimensions';
import { GLYPHS } from '#/ui/icons/glyphs';
import { Box } from '#/ui/primitives/box';
import { PressTarget } from '#/ui/primitives/press-target';
import { useColors } from '#/ui/theme';
import type { RadiusToken } from '#/ui/tokens';
import { FILL, type FrameSize } from '../model/attachment-frame';
import { useMessageHold } from '../model/message-hold';
import type { ShownPicture } from '../model/use-attachment-picture';
import { FrameNote, FrameSpinner } from './frame-notes';
import { useOpenThisImage } from './image-viewer-context';

type PictureProps = {
  picture: ShownPicture;
  mimeType: string;
  label: string;
  fit: 'contain' | 'cover';
  /** The user may look closer: the phone keeps more than fits into the frame. */
  zoomable?: boolean;
  /** A press opens it. */
  onOpen?: () => void;
  openLabel?: string;
  style?: ImageStyle;
};

/** Each takes four megabytes, and Android ends an app that draws a hundred at once. */
const MOST_MEGAPIXELS = 25;

/** Draws a picture from the phone's own copy. */
export function Picture(props: PictureProps) {
  const { picture, mimeType, label, fit, zoomable = false, style = FILL } = props;
  const { onOpen, openLabel } = props;
  const { uri, file, onLoad, onError } = picture;
  if (uri === undefined) return null;
  const { dimensions } = file;
  const isHuge = !dimensions || megapixels(dimensions) > MOST_MEGAPIXELS;
  return (
    <>
      <Image
        source={{ uri: files.viewAddress(uri, mimeType) }}
        // A copy on the disk would outlive the file.
        cachePolicy="memory"
        allowDownscaling={isHuge || !zoomable}
        enforceEarlyResizing={isHuge || (fit === 'contain' && !zoomable)}
        contentFit={fit}
        accessible={!onOpen}
        accessibilityLabel={onOpen ? undefined : label}
        onLoad={({ source }) => onLoad(source)}
        onError={onError}
        style={style}
      />
      {onOpen && <OpenButton label={openLabel} onPress={onOpen} />}
    </>
  );
}

/** Lies over the picture: within a button that comes and goes, the picture would blink. */
function OpenButton({ label, onPress }: { label?: string; onPress: () => void }) {
  const { scrim } = useColors();
  return (
    <PressTarget
      {...useMessageHold()}
      accessibilityRole="button"
      accessibilityLabel={label}
      onPress={onPress}
      style={({ pressed }) => [FILL, pressed && { backgroundColor: scrim }]}
    />
  );
}

export type PictureFrameProps = Pick<PictureProps, 'picture' | 'fit'> & {
  attachment: AttachmentSummary;
  frame: FrameSize;
  radius: RadiusToken;
  /** One of several that stand together: what they have in common is written in the first. */
  isFurther?: boolean;
  style?: ViewStyle;
};

/** A picture of a message, or what is to be said about it. A tap opens it in the viewer. */
export function PictureFrame(props: PictureFrameProps) {
  const { picture, attachment, frame, radius, fit, style } = props;
  const { name, mimeType } = attachment;
  const { t } = useText();
  const onOpen = useOpenThisImage(attachment);
  return (
    <Box
      bg="surface2"
      radius={radius}
      maxWidth="100%"
      overflowHidden
      // Else a light picture has no end on a light page.
      border
      style={[{ width: frame.width, height: frame.height }, style]}
    >
      {!picture.loaded && <MissingPicture {...props} />}
      <Picture
        picture={picture}
        mimeType={mimeType}
        label={name}
        fit={fit}
        onOpen={onOpen}
        openLabel={t('mobile.chat.attachment.preview', { name })}
      />
    </Box>
  );
}

function MissingPicture({ picture, frame, isFurther = false }: PictureFrameProps) {
  const { t, errorMessage } = useText();
  const awayText = useAwayText();
  const { failed, file } = picture;
  if (failed) {
    const text = errorMessage(file.query.error, t('mobile.chat.attachment.displayFailed'));
    return <FrameNote glyph={GLYPHS.image} text={text} frame={frame} />;
  }
  if (file.waiting && !isFurther) {
    const text = awayText('mobile.chat.history.waiting');
    return <FrameNote glyph={GLYPHS.hourglass} text={text} frame={frame} />;
  }
  return <FrameSpinner label={t('mobile.chat.attachment.loadingImage')} />;
}
