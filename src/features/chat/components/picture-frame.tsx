import { Image } from 'expo-image';
import type { ImageStyle, ViewStyle } from 'react-native';
import type { AttachmentSummary } from '#/contracts/conversation/attachments';
import { useText } from '#/i18n/text-bundle';
import { files } from '#/platform/files';
import { GLYPHS } from '#/ui/icons/glyphs';
import { Box } from '#/ui/primitives/box';
import { OptionalPress } from '#/ui/primitives/press';
import type { RadiusToken } from '#/ui/tokens';
import { FILL, type FrameSize } from '../model/attachment-frame';
import type { ShownPicture } from '../model/use-attachment-picture';
import { isViewableImage } from '../model/viewable-image';
import { FrameNote, FrameSpinner } from './frame-notes';
import { useOpenImage } from './image-viewer-context';

type PictureProps = {
  picture: ShownPicture;
  mimeType: string;
  label: string;
  fit: 'contain' | 'cover';
  /** The user may look closer: the phone keeps more than fits into the frame. */
  zoomable?: boolean;
  style?: ImageStyle;
};

/** A phone takes four bytes for each, and Android ends the app at a hundred megabytes. */
const MOST_PIXELS = 25_000_000;

/** Draws a picture from the phone's own copy. */
export function Picture(props: PictureProps) {
  const { picture, mimeType, label, fit, zoomable = false, style = FILL } = props;
  const { uri, file, onLoad, onError } = picture;
  if (uri === undefined) return null;
  const { dimensions } = file;
  const isHuge = !dimensions || dimensions.width * dimensions.height > MOST_PIXELS;
  return (
    <Image
      source={{ uri: files.viewAddress(uri, mimeType) }}
      // A copy on the disk would outlive the file.
      cachePolicy="memory"
      allowDownscaling={isHuge || !zoomable}
      enforceEarlyResizing={isHuge || (fit === 'contain' && !zoomable)}
      contentFit={fit}
      accessibilityLabel={label}
      onLoad={({ source }) => onLoad(source)}
      onError={onError}
      style={style}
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
  const openImage = useOpenImage();
  const open = openImage && isViewableImage(attachment) && (() => openImage(attachment));
  return (
    <Box
      bg="surface2"
      radius={radius}
      maxWidth="100%"
      overflowHidden
      style={[{ width: frame.width, height: frame.height }, style]}
    >
      {!picture.loaded && <MissingPicture {...props} />}
      {picture.uri !== undefined && (
        <OptionalPress
          accessibilityLabel={open ? t('mobile.chat.attachment.preview', { name }) : name}
          onPress={open || undefined}
          style={FILL}
        >
          <Picture picture={picture} mimeType={mimeType} label={name} fit={fit} />
        </OptionalPress>
      )}
    </Box>
  );
}

function MissingPicture({ picture, frame, isFurther = false }: PictureFrameProps) {
  const { t, errorMessage } = useText();
  const { failed, file } = picture;
  if (failed) {
    const text = errorMessage(file.query.error, t('mobile.chat.attachment.displayFailed'));
    return <FrameNote glyph={GLYPHS.image} text={text} frame={frame} />;
  }
  if (file.waiting && !isFurther) {
    const text = t('mobile.chat.history.waiting');
    return <FrameNote glyph={GLYPHS.hourglass} text={text} frame={frame} />;
  }
  return <FrameSpinner label={t('mobile.chat.attachment.loadingImage')} />;
}
