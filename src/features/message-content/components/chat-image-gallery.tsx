/*
 * Places the pictures of a message as tiles at fixed spots within one box. The number of pictures,
 * the width and the gap go into galleryTiles, which gives the place of each tile and the height of
 * the box. Each tile then loads its own picture.
 */
import { memo } from 'react';
import type { AttachmentSummary } from '#/contracts/conversation/attachments';
import { Box } from '#/ui/primitives/box';
import { type GalleryTile, galleryTiles } from '../model/gallery-layout';
import { useAttachmentPicture } from '../model/use-attachment-picture';
import { PictureFrame } from './picture-frame';
import { useFrameWidth } from './use-frame-width';

const GAP = 4;

/** The pictures of a received message, side by side. */
export const ChatImageGallery = memo(function ChatImageGallery({
  attachments,
  serverId,
}: {
  attachments: readonly AttachmentSummary[];
  serverId: string;
}) {
  const width = useFrameWidth();
  // Needs only the count and not the pictures, so the box has its height before anything is
  // loaded.
  const { tiles, height } = galleryTiles(attachments.length, width, GAP);
  return (
    <Box width={width} height={height}>
      {tiles.map((tile, index) => {
        // Tiles and attachments belong together by index. A tile without an attachment draws
        // nothing.
        const attachment = attachments[index];
        return (
          attachment && (
            <GalleryTileView
              key={index}
              attachment={attachment}
              serverId={serverId}
              tile={tile}
              isFurther={index > 0}
            />
          )
        );
      })}
    </Box>
  );
});

/**
 * A component of its own, since a hook must not be called in a loop whose length can change.
 */
const GalleryTileView = memo(function GalleryTileView({
  attachment,
  serverId,
  tile,
  isFurther,
}: {
  attachment: AttachmentSummary;
  serverId: string;
  tile: GalleryTile;
  isFurther: boolean;
}) {
  const picture = useAttachmentPicture(serverId, attachment);
  return (
    <PictureFrame
      picture={picture}
      attachment={attachment}
      frame={tile}
      radius="l"
      fit="cover"
      isFurther={isFurther}
      style={{ position: 'absolute', left: tile.left, top: tile.top }}
    />
  );
});
