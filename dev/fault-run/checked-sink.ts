/*
 * Hashes a download instead of storing it, and throws when it is opened twice or a write leaves a
 * gap or an overlap.
 */
import { createHash } from 'node:crypto';
import type { DownloadSink } from '#/team-client/peer/remote-peer-types';

/** Takes a file that may begin anew, and insists on the order of the calls. */
export class CheckedSink implements DownloadSink {
  digest = '';
  isOpen = false;
  #hash = createHash('sha256');
  #size = 0;

  async open(): Promise<void> {
    if (this.isOpen) throw new Error('The sink was open already.');
    this.isOpen = true;
    // A hash takes nothing more after `digest`, so each start needs a new one.
    this.#hash = createHash('sha256');
    this.#size = 0;
  }

  async write(offset: number, bytes: Uint8Array): Promise<void> {
    // After 100 and 50 bytes only offset 150 fits.
    if (!this.isOpen || offset !== this.#size) throw new Error('The write was out of order.');
    this.#hash.update(bytes);
    this.#size += bytes.length;
  }

  async complete(): Promise<string> {
    this.isOpen = false;
    this.digest = this.#hash.digest('hex');
    return 'memory:';
  }

  async abort(): Promise<void> {
    this.isOpen = false;
  }
}
