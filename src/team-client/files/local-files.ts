/** An open file of the device. */
export type LocalFile = {
  /** From `offset` at most `length` bytes; fewer where the file ends. */
  read(offset: number, length: number): Uint8Array;
  write(offset: number, bytes: Uint8Array): void;
  close(): void;
};

/** What file transfers need of the device's files. They live by their addresses; a folder's ends in "/". */
export type LocalFiles = {
  /** A folder that the device may empty when it runs out of space. */
  readonly cache: string;
  exists(address: string): boolean;
  list(folder: string): { address: string; isFolder: boolean }[];
  /** Null when there is no such file. */
  size(file: string): number | null;
  modifiedAt(address: string): number | null;
  writeBytes(file: string, bytes: Uint8Array): void;
  open(file: string, mode: 'read' | 'write'): LocalFile;
  createFolder(folder: string): void;
  delete(address: string): void;
};

/** Builds the addresses that the device understands, whatever a name holds. */
export type LocalAddresses = {
  fileAddress(folder: string, ...names: readonly string[]): string;
  folderAddress(folder: string, ...names: readonly string[]): string;
};
