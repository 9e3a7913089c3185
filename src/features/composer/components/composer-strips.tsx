/*
 * Draws two rows for a message that is being written: one line of the message it answers, and a
 * strip of file tiles that scrolls sideways. Neither row changes the data itself. The reply ends
 * through onCancel, and a tile passes its file's id to the replace or remove of the attachments.
 * The strip remembers just how many files it last showed, which tells it when to scroll.
 */
import { Image } from 'expo-image';
import { memo, useRef } from 'react';
import { ScrollView } from 'react-native';
import { replyText } from '#/features/message-content/model/reply-text';
import { useText } from '#/i18n/text-bundle';
import { files } from '#/platform/files';
import { IconButton } from '#/ui/blocks/screen-frame';
import { IconTile, Spinning } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { Box, HStack } from '#/ui/primitives/box';
import { Icon } from '#/ui/primitives/icon';
import { Press } from '#/ui/primitives/press';
import { Text } from '#/ui/primitives/text';
import { RADII, SIZES, SPACE } from '#/ui/tokens';
import type { ChatAttachments, ComposerAttachment } from '../model/composer-types';

const CLOSE_SIZE = 28;
/**
 * Wide enough for an icon and part of a name; a longer name wraps to two lines and is then cut.
 */
const MAX_TILE_WIDTH = 220;

/** The message that this one answers. */
export function ReplyStrip({ body, onCancel }: { body: string; onCancel: () => void }) {
  const { t } = useText();
  return (
    <HStack gap="m" px="gutter" pt="s">
      <Icon glyph={GLYPHS.comment1Share} tone="accentText" size={SIZES.iconSmall} />
      <Text variant="caption" tone="text2" numberOfLines={1} flex={1}>
        {replyText(body, t)}
      </Text>
      <IconButton
        glyph={GLYPHS.xmark}
        label={t('mobile.chat.composer.cancelReply')}
        variant="plain"
        size={CLOSE_SIZE}
        iconSize={SIZES.iconSmall}
        onPress={onCancel}
      />
    </HStack>
  );
}

/** The files that go with the message. */
export function AttachmentStrip({
  attachments,
  isPreparing,
  disabled,
}: {
  attachments: ChatAttachments;
  /**
   * Puts a spinner behind the last tile. It does not count as an item, so its coming and going
   * never scrolls the strip.
   */
  isPreparing: boolean;
  disabled: boolean;
}) {
  const { items, replace, remove } = attachments;
  const scroller = useRef<ScrollView>(null);
  // A ref, because the number has to outlast a render and changing it must not cause one.
  const shownCount = useRef(0);
  // Runs when the content changes its width, and scrolls only if there are more files than before.
  // Going from 2 files to 3 scrolls to the end; removing one stores 2 and leaves the strip where
  // the user has it, so the next file makes 3 and scrolls again. Replacing a file keeps the
  // number, and so the position. The number must be stored in each case, or an addition after a
  // removal would go unnoticed.
  const showNewest = () => {
    if (items.length > shownCount.current) scroller.current?.scrollToEnd();
    shownCount.current = items.length;
  };
  return (
    <Box pt="m">
      <ScrollView
        ref={scroller}
        horizontal
        onContentSizeChange={showNewest}
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="always"
        contentContainerStyle={{
          alignItems: 'center',
          gap: SPACE.s,
          paddingHorizontal: SPACE.gutter,
        }}
      >
        {items.map((file) => (
          <AttachmentTile
            key={file.id}
            file={file}
            disabled={disabled}
            onReplace={replace}
            onRemove={remove}
          />
        ))}
        {isPreparing && <Spinning />}
      </ScrollView>
    </Box>
  );
}

/**
 * Takes replace and remove unbound and adds the id itself. Were they wrapped in a new function for
 * each tile, memo would find changed props at every render of the strip.
 */
const AttachmentTile = memo(function AttachmentTile({
  file,
  disabled,
  onReplace,
  onRemove,
}: {
  file: ComposerAttachment;
  disabled: boolean;
  onReplace: ChatAttachments['replace'];
  onRemove: ChatAttachments['remove'];
}) {
  const { t } = useText();
  const { id, name, uri, mimeType } = file;
  // Decides between picture and icon by type alone: 'image/png' is shown as a picture with its
  // name only as a label, 'application/pdf' as an icon with the name beside it.
  const isImage = mimeType.startsWith('image/');
  return (
    <HStack bg="surface2" radius="l" p="xs" gap="xs" maxWidth={MAX_TILE_WIDTH}>
      <Press
        accessibilityRole="button"
        accessibilityLabel={`${t('mobile.chat.attachment.replace')}: ${name}`}
        disabled={disabled}
        onPress={() => void onReplace(id)}
        style={{
          flexDirection: 'row',
          alignItems: 'center',
          flexShrink: 1,
          minHeight: SIZES.avatar,
          gap: SPACE.xs,
        }}
      >
        {isImage ? (
          <Image
            source={files.viewAddress(uri, mimeType)}
            accessibilityLabel={name}
            contentFit="cover"
            style={{ width: SIZES.avatar, height: SIZES.avatar, borderRadius: RADII.m }}
          />
        ) : (
          <>
            <IconTile glyph={GLYPHS.files} />
            <Text variant="caption" numberOfLines={2} style={{ flexShrink: 1 }}>
              {name}
            </Text>
          </>
        )}
      </Press>
      <IconButton
        glyph={GLYPHS.xmark}
        label={t('mobile.chat.attachment.remove', { name })}
        variant="plain"
        size={CLOSE_SIZE}
        iconSize={SIZES.iconSmall}
        disabled={disabled}
        onPress={() => onRemove(id)}
      />
    </HStack>
  );
});
