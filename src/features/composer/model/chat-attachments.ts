/*
 * Holds the attachments of a composer in a store and offers the actions that fill and empty it. A
 * file from a picker, the camera, a share or a long text is first copied by the import functions,
 * then joins the list through change, which stores the new list, shows it and deletes the copies
 * that dropped out. Two queues keep order: one for steps that may hold a picker open, one for
 * changes of the list. Errors end in one alert per step, except for pasted text, whose caller gets
 * them. After close, late steps clean up after themselves and stay silent.
 */
import { createStore } from 'zustand/vanilla';
import { createStepQueue } from '#/base/step-queue';
import { INPUT_LIMITS } from '#/contracts/values/input-limits';
import { attachmentSizeBucket } from '#/features/analytics/model/event-catalogue';
import { mobileAnalytics } from '#/features/analytics/model/mobile-analytics';
import { copyIntoComposer, deleteComposerFile } from '#/features/files/model/composer-files';
import { currentText } from '#/i18n/text-bundle';
import { textError } from '#/i18n/text-error';
import { documentPicker } from '#/platform/document-picker';
import { photoCamera } from '#/platform/photo-camera';
import { photoLibrary } from '#/platform/photo-library';
import type { PickedFile } from '#/platform/picked-file';
import { showFailureAlert } from '#/shared/errors/failure-alert';
import { haptics } from '#/shared/lib/haptics';
import { type AttachmentRules, importFile, importText, photoName } from './attachment-import';
import { deleteComposerFiles } from './composer-request';
import type { ChatAttachments, ComposerAttachment } from './composer-types';
import { MAX_PASTED_LENGTH } from './large-paste';

type Items = readonly ComposerAttachment[];

export type AttachmentOwner = {
  /** Keeps the new list, before it is shown. When it fails, nothing changes. */
  persist?: (items: Items) => Promise<void>;
  /** Asked anew for each file. */
  rules(): AttachmentRules;
};

const ID = 'mobile-draft-attachment-';

/**
 * Ids that end in 7 and 3 give 7. An id without a number at its end counts as 0, and so does an
 * empty list.
 */
const lastNumber = (items: Items) =>
  Math.max(0, ...items.map(({ id }) => Number(id.slice(id.lastIndexOf('-') + 1)) || 0));

const track = (
  action: 'select' | 'remove',
  result: 'succeeded' | 'cancelled' | 'failed',
  more: { attachment_count?: number; size_bucket?: string; failure_code?: string },
) => mobileAnalytics.track('attachment_action', { action, result, ...more });

/**
 * With a limit of 10, a list of 9 passes and a list of 10 throws.
 */
function checkRoom(items: Items): void {
  const limit = INPUT_LIMITS.attachments;
  if (items.length < limit) return;
  throw new Error(currentText().t('mobile.chat.attachment.limit', { limit }));
}

function report(errors: readonly unknown[]): void {
  if (errors.length === 0) return;
  const { t, errorMessage } = currentText();
  // Equal messages are shown once: three unreadable files give one line.
  const messages = errors.map((error) => errorMessage(error, t('mobile.chat.tryAgain')));
  haptics.notification('error');
  showFailureAlert(
    errors[0],
    'turn',
    t('mobile.chat.attachment.addFailed'),
    [...new Set(messages)].join('\n'),
  );
  track('select', 'failed', { failure_code: 'operation_failed' });
}

/**
 * The files of one message until it is sent. Pickers and copies take their time, and the list may change
 * meanwhile: each step works on the list as it is then, and deletes its own copy when it fails.
 */
export function createChatAttachments(initial: Items, owner: () => AttachmentOwner) {
  // Must stay apart from the queue below. A step in this one waits for its own change of the list,
  // so with a single queue it would wait for itself; a removal would also have to wait for an open
  // picker.
  const takeTurn = createStepQueue();
  const changeInTurn = createStepQueue();
  // Counts the steps that run or queue in takeTurn. Shared and pasted texts raise only preparing,
  // so they do not block the pickers.
  let waiting = 0;
  let preparing = 0;
  let latestId = lastNumber(initial);
  let isClosed = false;

  // A number is used up even when the import fails afterwards, so no later file gets it again.
  const nextId = () => {
    latestId += 1;
    return `${ID}${latestId}`;
  };
  // Ask again after each await, as a list read earlier may be out of date. The store is declared
  // further down, so this works only once it has been created.
  const itemsNow = () => store.getState().items;
  /** Whoever has left wants none of these files any more. */
  const tell = (errors: readonly unknown[]) => {
    if (!isClosed) report(errors);
  };

  // Steps overlap and nest, hence a count: the flag falls only when the last one has ended,
  // whether it succeeded or failed.
  async function prepare<Result>(step: () => Promise<Result>): Promise<Result> {
    preparing += 1;
    store.setState({ preparing: true });
    try {
      return await step();
    } finally {
      preparing -= 1;
      if (preparing === 0) store.setState({ preparing: false });
    }
  }

  /** Changes the list once earlier changes are stored. */
  const change = (next: (items: Items) => Items): Promise<void> =>
    changeInTurn(async () => {
      const { persist } = owner();
      // With persist, next runs twice, here and again on the list as it is after storing, so it
      // must have no side effects. If it throws here, nothing is stored or shown.
      if (persist) await prepare(() => persist(next(itemsNow())));
      // The message may have been sent meanwhile.
      const before = itemsNow();
      const items = next(before);
      if (!isClosed) store.setState({ items });
      const kept = new Set(isClosed ? [] : items.map(({ uri }) => uri));
      // From a and b to b and c, only a is deleted. Once closed nothing is kept, so the new file
      // goes too. Files cleared during the wait are no longer in before and are left alone.
      for (const { uri } of [...before, ...items]) if (!kept.has(uri)) deleteComposerFile(uri);
    });

  async function add(item: ComposerAttachment): Promise<void> {
    try {
      await change((items) => {
        // Checked again inside the turn, because other files may have taken the last place while
        // this one was copied.
        checkRoom(items);
        return [...items, item];
      });
    } catch (error) {
      // The file never reached the list, so no later change would delete its copy.
      deleteComposerFile(item.uri);
      throw error;
    }
    const size_bucket = attachmentSizeBucket(item.size);
    track('select', 'succeeded', { attachment_count: 1, size_bucket });
  }

  async function addFile(file: PickedFile): Promise<void> {
    // A full list is noticed before the work of copying.
    checkRoom(itemsNow());
    await add(await importFile(file, nextId(), owner().rules()));
  }

  const addText = async (name: string, text: string) =>
    add(await importText(name, text, nextId(), owner().rules()));

  /** The picker's own copies are of no use afterwards. */
  async function addPicked(picked: readonly PickedFile[]): Promise<void> {
    if (picked.length === 0) track('select', 'cancelled', { attachment_count: 0 });
    try {
      // One after the other, and the first failure ends the loop: once the list is full, the rest
      // would fail alike.
      for (const file of picked) await addFile(file);
    } finally {
      deleteComposerFiles(picked);
    }
  }

  /** One at a time. What the user would do twice by two taps is ignored while another step runs. */
  async function inTurn(step: () => Promise<void>): Promise<void> {
    // Raised before anything is awaited, so a second tap sees it at once.
    waiting += 1;
    try {
      // The turn is taken inside prepare, so the flag is up also while the step still queues.
      await prepare(() => takeTurn(step));
    } catch (error) {
      // Errors end here. The promise does not reject for a failed step, which is why restore can
      // leave it unawaited.
      tell([error]);
    } finally {
      waiting -= 1;
    }
  }
  const unlessBusy = async (step: () => Promise<void>) => {
    if (waiting === 0) await inTurn(step);
  };

  async function replace(id: string): Promise<void> {
    const replaced = itemsNow().find((item) => item.id === id);
    if (!replaced) return;
    const [picked] = replaced.mimeType.startsWith('image/')
      ? (await photoLibrary.pick(1)).map((photo) => ({ ...photo, name: photoName(photo) }))
      : await documentPicker.pick({ multiple: false });
    if (!picked) return track('select', 'cancelled', { attachment_count: 0 });
    // The picker's copy goes whether or not the import succeeds.
    const item = await importFile(picked, nextId(), owner().rules()).finally(() =>
      deleteComposerFiles([picked]),
    );
    try {
      // The new file takes the position of the old one. If that id has gone, the list stays as it
      // is.
      await change((items) => items.map((each) => (each.id === id ? item : each)));
    } catch (error) {
      deleteComposerFile(item.uri);
      throw error;
    }
    // The user has removed the old one meanwhile.
    if (!itemsNow().includes(item)) deleteComposerFile(item.uri);
  }

  // Returns a function that takes the restored files back out, whether or not they have arrived
  // yet.
  function restore(files: Items): () => void {
    const ids = new Set<string>();
    let isWanted = true;
    void inTurn(async () => {
      const errors: unknown[] = [];
      const restored: ComposerAttachment[] = [];
      for (const file of files) {
        try {
          // The list gets its own copy and a new id, and the source file stays with its owner. A
          // file that can't be copied is noted, and the others go on.
          const uri = await copyIntoComposer(file.uri, file.name);
          restored.push({ ...file, uri, id: nextId() });
        } catch (error) {
          errors.push(error);
        }
      }
      // These copies are not in the list yet, so nothing else would delete them.
      if (isClosed || !isWanted) {
        for (const { uri } of restored) deleteComposerFile(uri);
        return;
      }
      for (const { id } of restored) ids.add(id);
      store.setState(({ items }) => ({ items: [...items, ...restored] }));
      tell(errors);
    });
    return () => {
      isWanted = false;
      // Before the files arrive, ids is empty and this removes nothing; the flag then stops them.
      // Afterwards the ids are known, and change deletes the copies as well.
      void change((items) => items.filter(({ id }) => !ids.has(id)));
    };
  }

  const store = createStore<ChatAttachments>()(() => ({
    items: initial,
    preparing: false,
    choosePhotos: () =>
      unlessBusy(async () => {
        checkRoom(itemsNow());
        // With 3 files in the list, the library is asked for at most 7.
        const photos = await photoLibrary.pick(INPUT_LIMITS.attachments - itemsNow().length);
        await addPicked(photos.map((photo) => ({ ...photo, name: photoName(photo) })));
      }),
    chooseFiles: () =>
      unlessBusy(async () => addPicked(await documentPicker.pick({ multiple: true }))),
    // The answer tells whether the camera may open. A full list and a refused permission are both
    // told here, and the caller just gets false.
    async requestCamera() {
      try {
        checkRoom(itemsNow());
        if (await photoCamera.requestAccess()) return true;
        throw textError('mobile.chat.attachment.cameraPermission');
      } catch (error) {
        tell([error]);
        return false;
      }
    },
    // The photo is taken, and the files of an unsent message come back only once: neither may be ignored.
    addPhoto: (uri) => inTurn(() => addPicked([{ uri, name: 'photo.jpg' }])),
    restore,
    replace: (id) => unlessBusy(() => replace(id)),
    remove(id) {
      // At once, also while others are being copied: it must not go with the message.
      change((items) => items.filter((item) => item.id !== id)).catch((error) => tell([error]));
      track('remove', 'succeeded', { attachment_count: 1 });
    },
    // A long text gives a promise that rejects when storing fails, since no alert is shown here. A
    // short one is inserted at once.
    pasteText(text, insert) {
      if (text.length > MAX_PASTED_LENGTH) return prepare(() => addText('pasted-text.txt', text));
      insert(text);
    },
    async addShared(text, files, insert) {
      const isLong = text.length > MAX_PASTED_LENGTH;
      if (text !== '' && !isLong) insert(text);
      if (!isLong && files.length === 0) return;
      // Functions, not promises: nothing is copied until the loop below reaches it.
      const steps = files.map((file) => () => addFile(file));
      if (isLong) steps.unshift(() => addText('shared-text.txt', text));
      const errors: unknown[] = [];
      await prepare(async () => {
        // Unlike with picked files, a failure does not stop the rest. All errors are gathered for
        // one alert.
        for (const step of steps) await step().catch((error) => errors.push(error));
      });
      tell(errors);
    },
    // Deletes no copies, unlike remove and close, because the message that was sent still needs
    // them.
    clear: () => store.setState({ items: [] }),
  }));

  return {
    store,
    /** Nobody will send what is left. */
    close() {
      // Set first, so that steps still under way delete their copies and show no alert.
      isClosed = true;
      for (const { uri } of itemsNow()) deleteComposerFile(uri);
      store.setState({ items: [] });
    },
  };
}
