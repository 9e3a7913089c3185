/*
 * Runs the attachment list of a composer against the files of the platform layer, with the pickers
 * replaced by spies. A test opens a list, feeds it by sharing, picking or restoring, and then
 * looks at the names in the store, the alerts and the copies on the phone. The cache folder and
 * the open alerts are shared by the tests, so both are emptied before each one. Where a picker has
 * to stay open, the test holds back its answer and lets other changes overtake it.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { documentPicker } from '#/platform/document-picker';
import { fileAddress, folderAddress } from '#/platform/file-addresses';
import { files } from '#/platform/files';
import { photoLibrary } from '#/platform/photo-library';
import type { PickedFile } from '#/platform/picked-file';
import { openAlerts } from '#/platform/system-alert.web';
import { photoName } from './attachment-import';
import { type AttachmentOwner, createChatAttachments } from './chat-attachments';
import type { ComposerAttachment } from './composer-types';

/**
 * With none of these kinds accepted, "x.zip" is refused on behalf of the server, while "x.exe"
 * gets the general message.
 */
const FEW = { eml: false, media: false, zip: false, mp4: false };
const composerFolder = folderAddress(files.cache, 'chat-attachments');

// Copies and alerts live outside the store, so those of an earlier test would be counted in the
// next.
beforeEach(() => {
  files.delete(composerFolder);
  for (const { id } of openAlerts.current()) openAlerts.close(id);
});

/**
 * The content is plain ASCII, so a size of 10 means 10 bytes, exactly the limit that open() sets.
 */
function picked(name: string, size = 3): PickedFile {
  const uri = fileAddress(files.cache, `picked ${name}`);
  files.writeText(uri, 'x'.repeat(size));
  return { uri, name };
}

/**
 * An owner given here replaces the default rules as a whole. The store gets a new state with each
 * change, so now() must be called again after every step.
 */
function open(owner: Partial<AttachmentOwner> = {}, initial: ComposerAttachment[] = []) {
  const { store, close } = createChatAttachments(initial, () => ({
    rules: () => ({ byteLimit: 10 }),
    ...owner,
  }));
  return { now: store.getState, close };
}

/** Every copy on the phone belongs to a file of the list. */
function expectNoOtherCopies(items: readonly ComposerAttachment[]): void {
  // The folder may not exist before the first copy. Copies lie one level deeper, in folders of
  // their own, and both sides are sorted because a folder listing need not follow the order of the
  // list.
  const folders = files.exists(composerFolder) ? files.list(composerFolder) : [];
  const copies = folders.flatMap(({ address }) => files.list(address).map((copy) => copy.address));
  expect(copies.sort()).toEqual(items.map(({ uri }) => uri).sort());
}

const names = (items: readonly ComposerAttachment[]) => items.map(({ name }) => name);
const shownAlerts = () => openAlerts.current().map(({ message }) => message);

test('what can’t be sent is told in one alert, and the other files stay', async () => {
  const { now } = open({ rules: () => ({ byteLimit: 10, support: FEW }) });
  await now().addShared(
    '',
    [
      picked('a/b\\c.pdf'),
      picked('x.zip'),
      picked('x.exe'),
      picked('full.txt', 10),
      picked('more.txt', 11),
      picked('Makefile'),
      { uri: fileAddress(files.cache, 'gone'), name: 'gone.txt' },
    ],
    () => {},
  );
  // Three of seven stay: a file of exactly 10 bytes still fits, a name without an ending is
  // accepted, and the slash and the backslash become underscores.
  expect(names(now().items)).toEqual(['a_b_c.pdf', 'full.txt', 'Makefile']);
  // One entry means one alert. Its lines follow the order in which the files were shared.
  expect(shownAlerts()).toEqual([
    'This server does not accept ZIP files like “x.zip”.\nFiles like “x.exe” can’t be sent.\n' +
      '“more.txt” is too large. Files can be up to 10 B.\n' +
      'The file can’t be read. It may be damaged.',
  ]);
  expectNoOtherCopies(now().items);
});

test('the eleventh file is one too many, and the picker’s own copies go', async () => {
  const { now } = open();
  // Ten files go in, the eleventh throws, and the twelfth is never tried, so this pick leads to a
  // single alert.
  const many = Array.from({ length: 12 }, (_, index) => picked(`${index}.txt`));
  vi.spyOn(documentPicker, 'pick').mockResolvedValue(many);
  const library = vi.spyOn(photoLibrary, 'pick');
  await now().chooseFiles();
  expect(now().items).toHaveLength(10);
  await now().choosePhotos();
  // The list is already full, and the room is checked before the library opens. This gives the
  // second alert.
  expect(library).not.toHaveBeenCalled();
  expect(shownAlerts()).toEqual(Array(2).fill('A message can have up to 10 files.'));
  expectNoOtherCopies(now().items);
  // All twelve picked files are deleted, also the two that were not added.
  expect(many.filter(({ uri }) => files.exists(uri))).toEqual([]);
});

// The two rows lie on either side of the limit: 4000 characters are still inserted, 4001 become a
// file. In the second row insert is not called, so there is no length to read.
test.each([
  ['short text is written', 4000, [], 4000],
  ['long text is a file', 4001, ['shared-text.txt'], undefined],
])('%s', async (_, length, expected, written) => {
  // The usual limit of 10 bytes would refuse the file of 4001 bytes.
  const { now } = open({ rules: () => ({ byteLimit: 5000 }) });
  const insert = vi.fn<(text: string) => void>();
  await now().addShared('x'.repeat(length), [], insert);
  expect(names(now().items)).toEqual(expected);
  expect(insert.mock.calls[0]?.[0].length).toBe(written);
});

/** A picker that the user has not left yet. */
function openPicker() {
  let leave = (_picked: PickedFile[]) => {};
  // Until pick is called, leave does nothing. A test must therefore wait for that call before it
  // leaves the picker, or the promise stays open.
  const pick = vi.spyOn(documentPicker, 'pick').mockImplementation(
    () =>
      new Promise((resolve) => {
        leave = resolve;
      }),
  );
  return { pick, leave: (file: PickedFile) => leave([file]) };
}

test('the files of an unsent message come back also while a picker is open', async () => {
  const { now } = open();
  const picker = openPicker();
  const choosing = now().chooseFiles();
  // This second tap returns at once because the first still runs. Were it queued, the await would
  // hang here, as the picker is left only further down.
  await now().chooseFiles();
  const unsent = {
    ...picked('unsent.txt'),
    id: 'outbox',
    mimeType: 'text/plain',
    size: 3,
    sha256: '',
  };
  // The second entry points to a file that does not exist. It causes the one alert below and does
  // not keep the first from coming back.
  now().restore([unsent, { ...unsent, uri: fileAddress(files.cache, 'gone') }]);
  expect(now().preparing).toBe(true);
  await vi.waitFor(() => expect(picker.pick).toHaveBeenCalledOnce());
  picker.leave(picked('picked.txt'));
  await choosing;
  await vi.waitFor(() => expect(now().preparing).toBe(false));
  // The restored file comes last, since its step waited for the picker to be left.
  expect(names(now().items)).toEqual(['picked.txt', 'unsent.txt']);
  expect(shownAlerts()).toEqual(['The file can’t be read. It may be damaged.']);
  expect(files.exists(unsent.uri), 'the outbox keeps its own file').toBe(true);
  expectNoOtherCopies(now().items);
});

test('a file that has gone while another was picked for it stays away', async () => {
  const { now } = open();
  await now().addShared('', [picked('1.txt'), picked('2.txt')], () => {});
  // The list is kept from before clear(), which empties the store but leaves the two copies on the
  // phone.
  const { items } = now();
  const picker = openPicker();
  const replacing = now().replace(items[0]?.id ?? '');
  await vi.waitFor(() => expect(picker.pick).toHaveBeenCalled());
  now().clear();
  picker.leave(picked('new.txt'));
  await replacing;
  // The id to be replaced is no longer in the list, so the new file finds no place and its copy is
  // deleted.
  expect(now().items).toEqual([]);
  // Those that were sent belong to the outbox now.
  expectNoOtherCopies(items);
});

test('a file can be removed while a picker is open, also the one that is to be replaced', async () => {
  const { now } = open();
  await now().addShared('', [picked('1.txt'), picked('2.txt')], () => {});
  const [first] = now().items;
  const picker = openPicker();
  const replacing = now().replace(first?.id ?? '');
  await vi.waitFor(() => expect(picker.pick).toHaveBeenCalled());
  // Removing does not queue behind the open picker: the name is gone before the picker is left.
  now().remove(first?.id ?? '');
  await vi.waitFor(() => expect(names(now().items)).toEqual(['2.txt']));
  picker.leave(picked('new.txt'));
  await replacing;
  expect(names(now().items)).toEqual(['2.txt']);
  expectNoOtherCopies(now().items);
});

test('a replaced file takes its place and a new id, and a removed one goes', async () => {
  const { now } = open();
  await now().addShared('', [picked('1.txt'), picked('2.txt'), picked('3.txt')], () => {});
  vi.spyOn(documentPicker, 'pick').mockResolvedValue([picked('new.txt')]);
  const [first, second] = now().items;
  await now().replace(second?.id ?? '');
  now().remove(first?.id ?? '');
  await vi.waitFor(() => expect(names(now().items)).toEqual(['new.txt', '3.txt']));
  // The shared files took the numbers 1 to 3, so the replacement gets 4.
  expect(now().items[0]?.id).toBe('mobile-draft-attachment-4');
  expectNoOtherCopies(now().items);
});

test('two files that are stored at the same time both stay; one that can’t be stored goes', async () => {
  const stored: string[][] = [];
  const { now } = open({
    async persist(items) {
      await new Promise((resolve) => setTimeout(resolve, 5));
      // Only the list that holds the bad file is refused. The next one is built without it and can
      // be stored.
      if (items.some(({ name }) => name === 'bad.txt')) throw new Error('No room.');
      stored.push(names(items));
    },
  });
  const add = (name: string) => now().addShared('', [picked(name)], () => {});
  // The three copies run side by side, so their order in the list is not fixed; the names are
  // sorted for that reason.
  await Promise.all([add('1.txt'), add('bad.txt'), add('2.txt')]);
  expect(names(now().items).sort()).toEqual(['1.txt', '2.txt']);
  // What was stored last must equal what is shown, or a file would have been lost between two
  // overlapping changes.
  expect(stored.at(-1)).toEqual(names(now().items));
  expectNoOtherCopies(now().items);
});

test('a composer that closes leaves nothing behind, also of what comes later', async () => {
  const { now, close } = open();
  await now().addShared('', [picked('1.txt')], () => {});
  // Not awaited, so that close() comes while the copies are still being made. One file would be
  // added and the other refused, yet neither may leave a copy or an alert.
  const later = now().addShared('', [picked('2.txt'), picked('2.exe')], () => {});
  close();
  await later;
  expectNoOtherCopies([]);
  expect(shownAlerts()).toEqual([]);
});

test('ids go on behind those of a restored list', async () => {
  const old = (id: string) => ({ ...picked(id), id, mimeType: 'text/plain', size: 3, sha256: '' });
  // The highest number counts, not that of the last entry: 7 and 3 lead to 8.
  const { now } = open({}, [old('mobile-draft-attachment-7'), old('mobile-draft-attachment-3')]);
  await now().addShared('', [picked('new.txt')], () => {});
  expect(now().items.at(-1)?.id).toBe('mobile-draft-attachment-8');
});

test.each([
  ['trip.png', 'file:///a.png', 'trip.png'],
  ['IMG_1.HEIC', 'file:///ph/IMG_1.JPG', 'photo.jpg'],
  [undefined, 'file:///my.app/no-ending', 'photo.jpg'],
  ['drawing.svg', 'blob:https://app.example/1', 'drawing.svg'],
])('the picture %s at %s is called %s', (name, uri, expected) => {
  // In the second row the name says HEIC but the address says JPG, and the name gives way. The
  // third has a dot only in its folder, which must not pass for an ending.
  expect(photoName({ name, uri })).toBe(expected);
});
