/*
 * Draws a stored file as a row with a thumbnail or icon, its details and, where allowed, a delete
 * button. A press previews the file, or shares it if there is no preview. Deletion runs from the
 * question through the server call to a new measurement of the storage, which `onChanged`
 * delivers. Which files are being deleted is kept outside the rows, in `deletions`, since a row
 * can be unmounted while its deletion is still running.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import type { StoredFileEntry } from '#/contracts/hosts/storage-usage';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import { type TextBundle, useText } from '#/i18n/text-bundle';
import { askFirst } from '#/shared/lib/ask-first';
import { haptics } from '#/shared/lib/haptics';
import { joinFacts } from '#/shared/lib/join-facts';
import { createSharedChanges, useChange } from '#/shared/lib/use-change';
import { useOneAtATime } from '#/shared/lib/use-one-at-a-time';
import { IconButton } from '#/ui/blocks/screen-frame';
import { ControlRow } from '#/ui/blocks/settings-rows';
import { IconTile } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { Box } from '#/ui/primitives/box';
import { useDisabled } from '#/ui/primitives/fieldset';
import { Text } from '#/ui/primitives/text';
import { RADII, SIZES } from '#/ui/tokens';
import { showHiddenSigns } from '../model/hidden-signs';
import { useAttachmentPicture } from '../model/use-attachment-picture';
import { useAttachmentPreview } from '../model/use-attachment-preview';
import type { MeasureStorage } from '../model/use-storage-report';
import { Picture } from './picture-frame';

const styles = StyleSheet.create({
  picture: {
    width: SIZES.iconTile,
    height: SIZES.iconTile,
    borderRadius: RADII.m,
    overflow: 'hidden',
  },
});

/** How much room something takes, at the end of its row. */
export function Size({ bytes }: { bytes: number }) {
  const { format } = useText();
  return (
    <Text variant="meta" tone="text3">
      {format.fileSize(bytes)}
    </Text>
  );
}

export type StoredFileProps = {
  serverId: string;
  file: StoredFileEntry;
  canDelete: boolean;
  /** The server may have deleted the file, or not: only it can tell. */
  onChanged: MeasureStorage;
};

/** One file on a server's disk, which a press opens. */
export const StoredFile = memo(function StoredFile({
  serverId,
  file,
  canDelete,
  onChanged,
}: StoredFileProps) {
  const text = useText();
  const { t } = text;
  // The server still lists such a file, but there is nothing to open: the row loses its press
  // action and its picture, and the button offers to remove the entry instead of deleting a file.
  const isMissing = file.status === 'missing';
  const isImage = file.kind === 'image';
  const picture = useAttachmentPicture(serverId, file, isImage && !isMissing);
  const preview = useAttachmentPreview(serverId, file);
  const deletion = useFileDeletion({ serverId, file, onChanged });
  const isOff = useDisabled();
  // These come from the picture's file even if the row isn't an image, because sharing and the
  // download state go through it for other kinds, too.
  const { uri, sharing, busy, waiting, share } = picture.file;
  const isOpening = sharing || preview.opening;
  const name = showHiddenSigns(file.name);
  return (
    <ControlRow
      title={name}
      subtitle={
        isOpening || (busy && !waiting)
          ? t('mobile.agent.files.downloading')
          : detailsOf(file, text)
      }
      leading={
        isImage && picture.uri ? (
          <Box aria-hidden bg="surface2" style={styles.picture}>
            <Picture picture={picture} mimeType={file.mimeType} label={name} fit="cover" />
          </Box>
        ) : (
          <IconTile
            glyph={isImage ? GLYPHS.image : GLYPHS.files}
            tone={isMissing ? 'warn' : 'default'}
          />
        )
      }
      // What the phone has already opens without the server.
      disabled={isOpening || (isOff && !uri)}
      onPress={
        isMissing
          ? undefined
          : () => {
              // `preview.kind` decides between the two ways: set, the file opens within the app;
              // unset, it is handed to sharing.
              haptics.impact('soft');
              if (preview.kind) preview.open();
              else share();
            }
      }
      trailing={
        canDelete && (
          <IconButton
            variant="plain"
            glyph={GLYPHS.trash3}
            tone="bad"
            label={t(
              isMissing ? 'mobile.agent.files.removeNamed' : 'mobile.agent.files.deleteNamed',
              { name },
            )}
            disabled={isOff || deletion.isBusy}
            onPress={deletion.ask}
          />
        )
      }
    />
  );
});

function detailsOf(
  { size, source, conversation, status }: StoredFileEntry,
  { t, format }: TextBundle,
): string {
  // Facts that don't apply arrive as false or undefined. A generated file in a conversation gives
  // size, origin and title, in that order.
  return joinFacts(
    format.fileSize(size),
    source === 'generated' && t('mobile.agent.files.fromAgent'),
    conversation?.title,
    status === 'missing' && t('mobile.agent.files.missing'),
  );
}

/** A row that comes into sight again knows that its file is being deleted. */
const deletions = createSharedChanges();

function useFileDeletion({
  serverId,
  file,
  onChanged,
}: Pick<StoredFileProps, 'serverId' | 'file' | 'onChanged'>) {
  const { t } = useText();
  const { deleteStoredFile } = useMobileWorkspaceActions();
  const { run, isBusyWith } = useChange(deletions);
  const { isBusy, run: once } = useOneAtATime();
  const { id, status } = file;
  // Identifies the deletion among those of all rows. The server is part of it, so equal ids on two
  // servers don't mark each other as busy.
  const about = `${serverId} ${id}`;
  const isMissing = status === 'missing';
  const name = showHiddenSigns(file.name);

  // Checks in a fresh list whether a deletion took effect. A file that was present is gone if it
  // is no longer listed or is now marked missing. An entry that was already missing has to leave
  // the list, as its status would otherwise count as success before anything happened.
  const isGone = async () => {
    const usage = await onChanged();
    // Without a list the question stays open, and throwing keeps that apart from both yes and no.
    if (!usage) throw new Error('The server no longer tells its files.');
    const left = usage.files.find((other) => other.id === id);
    return !left || (left.status === 'missing' && !isMissing);
  };
  const remove = async () => {
    // The deletion is awaited first, so that the measurement after it can already reflect the
    // result. That second step runs after a reported failure as well, provided `run` doesn't
    // throw.
    await run(() => deleteStoredFile(id, serverId), {
      failed: 'mobile.agent.files.deleteFailedBody',
      alert: 'mobile.agent.files.deleteFailed',
      about,
      isGone,
    });
    // Until then, the row may stand for a file that is no more. The page tells when this fails.
    await onChanged().catch(() => {});
  };
  // The first flag belongs to this mounted row and covers the whole of `remove`, with the
  // measurement at its end. The second is looked up by `about` in the shared deletions, so a newly
  // mounted row for the same file is blocked as well.
  return {
    isBusy: isBusy || isBusyWith(about),
    async ask() {
      const question = isMissing
        ? {
            title: t('mobile.agent.files.removeTitle'),
            body: t('mobile.agent.files.removeBody', { name }),
            yes: t('common.remove'),
          }
        : {
            title: t('mobile.agent.files.deleteTitle'),
            body: t('mobile.agent.files.deleteBody', { name }),
            yes: t('common.delete'),
          };
      // Nothing is deleted before the user agrees. `once` wraps the removal rather than the
      // question, so the row doesn't count as busy while the question is open.
      if (await askFirst({ ...question, no: t('mobile.agent.files.keep') })) void once(remove);
    },
  };
}
