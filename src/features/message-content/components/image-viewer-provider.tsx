import { type ReactNode, useEffect, useRef, useState } from 'react';
import type { AttachmentSummary } from '#/contracts/conversation/attachments';
import { haptics } from '#/shared/lib/haptics';
import { ImageViewer } from './image-viewer';
import { OpenImageContext } from './image-viewer-context';

type ChatImageViewerProviderProps = {
  serverId: string;
  /** The viewable pictures of the conversation, in its order. */
  images: readonly AttachmentSummary[];
  children: ReactNode;
};

type OpenViewer = { pages: readonly AttachmentSummary[]; index: number };

/** Each picture once: it may stand in several messages. */
function pagesOf(images: readonly AttachmentSummary[]): AttachmentSummary[] {
  return [...new Map(images.map((image) => [image.id, image])).values()];
}

/** Lets the views within open pictures, among all those of the conversation. */
export function ChatImageViewerProvider({
  serverId,
  images,
  children,
}: ChatImageViewerProviderProps) {
  const [viewer, setViewer] = useState<OpenViewer | null>(null);
  const latest = useRef(images);
  useEffect(() => {
    latest.current = images;
  }, [images]);
  // The same function for good, so that no message is drawn again when a picture arrives.
  const [openImage] = useState(() => (image: AttachmentSummary) => {
    const all = pagesOf(latest.current);
    const index = all.findIndex(({ id }) => id === image.id);
    haptics.impact('soft');
    setViewer(index < 0 ? { pages: [image], index: 0 } : { pages: all, index });
  });
  return (
    <OpenImageContext value={openImage}>
      {children}
      {viewer && (
        <ImageViewer
          serverId={serverId}
          pages={viewer.pages}
          initialIndex={viewer.index}
          onClose={() => setViewer(null)}
        />
      )}
    </OpenImageContext>
  );
}
