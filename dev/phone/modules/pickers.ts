/*
 * Plays the system's pickers for images, documents, days and times, and the library of photos. The
 * file pickers answer at once from memory.picks, which has to be filled before the app asks, and
 * give the app copies in its cache. The Android date and time pickers work the other way round:
 * they push a dialog and stay pending until one of its buttons is pressed or it is dismissed.
 * Permissions are asked and described through the phone's shared memory.
 */
import { statSync, writeFileSync } from 'node:fs';
import { basename, join } from 'node:path';
import { requireDeclared } from '../app-configuration';
import { copyIntoCache } from '../files';
import type { PlayModule } from '../native-side';

// What the user picks next stands in the phone's memory as paths; an empty list is a change of mind.

const PERMISSIONS = (names: Readonly<Record<string, string>>, side: Parameters<PlayModule>[0]) =>
  Object.fromEntries(
    Object.entries(names).flatMap(([name, permission]) => [
      [`get${name}PermissionsAsync`, () => side.memory.describe(permission)],
      [
        `request${name}PermissionsAsync`,
        () => {
          // Asking comes first, so that the description returned is the one after the user's
          // answer.
          side.memory.ask(permission);
          return side.memory.describe(permission);
        },
      ],
    ]),
  );

export const imagePicker: PlayModule = (side) => {
  const pick = () => {
    // Takes the paths out of the shared list, so each choice serves one call. A second call
    // without new picks counts as canceled.
    const paths = side.memory.picks.splice(0);
    if (paths.length === 0) return { canceled: true, assets: null };
    const assets = paths.map((path) => ({
      uri: copyIntoCache(side.memory.folder, path),
      assetId: null,
      width: 640,
      height: 480,
      type: /\.(mp4|mov)$/i.test(path) ? 'video' : 'image',
      fileName: basename(path),
      fileSize: statSync(path).size,
      mimeType: /\.png$/i.test(path) ? 'image/png' : 'image/jpeg',
      exif: null,
      base64: null,
      duration: null,
    }));
    return { canceled: false, assets };
  };
  return {
    ...PERMISSIONS({ Camera: 'camera', MediaLibrary: 'photos' }, side),
    launchImageLibraryAsync: pick,
    launchCameraAsync: pick,
    getPendingResultAsync: () => null,
  };
};

export const documentPicker: PlayModule = ({ memory }) => ({
  getDocumentAsync() {
    // Shares its list with the image picker: whichever is called first takes all the paths.
    const paths = memory.picks.splice(0);
    if (paths.length === 0) return { canceled: true, assets: null };
    const assets = paths.map((path) => ({
      uri: copyIntoCache(memory.folder, path),
      name: basename(path),
      size: statSync(path).size,
      lastModified: statSync(path).mtimeMs,
    }));
    return { canceled: false, assets };
  },
});

/** The user's photos: what the app saves there, and nothing else. */
export const mediaLibrary: PlayModule = (side) => {
  class Asset {
    readonly id: string;

    constructor(uri: string) {
      this.id = uri;
    }

    /**
     * Copies no file. The uri is noted in handedOut and becomes the asset's id, which is why
     * getUri and getFilename need no lookup.
     */
    static async create(uri: string): Promise<Asset> {
      // Up to Android 10.
      requireDeclared(side, 'WRITE_EXTERNAL_STORAGE');
      side.memory.handedOut.push(uri);
      return new Asset(uri);
    }

    async getUri(): Promise<string> {
      return this.id;
    }
    async getFilename(): Promise<string> {
      return basename(this.id);
    }
  }
  // The empty name yields getPermissionsAsync and requestPermissionsAsync, with nothing between
  // the verb and the noun.
  return { ...PERMISSIONS({ '': 'photos' }, side), Asset };
};

/** Android's dialog for a day or a time. On iOS, both are picked in a view. */
const picker =
  (action: 'dateSetAction' | 'timeSetAction'): PlayModule =>
  ({ dialogs }) => ({
    open: ({ value }: { value: number }) =>
      new Promise((resolve) => {
        // Read only when a button is pressed, so OK gives the value last set by turnTo, or the one
        // the dialog opened with if it was not turned.
        let timestamp = value;
        // The inner action is the answer to the app and hides the outer one, which says which kind
        // of picker this is.
        const answer = (action: string) => () => resolve({ action, timestamp, utcOffset: 0 });
        const dismiss = answer('dismissedAction');
        dialogs.push({
          title: action === 'dateSetAction' ? 'Set date' : 'Set time',
          message: new Date(value).toISOString(),
          buttons: [
            { label: 'Cancel', press: dismiss },
            { label: 'OK', press: answer(action) },
          ],
          dismiss,
          turnTo(next) {
            timestamp = next;
          },
        });
      }),
    dismiss: () => false,
  });

export const datePicker = picker('dateSetAction');
export const timePicker = picker('timeSetAction');

/** A picture of one point, for flows that need a file to pick. */
export function makePicture(folder: string, name = 'picture.png'): string {
  // The folder must exist already. A file of the same name is overwritten.
  const path = join(folder, name);
  const point =
    'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==';
  writeFileSync(path, Buffer.from(point, 'base64'));
  return path;
}
