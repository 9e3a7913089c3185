/*
 * Shows pictures full screen, with paging, zoom, sharing and saving. The viewer holds the index of
 * the page in sight; the gallery reports each change of page, and the title and the actions follow
 * from that index. The position label works the other way round and moves the gallery through the
 * shared ref. Each page loads its own picture and shows a spinner or a note until there is
 * something to see, and a long vertical pull closes the viewer.
 */
import { memo, type RefObject, useRef, useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { scheduleOnRN } from 'react-native-worklets';
import {
  fitContainer,
  Gallery,
  type GalleryRefType,
  type VerticalPullOptions,
} from 'react-native-zoom-toolkit';
import type { AttachmentSummary } from '#/contracts/conversation/attachments';
import { noImage } from '#/features/files/model/viewable-image';
import { useText } from '#/i18n/text-bundle';
import { useAwayText } from '#/shared/lib/away-text';
import { haptics } from '#/shared/lib/haptics';
import { Spinning } from '#/ui/blocks/states';
import { stepEvents } from '#/ui/primitives/step-events';
import { Text } from '#/ui/primitives/text';
import { SPACE } from '#/ui/tokens';
import type { FrameSize } from '../model/attachment-frame';
import { useAttachmentFile } from '../model/use-attachment-file';
import { useAttachmentPicture } from '../model/use-attachment-picture';
import { Picture } from './picture-frame';
import { VIEWER_BAR, ViewerActions, ViewerFrame } from './viewer-frame';

const SPINNER = 26;
const MAX_ZOOM = 4;
/** The page that is seen, and one on each side. */
const PAGES_DRAWN = 3;
/** A picture that is pulled so far closes the viewer. */
const CLOSING_PULL = 100;

/**
 * A single shared object, because the viewer compares by identity to learn that there is no real
 * picture.
 */
const NO_IMAGE = noImage('image-viewer-placeholder', 'Image');

export type ImageViewerProps = {
  serverId: string;
  pages: readonly AttachmentSummary[];
  initialIndex: number;
  onClose: () => void;
};

export function ImageViewer({ serverId, pages, initialIndex, onClose }: ImageViewerProps) {
  const { t } = useText();
  const pager = useRef<GalleryRefType>(null);
  // The initial index counts only at mounting; afterwards the gallery's reports set the page.
  const [index, setIndex] = useState(initialIndex);
  const [savedId, setSavedId] = useState<string>();
  // If the list gets shorter while the viewer is open, the index may point past its end. The
  // picture opened first then steps in, and after it the placeholder, so the hooks below always
  // get an attachment.
  const current = pages[index] ?? pages[initialIndex] ?? NO_IMAGE;
  const { name } = current;
  // A hook can't be called conditionally, so the last argument tells it whether there is a real
  // picture.
  const file = useAttachmentFile(serverId, current, current !== NO_IMAGE);

  const save = async () => {
    // Without success there is neither a buzz nor a saved mark.
    if (!(await file.saveToPhotos())) return;
    haptics.notification('success');
    // The id is the one from the moment save was pressed. Whoever swipes on during the saving
    // doesn't see the next picture marked as saved. Only the latest saved picture is remembered.
    setSavedId(current.id);
  };
  return (
    <ViewerFrame
      onClose={onClose}
      title={pages.length > 1 && <Position index={index} total={pages.length} pager={pager} />}
      actions={
        <ViewerActions
          shareLabel={t('mobile.chat.imageViewer.share', { name })}
          saveLabel={t('mobile.chat.imageViewer.save', { name })}
          busy={file.busy}
          saved={savedId === current.id}
          onShare={file.share}
          onSave={save}
        />
      }
    >
      <Pages
        serverId={serverId}
        pages={pages}
        initialIndex={initialIndex}
        pager={pager}
        onIndexChange={setIndex}
        onClose={onClose}
      />
    </ViewerFrame>
  );
}

type Pager = RefObject<GalleryRefType | null>;

/** Also turns the pages for whoever can't swipe. */
function Position({ index, total, pager }: { index: number; total: number; pager: Pager }) {
  const { t } = useText();
  // The index counts from 0, the spoken and visible position from 1: index 2 of 5 pages reads as 3
  // of 5.
  const position = t('mobile.chat.imageViewer.position', { current: index + 1, total });
  return (
    <View
      accessible
      role="slider"
      accessibilityLabel={position}
      aria-valuemin={1}
      aria-valuemax={total}
      aria-valuenow={index + 1}
      aria-valuetext={position}
      {...stepEvents((step) => pager.current?.setIndex(index + step))}
    >
      <Text variant="smallStrong" tone="text2">
        {position}
      </Text>
    </View>
  );
}

type PagesProps = ImageViewerProps & { pager: Pager; onIndexChange: (index: number) => void };

function Pages({ serverId, pages, initialIndex, pager, onIndexChange, onClose }: PagesProps) {
  const { width, height } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  // The space a page may fill, without the viewer's bar and the safe areas at top and bottom. It
  // is computed again when the phone is turned.
  const room = { width, height: height - VIEWER_BAR - top - bottom };
  // Runs on the UI thread as a worklet, so closing has to be scheduled back to the React Native
  // thread. Up and down count alike, and only on release: a pull of -120 closes, one of exactly
  // 100 doesn't.
  const pull = ({ translateY, released }: VerticalPullOptions) => {
    'worklet';
    if (released && Math.abs(translateY) > CLOSING_PULL) scheduleOnRN(onClose);
  };
  // Stands after the hooks, which must run in the same order on each render.
  if (pages.length === 0) return null;
  return (
    <Gallery
      ref={pager}
      data={[...pages]}
      keyExtractor={({ id }) => id}
      renderItem={(page) => <ViewerPage attachment={page} serverId={serverId} {...room} />}
      initialIndex={initialIndex}
      windowSize={PAGES_DRAWN}
      maxScale={MAX_ZOOM}
      onIndexChange={onIndexChange}
      onVerticalPull={pull}
    />
  );
}

type ViewerPageProps = FrameSize & { attachment: AttachmentSummary; serverId: string };

/**
 * Width and height arrive as separate numbers, so memo can compare them by value; a fresh room
 * object on each render would defeat it.
 */
const ViewerPage = memo(function ViewerPage({ attachment, serverId, ...room }: ViewerPageProps) {
  const { t, errorMessage } = useText();
  const awayText = useAwayText();
  const picture = useAttachmentPicture(serverId, attachment);
  // Until the dimensions are known the page takes the whole room. After that, a picture of 1000 by
  // 500 in a room of 400 by 700 gets 400 by 200.
  const { dimensions, query, waiting } = picture.file;
  // No larger than the picture, so that it can't be pushed out of sight.
  const size = dimensions ? fitContainer(dimensions.width / dimensions.height, room) : room;
  // A failure goes before waiting. With neither, the note is falsy and the spinner turns until the
  // picture has loaded.
  const note = picture.failed
    ? errorMessage(query.error, t('mobile.chat.attachment.displayFailed'))
    : waiting && awayText('mobile.chat.history.waiting');
  return (
    <View style={[size, { alignItems: 'center', justifyContent: 'center' }]}>
      {note ? (
        <Text variant="small" tone="text2" align="center" style={{ padding: SPACE.xxxl }}>
          {note}
        </Text>
      ) : (
        !picture.loaded && <Spinning size={SPINNER} />
      )}
      <Picture
        picture={picture}
        mimeType={attachment.mimeType}
        label={attachment.name}
        fit="contain"
        zoomable
      />
    </View>
  );
});
