import { requireOptionalNativeModule } from 'expo';

/** A piece of the encrypted file, and where it is sent to. */
export type UploadPart = {
  partNumber: number;
  url: string;
  /** In bytes, within the encrypted file. */
  offset: number;
  length: number;
  headers?: Record<string, string>;
};

export type UploadProgressEvent = {
  taskId: string;
  /** "encrypt" first, then another one while the parts are sent. */
  phase: string;
  bytes: number;
  total: number;
};

/** Encrypts a file into another one and sends that in parts, as a task of the caller's naming. */
export type DovikUpload = {
  encryptToFile(
    taskId: string,
    sourceUri: string,
    targetUri: string,
    dataKey: string,
    chunkSizeBytes: number,
  ): Promise<{ ciphertextBytes: number; plainBytes: number; sha256: string }>;
  putParts(
    taskId: string,
    fileUri: string,
    parts: readonly UploadPart[],
    isMultipart: boolean,
    partsAtOnce: number,
  ): Promise<{ partNumber: number; etag: string }[]>;
  /** What the task is at then fails with the code "ERR_UPLOAD_CANCELLED". */
  cancel(taskId: string): void;
  release(taskId: string): void;
  addListener(
    event: 'onProgress',
    listener: (event: UploadProgressEvent) => void,
  ): { remove(): void };
};

/** Null in a build of the app without it. */
export const dovikUpload: DovikUpload | null =
  requireOptionalNativeModule<DovikUpload>('DovikUpload');
