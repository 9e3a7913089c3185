/*
 * Plays the phone's file system on the disk of the computer. File and folder objects hold an
 * address and work out the path from it whenever they are used, so what they report is read from
 * the disk at that moment. `fileSystem` adds what depends on the played system and its network:
 * opening, listing and downloading. Paths go out through `uriOf` and come back through `pathOf`,
 * which undo each other's escapes.
 */
import { createHash } from 'node:crypto';
import {
  closeSync,
  copyFileSync,
  cpSync,
  existsSync,
  fstatSync,
  ftruncateSync,
  mkdirSync,
  openSync,
  readdirSync,
  readFileSync,
  readSync,
  renameSync,
  rmSync,
  type Stats,
  statSync,
  writeFileSync,
  writeSync,
} from 'node:fs';
import { basename, dirname, extname, join } from 'node:path';
import { APP_GROUP_ID } from '#/platform/storage-keys';
import type { PlayModule } from './native-side';

type CreateOptions = { intermediates?: boolean; overwrite?: boolean; idempotent?: boolean };
type WriteOptions = { encoding?: string; append?: boolean } | null;

/**
 * Looked up by the extension in lower case; one that is not listed here gives a type of null.
 */
const TYPES: Readonly<Record<string, string>> = {
  '.jpg': 'image/jpeg',
  '.json': 'application/json',
  '.mp4': 'video/mp4',
  '.pdf': 'application/pdf',
  '.png': 'image/png',
  '.txt': 'text/plain',
};

/** Both phone systems undo the escapes of an address once, that of a "/" included. */
const pathOf = (uri: string) => decodeURIComponent(new URL(uri).pathname).replace(/(.)\/$/, '$1');

/** As a phone writes the address of what it has found. */
const uriOf = (path: string) => `file://${path.split('/').map(encodeURIComponent).join('/')}`;

/**
 * Nothing at the path gives null instead of an error, which lets the getters below answer for a
 * missing file. Other failures, such as a refused permission, still throw.
 */
function statusOf(path: string): Stats | null {
  return statSync(path, { throwIfNoEntry: false }) ?? null;
}

class FileSystemPath {
  /**
   * Rename and move rewrite this, so the same object goes on pointing at what it moved.
   */
  uri: string;

  constructor(uri: string) {
    this.uri = uri;
  }

  get path(): string {
    return pathOf(this.uri);
  }

  delete(): void {
    if (!existsSync(this.path)) throw new Error(`Unable to delete: "${this.uri}" does not exist`);
    // A folder goes with all that is in it.
    rmSync(this.path, { recursive: true });
  }

  /**
   * The new name stays in the same parent folder. The address changes after the disk has, so a
   * failed rename leaves the old one in force.
   */
  rename(name: string): void {
    const to = join(dirname(this.path), name);
    renameSync(this.path, to);
    this.uri = uriOf(to);
  }

  /** A file goes into a folder, and in the place of another file. */
  #target(to: FileSystemPath, overwrite = false): string {
    // The file /a/x.png sent to the folder /b lands at /b/x.png. The folder /a/trip lands at
    // /b/trip if /b exists, and becomes /b itself if it doesn't.
    const target =
      to instanceof FileSystemDirectory && (this instanceof FileSystemFile || to.exists)
        ? join(to.path, basename(this.path))
        : to.path;
    // Parents are not made here. A file sent to a folder that is missing fails at this point too,
    // as that folder is then the parent of the target.
    if (!existsSync(dirname(target))) throw new Error('The destination does not exist');
    if (!existsSync(target)) return target;
    if (!overwrite) throw new Error('The destination already exists');
    // The phone makes room before it looks for what it is to move.
    rmSync(target, { recursive: true });
    return target;
  }

  copySync(to: FileSystemPath, options: { overwrite?: boolean } | null): void {
    // Unlike a move, a copy leaves this object's address as it was.
    cpSync(this.path, this.#target(to, options?.overwrite), { recursive: true });
  }

  moveSync(to: FileSystemPath, options: { overwrite?: boolean } | null): void {
    const target = this.#target(to, options?.overwrite);
    // A rename carries a whole folder at once, but both places must be on the same file system.
    renameSync(this.path, target);
    this.uri = uriOf(target);
  }

  /**
   * The work is done before the promise is handed back; what the async form changes is that an
   * error arrives as a rejection.
   */
  async copy(to: FileSystemPath, options: { overwrite?: boolean } | null): Promise<void> {
    this.copySync(to, options);
  }

  async move(to: FileSystemPath, options: { overwrite?: boolean } | null): Promise<void> {
    this.moveSync(to, options);
  }
}

/**
 * The getters give null for what can't be read from a missing file. A folder at the same path does
 * not count as an existing file.
 */
class FileSystemFile extends FileSystemPath {
  get exists(): boolean {
    return statusOf(this.path)?.isFile() ?? false;
  }
  get size(): number | null {
    return statusOf(this.path)?.size ?? null;
  }
  /**
   * In milliseconds since 1970, as is the time of creation.
   */
  get modificationTime(): number | null {
    return statusOf(this.path)?.mtime.getTime() ?? null;
  }
  get lastModified(): number | null {
    return this.modificationTime;
  }
  get creationTime(): number | null {
    return statusOf(this.path)?.birthtime.getTime() ?? null;
  }
  get type(): string | null {
    return TYPES[extname(this.path).toLowerCase()] ?? null;
  }
  get md5(): string | null {
    // The whole file is read for this, and a missing one gives null.
    return this.exists ? createHash('md5').update(readFileSync(this.path)).digest('hex') : null;
  }
  get contentUri(): string {
    return `content://files${encodeURI(this.path)}`;
  }

  /**
   * A slash at the end marks the address of a folder, which is why the folder's own version of
   * this check accepts everything.
   */
  validatePath(): void {
    if (this.uri.endsWith('/')) throw new Error('Tried to create a file with a directory path');
  }

  create(options: CreateOptions | null): void {
    // With `overwrite` a file that exists is emptied by the write below.
    if (existsSync(this.path) && !options?.overwrite) throw new Error('The file already exists');
    // Without this option a missing parent folder makes the write fail.
    if (options?.intermediates) mkdirSync(dirname(this.path), { recursive: true });
    writeFileSync(this.path, '');
  }

  write(content: string | Uint8Array, options: WriteOptions): void {
    // Text is taken as UTF-8 unless base64 is asked for. Bytes are written as they come, whatever
    // the encoding says.
    const bytes =
      typeof content === 'string'
        ? Buffer.from(content, options?.encoding === 'base64' ? 'base64' : 'utf8')
        : content;
    // Both flags make a missing file; "a" adds at the end, "w" drops what was there.
    writeFileSync(this.path, bytes, { flag: options?.append ? 'a' : 'w' });
  }

  textSync(): string {
    return readFileSync(this.path, 'utf8');
  }
  base64Sync(): string {
    return readFileSync(this.path, 'base64');
  }
  bytesSync(): Uint8Array {
    // Copied into a plain array, so that the caller doesn't get Node's Buffer with its different
    // methods.
    return new Uint8Array(readFileSync(this.path));
  }
  async text(): Promise<string> {
    return this.textSync();
  }
  async base64(): Promise<string> {
    return this.base64Sync();
  }
  async bytes(): Promise<Uint8Array> {
    return this.bytesSync();
  }

  info(options: { md5?: boolean } | null): object {
    if (!existsSync(this.path)) return { exists: false, uri: this.uri };
    // Taking these from `this` runs the getters, so the values are those of the disk now.
    const { uri, size, modificationTime, creationTime } = this;
    // The hash costs a read of the whole file, so it is made on request.
    const md5 = options?.md5 ? { md5: this.md5 } : {};
    return { exists: true, uri, size, modificationTime, creationTime, ...md5 };
  }
}

class FileSystemDirectory extends FileSystemPath {
  get exists(): boolean {
    return statusOf(this.path)?.isDirectory() ?? false;
  }
  get size(): number {
    // The listing goes down through all subfolders, and `parentPath` is the folder an entry was
    // found in. A file of 3 bytes beside a subfolder with one of 5 gives 8.
    const entries = readdirSync(this.path, { recursive: true, withFileTypes: true });
    return entries
      .filter((entry) => entry.isFile())
      .reduce((sum, entry) => sum + statSync(join(entry.parentPath, entry.name)).size, 0);
  }

  validatePath(): void {}

  create(options: CreateOptions | null): void {
    const status = statusOf(this.path);
    // A file in the way is refused whatever the options are.
    if (status && !status.isDirectory()) throw new Error('A file with this name exists');
    // This comes before the question of overwriting, so an idempotent call leaves an existing
    // folder and its contents alone.
    if (status && options?.idempotent) return;
    if (status && !options?.overwrite) throw new Error('The directory already exists');
    mkdirSync(this.path, { recursive: options?.intermediates ?? false });
  }

  createFile(name: string): FileSystemFile {
    // Adding nothing makes the file if it is missing and keeps the contents of one that is there.
    writeFileSync(join(this.path, name), '', { flag: 'a' });
    return new FileSystemFile(uriOf(join(this.path, name)));
  }

  createDirectory(name: string): FileSystemDirectory {
    mkdirSync(join(this.path, name));
    // The slash marks the address as that of a folder.
    return new FileSystemDirectory(`${uriOf(join(this.path, name))}/`);
  }

  /**
   * `files` names just the direct entries, while `size` counts the files at every depth.
   */
  info(): object {
    const status = statusOf(this.path);
    if (!status) return { exists: false, uri: this.uri };
    return {
      exists: true,
      uri: this.uri,
      size: this.size,
      files: readdirSync(this.path),
      modificationTime: status.mtime.getTime(),
      creationTime: status.birthtime.getTime(),
    };
  }
}

/**
 * Keeps a file open between calls. The place to read or write is held in `offset` and passed along
 * with each call, so setting it from outside moves the next one.
 */
class FileSystemFileHandle {
  readonly #file: number;
  readonly #mode: string;
  offset: number | null = 0;

  constructor(path: string, mode: string) {
    this.#mode = mode;
    // Neither flag makes a missing file, so one must be there before the handle is built.
    this.#file = openSync(path, mode === 'r' ? 'r' : 'r+');
    // "wt" starts from an emptied file. "wa" keeps it and starts at the end: at offset 10 for a
    // file of 10 bytes.
    if (mode === 'wt') ftruncateSync(this.#file);
    if (mode === 'wa') this.offset = this.size;
  }

  get size(): number | null {
    return fstatSync(this.#file).size;
  }

  readBytes(length: number): Uint8Array {
    if (this.#mode.startsWith('w')) throw new Error('The file is open for writing only');
    // With 10 bytes in the file and the offset at 8, a request for 5 gives an array of 2. At or
    // beyond the end it is empty.
    const left = Math.max(0, (this.size ?? 0) - (this.offset ?? 0));
    const bytes = new Uint8Array(Math.min(length, left));
    const count = readSync(this.#file, bytes, 0, bytes.length, this.offset);
    this.offset = (this.offset ?? 0) + count;
    return bytes;
  }

  /**
   * Writes over what stands at the offset, and moves the offset by the number of bytes given, so
   * that calls follow on from one another.
   */
  writeBytes(bytes: Uint8Array): void {
    if (this.#mode === 'r') throw new Error('The file is open for reading only');
    writeSync(this.#file, bytes, 0, bytes.length, this.offset);
    this.offset = (this.offset ?? 0) + bytes.length;
  }

  close(): void {
    closeSync(this.#file);
  }
}

/**
 * The classes are made anew for each call, because their methods depend on the system and network
 * passed in here.
 */
export const fileSystem: PlayModule = ({ system, memory, network, emit }) => {
  const isAndroid = system === 'android';

  class File extends FileSystemFile {
    open(mode: string | null): FileSystemFileHandle {
      // Android makes a file that it opens for writing.
      if (isAndroid && mode !== 'r') closeSync(openSync(this.path, 'a'));
      // Without a mode the handle gets "rw", which passes the checks of both reading and writing.
      return new FileSystemFileHandle(this.path, mode ?? 'rw');
    }
  }

  class Directory extends FileSystemDirectory {
    listAsRecords(): object[] {
      // Android finds nothing in a folder that isn't there.
      if (isAndroid && !this.exists) return [];
      return readdirSync(this.path, { withFileTypes: true }).map((entry) => ({
        isDirectory: entry.isDirectory(),
        uri: `${uriOf(join(this.path, entry.name))}${entry.isDirectory() ? '/' : ''}`,
      }));
    }
  }

  // Takes the whole body into memory and then writes it in one go. The task class below writes
  // part by part and can be stopped.
  async function downloadFileAsync(
    url: string,
    to: FileSystemPath,
    options: { headers?: Record<string, string>; idempotent?: boolean } | null,
  ): Promise<FileSystemFile> {
    if (!network.isConnected) throw new Error('The Internet connection appears to be offline.');
    const response = await network.fetch(url, { headers: { ...options?.headers } });
    if (!response.ok) throw new Error(`Unable to download: status ${response.status}`);
    // A folder as the destination takes the file name from the address: /a/pic.png?w=2 is saved as
    // pic.png, as the query is no part of the path.
    const path =
      to instanceof FileSystemDirectory ? join(to.path, basename(new URL(url).pathname)) : to.path;
    // Checked once the answer is there. With `idempotent` an existing file is written over.
    if (existsSync(path) && !options?.idempotent) throw new Error('The destination already exists');
    writeFileSync(path, new Uint8Array(await response.arrayBuffer()));
    return new File(uriOf(path));
  }

  class FileSystemDownloadTask {
    /**
     * One controller serves the whole life of the task, and an abort can't be undone, so a
     * cancelled task can't be started again.
     */
    readonly #abort = new AbortController();

    async start(url: string, to: FileSystemPath): Promise<string> {
      const goOffline = () => {
        if (!network.isConnected) this.#abort.abort(new Error('The connection was lost.'));
      };
      // Listening begins before the first check, so a connection already gone and one lost later
      // both end the download.
      const stopListening = network.onChange(goOffline);
      goOffline();
      try {
        const response = await network.fetch(url, { signal: this.#abort.signal });
        if (!response.ok) throw new Error(`Unable to download: status ${response.status}`);
        await this.#write(response, to.path);
      } finally {
        // Runs after a failure too, or the listener would outlive the download.
        stopListening();
      }
      return uriOf(to.path);
    }

    async #write({ headers, body }: Response, path: string): Promise<void> {
      // The total is -1 if the server doesn't tell the length.
      const totalBytes = Number(headers.get('content-length') ?? -1);
      const file = openSync(path, 'w');
      let bytesWritten = 0;
      try {
        // A response without a body gives no parts and leaves an empty file.
        for await (const part of body ?? []) {
          // Parts of 4 and 6 bytes with a told length of 10 report 4 of 10, then 10 of 10.
          bytesWritten += writeSync(file, part);
          emit(this, 'progress', { bytesWritten, totalBytes });
        }
      } finally {
        closeSync(file);
      }
    }

    cancel(): void {
      this.#abort.abort(new Error('The download was cancelled.'));
    }
  }

  return {
    documentDirectory: memory.address('documents'),
    cacheDirectory: memory.address('cache'),
    bundleDirectory: isAndroid ? 'asset://' : `${uriOf(process.cwd())}/`,
    appleSharedContainers: isAndroid ? {} : { [APP_GROUP_ID]: memory.address('shared') },
    totalDiskSpace: 128e9,
    availableDiskSpace: 64e9,
    info(uri: string) {
      const status = statusOf(pathOf(uri));
      // `isDirectory` is null, not false, where nothing exists.
      return { exists: status !== null, isDirectory: status?.isDirectory() ?? null };
    },
    downloadFileAsync,
    FileSystemFile: File,
    FileSystemDirectory: Directory,
    FileSystemFileHandle,
    FileSystemDownloadTask,
  };
};

/** Copies a file into the app's cache, as pickers do with what they give. */
export function copyIntoCache(folder: string, path: string): string {
  // Just the last part of the path is kept, so a second file of the same name replaces the first.
  // The cache folder must already exist.
  const to = join(folder, 'cache', basename(path));
  copyFileSync(path, to);
  return uriOf(to);
}
