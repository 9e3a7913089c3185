/** The native half of the cryptography package takes whole buffers only. */
export const wholeBuffer = (bytes: Uint8Array): ArrayBuffer => bytes.slice().buffer;
