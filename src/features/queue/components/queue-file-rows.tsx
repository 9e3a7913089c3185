/*
 * Draws a file of a queued message as a row: a thumbnail or a glyph, the name, a second line and a
 * button that removes it. The plain row takes what it is given, so it also serves files that are
 * still on the phone. The row for attachments wraps it and fills it from a hook, which brings the
 * picture, the download's progress as a busy flag, and the share action.
 */
import { Image } from 'expo-image';
import type { AttachmentSummary } from '#/contracts/conversation/attachments';
import { isTooLarge } from '#/features/files/model/viewable-image';
import { showHiddenSigns } from '#/features/message-content/model/hidden-signs';
import { useAttachmentPicture } from '#/features/message-content/model/use-attachment-picture';
import { useText } from '#/i18n/text-bundle';
import { files } from '#/platform/files';
import { haptics } from '#/shared/lib/haptics';
import { IconButton } from '#/ui/blocks/screen-frame';
import { IconTile } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { HStack, VStack } from '#/ui/primitives/box';
import { OptionalPress } from '#/ui/primitives/press';
import { Text } from '#/ui/primitives/text';
import { RADII, SIZES, SPACE } from '#/ui/tokens';

/**
 * A minimum for the row and for its pressable part alike: a press counts over the full height, and
 * larger text can still make the row grow.
 */
const ROW_HEIGHT = 56;

type QueueFileRowProps = {
  name: string;
  /** The picture that the file is, as it can be shown. */
  uri?: string;
  subtitle?: string;
  onPress?: () => void;
  /** Both or neither. */
  removeLabel?: string;
  onRemove?: () => void;
  /**
   * Holds back the remove button alone; `onPress` goes on working.
   */
  disabled?: boolean;
};

/** A file of a waiting message. */
export function QueueFileRow(props: QueueFileRowProps) {
  // The remove button stands beside the pressable part, not inside it, so that removing a file
  // doesn't open it as well. It is left out unless both `onRemove` and `removeLabel` are given.
  const { name, uri, subtitle, onPress, removeLabel, onRemove, disabled } = props;
  return (
    <HStack minHeight={ROW_HEIGHT} px="l" gap="s">
      <OptionalPress
        accessibilityLabel={subtitle ? `${name}, ${subtitle}` : name}
        onPress={onPress}
        style={{
          flex: 1,
          flexDirection: 'row',
          alignItems: 'center',
          gap: SPACE.l,
          minHeight: ROW_HEIGHT,
          paddingVertical: SPACE.s,
        }}
      >
        <QueueFileThumb name={name} uri={uri} />
        <VStack flex={1}>
          <Text variant="rowTitle" numberOfLines={1}>
            {showHiddenSigns(name)}
          </Text>
          {subtitle ? (
            <Text variant="caption" tone="text2" numberOfLines={1}>
              {subtitle}
            </Text>
          ) : null}
        </VStack>
      </OptionalPress>
      {onRemove && removeLabel && (
        <IconButton
          glyph={GLYPHS.xmark}
          label={removeLabel}
          variant="plain"
          disabled={disabled}
          onPress={() => {
            haptics.selection();
            onRemove();
          }}
        />
      )}
    </HStack>
  );
}

function QueueFileThumb({ name, uri }: Pick<QueueFileRowProps, 'name' | 'uri'>) {
  // Covers a file that is no picture as well as a picture that has no address yet.
  if (!uri) return <IconTile glyph={GLYPHS.files} />;
  // Early resizing scales the picture down to the tile's size, so that a large photo doesn't take
  // the memory of its full size.
  return (
    <Image
      source={{ uri }}
      // A copy on the disk would outlive the file.
      cachePolicy="memory"
      enforceEarlyResizing
      contentFit="cover"
      accessibilityLabel={name}
      style={{ width: SIZES.iconTile, height: SIZES.iconTile, borderRadius: RADII.m }}
    />
  );
}

type QueuedAttachmentRowProps = Pick<QueueFileRowProps, 'removeLabel' | 'onRemove' | 'disabled'> & {
  attachment: AttachmentSummary;
  serverId: string;
};

/** A file that the server has. A press shares it, unless it can be removed. */
export function QueuedAttachmentRow({
  attachment,
  serverId,
  ...removal
}: QueuedAttachmentRowProps) {
  const { t, format } = useText();
  // `busy` changes the second line from the file's size to a word on the download, so a press on a
  // large file shows that something is happening.
  const { uri, busy, share } = useQueueAttachmentFile(serverId, attachment);
  return (
    <QueueFileRow
      {...removal}
      name={attachment.name}
      uri={uri}
      subtitle={busy ? t('mobile.chat.attachment.downloading') : format.fileSize(attachment.size)}
      onPress={removal.onRemove ? undefined : share}
    />
  );
}

function useQueueAttachmentFile(serverId: string, attachment: AttachmentSummary) {
  // Decides on the thumbnail alone. The picture hook runs for other files too, with false: hooks
  // can't be called conditionally, and its `file` is what shares a document or an image that is
  // too large. The address is passed on just with `hasThumb`, so those files keep their glyph.
  const hasThumb = attachment.kind === 'image' && !isTooLarge(attachment);
  const { uri, file } = useAttachmentPicture(serverId, attachment, hasThumb);
  return {
    uri: hasThumb && uri ? files.viewAddress(uri, attachment.mimeType) : undefined,
    busy: file.busy,
    share: file.share,
  };
}
