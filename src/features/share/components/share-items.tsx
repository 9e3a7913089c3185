/*
 * Shows one row for each shared file, or nothing at all for an empty list. The row's subtitle and
 * picture are both derived from the item's state, and the subtitle also from its name and size.
 */
import { isSupportedAttachmentName } from '#/contracts/conversation/attachment-file-types';
import { type TextBundle, useText } from '#/i18n/text-bundle';
import { files } from '#/platform/files';
import { Avatar } from '#/ui/avatars/avatar';
import { List, Row } from '#/ui/blocks/list';
import { IconTile } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { SHARE_FILE_MAX_BYTES } from '../model/share-rules';
import type { ShareItem } from '../model/share-types';

/** The files that were shared, with what keeps them from an agent. */
export function ShareItems({ items }: { items: readonly ShareItem[] }) {
  const text = useText();
  if (items.length === 0) return null;
  return (
    <List>
      {items.map((item, place) => {
        const subtitle = detailOf(item, text);
        return (
          <Row
            key={place}
            leading={<ItemPicture item={item} />}
            title={item.name}
            subtitle={subtitle}
            wrap={2}
            accessibilityLabel={[item.name, subtitle].filter(Boolean).join(', ')}
          />
        );
      })}
    </List>
  );
}

/**
 * The state goes before the name: a file that is both too large and of an unsupported type is
 * described as too large. A usable file of unknown size gives an empty string, which the row's
 * accessibility label filters out so that no comma trails the name.
 */
function detailOf({ state, name, size }: ShareItem, { t, format }: TextBundle): string {
  if (state === 'too-large') {
    return t('mobile.share.tooLarge', { limit: format.fileSize(SHARE_FILE_MAX_BYTES) });
  }
  if (state === 'unreadable') return t('mobile.share.unreadable');
  if (!isSupportedAttachmentName(name)) return t('mobile.share.unsupported');
  return size === null ? '' : format.fileSize(size);
}

function ItemPicture({ item: { state, uri, name, mimeType } }: { item: ShareItem }) {
  if (state !== 'ready') return <IconTile glyph={GLYPHS.xmark} tone="bad" />;
  // A preview needs both an address and an image type. Any other ready file gets the plain file
  // icon, without the bad tone.
  if (uri === null || !mimeType.startsWith('image/')) return <IconTile glyph={GLYPHS.files} />;
  return <Avatar label={name} imageUri={files.viewAddress(uri, mimeType)} />;
}
