/*
 * Runs `takeIncomingShare` against a simulated phone. The object `phone` holds the waiting
 * payloads, the linked pictures and a callback that runs while links are followed; the mocks read
 * it on each call, so a test can change it halfway. Files are created and read back through
 * `files`, which is not mocked here, and each holds a known text that shows where it came from.
 * Every test starts with an empty cache folder and an empty phone.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { fileAddress, folderAddress, parentFolder } from '#/platform/file-addresses';
import { files } from '#/platform/files';
import type { LinkedPicture, SharePayload } from '#/platform/share-payloads';
import { APP_GROUP_ID } from '#/platform/storage-keys';
import { incomingShareCacheFolder, takeIncomingShare } from './incoming-share';

/**
 * Vitest moves `vi.mock` calls above the imports, so the state that their factories use has to be
 * hoisted with them.
 */
const phone = vi.hoisted(() => ({
  payloads: [] as SharePayload[],
  pictures: [] as LinkedPicture[],
  /** What happens while the app follows the links. */
  meanwhile: () => {},
}));

vi.mock('#/native/dovik-share', () => ({ dovikShareModule: null }));
vi.mock('#/platform/share-payloads', () => ({
  sharePayloads: {
    list: () => phone.payloads,
    async linkedPictures() {
      phone.meanwhile();
      return phone.pictures;
    },
    async download(address: string, file: string) {
      // A failed download has to leave the link in the text, which the first test checks with such
      // an address.
      if (address.includes('huge')) throw new Error('The picture is too large.');
      files.writeText(file, 'picture');
    },
    clear() {
      phone.payloads = [];
    },
  },
}));
vi.mock('#/platform/picture-editor', () => ({
  pictureEditor: {
    async open(uri: string) {
      // Stands for a photo that cannot be converted; every other one becomes a file with the
      // content "jpeg".
      if (uri.includes('odd')) throw new Error('The phone can’t read this.');
      const converted = fileAddress(files.cache, 'converted.jpg');
      return {
        async writeWhole() {
          files.writeText(converted, 'jpeg');
          return converted;
        },
        close() {},
      };
    },
  },
}));

const extensionFolder = folderAddress(files.sharedFolder(APP_GROUP_ID) ?? '', 'share-items');
const link = (value: string): SharePayload => ({ kind: 'link', value });
const text = (value: string): SharePayload => ({ kind: 'text', value });

let folders = 0;
/**
 * Each file gets a numbered folder of its own, so equal names do not overwrite each other. Its
 * content is its original name, which still tells it apart after a rename.
 */
function file(name: string): SharePayload {
  folders += 1;
  const folder = folderAddress(extensionFolder, String(folders));
  files.createFolder(folder);
  const value = fileAddress(folder, name);
  files.writeText(value, name);
  return { kind: 'file', value };
}

/**
 * With a size of null the picture passes the check before the download, which has a limit of its
 * own.
 */
const pictureOf = (value: string, name: string, mimeType = 'image/png'): LinkedPicture => ({
  link: value,
  address: value,
  name,
  mimeType,
  size: null,
});

const take = (hasNewer = false) => takeIncomingShare(() => hasNewer);
const contentsOf = (taken: Awaited<ReturnType<typeof take>>) =>
  taken.files.map(({ uri, name }) => [name, uri && files.readText(uri)]);

beforeEach(() => {
  // Each take makes a new folder in this one, so those of earlier tests would pile up.
  files.delete(incomingShareCacheFolder());
  Object.assign(phone, { payloads: [], pictures: [], meanwhile: () => {} });
});

test('no file takes the place of another one, whatever it becomes', async () => {
  const [cat, page] = ['https://a.example/cat', 'https://a.example/page'];
  const huge = 'https://a.example/huge';
  // Once converted, photo.HEIC would differ from Photo.jpg only in case, so it becomes photo
  // (2).jpg. The odd photo keeps its name and content. Of the links only the cat turns into a
  // file: the page is an SVG and the huge one fails to download, so both stay in the text. Both
  // forms of Look trim to the same line, which appears once.
  phone.payloads = [
    file('Photo.jpg'),
    file('photo.HEIC'),
    file('odd.heic'),
    ...[text(' Look '), link(cat), link(page), link(huge), text('Look')],
  ];
  phone.pictures = [
    pictureOf(cat, 'photo.jpeg', 'image/jpeg; q=1'),
    pictureOf(page, 'page', 'image/svg+xml'),
    pictureOf(huge, ''),
  ];
  const taken = await take();
  expect(contentsOf(taken)).toEqual([
    ['Photo.jpg', 'Photo.jpg'],
    ['photo (2).jpg', 'jpeg'],
    ['odd.heic', 'odd.heic'],
    ['photo.jpeg', 'picture'],
  ]);
  expect(taken.text).toBe(`Look\n${page}\n${huge}`);
  // The extension's folders go once their files are taken, and the payloads are cleared because
  // none came meanwhile.
  expect(files.list(extensionFolder)).toEqual([]);
  expect(phone.payloads).toEqual([]);
});

test('a file that can’t be moved is copied, and one that is gone is named', async () => {
  const [kept, gone] = [file('kept.pdf'), file('gone.pdf')];
  files.delete(gone.value);
  phone.payloads = [kept, gone];
  // With every move failing, the copy has to do. For gone.pdf that fails too, so it keeps its name
  // and gets null for an address.
  vi.spyOn(files, 'move').mockImplementation(() => {
    throw new Error('Not allowed.');
  });
  expect(contentsOf(await take())).toEqual([
    ['kept.pdf', 'kept.pdf'],
    ['gone.pdf', null],
  ]);
});

test('a share that comes meanwhile stays, and so does one that a chat still takes', async () => {
  phone.payloads = [file('first.pdf'), link('https://a.example')];
  const second = file('second.pdf');
  // This runs only when links are looked up, which is why the first share contains one. The
  // payloads then differ from those read at the start, so they are not cleared.
  phone.meanwhile = () => {
    phone.payloads = [second];
  };
  const first = await take();
  expect(phone.payloads).toEqual([second]);
  expect(contentsOf(await take())).toEqual([['second.pdf', 'second.pdf']]);
  // Read after the second take, to show that it left the first share's folder alone.
  expect(contentsOf(first)).toEqual([['first.pdf', 'first.pdf']]);

  phone.payloads = [text('Again')];
  // The payloads have not changed here, so only `hasNewer` keeps them from being cleared.
  await take(true);
  expect(phone.payloads, 'the newer share may say the same').toEqual([text('Again')]);
  expect(parentFolder(first.folder)).toBe(incomingShareCacheFolder());
});
