/*
 * Changes a host's name, logo and key in its `registered` record, then tells the host, through
 * `identityChanged` for name and logo and `directoryChanged` for a key. Both checks in `change`
 * come before its first write, so a refused change leaves the record as it was.
 */
import { randomUUID } from 'node:crypto';
import { isValidAvatarImage } from '#/contracts/agents/avatar-images';
import { INPUT_LIMITS } from '#/contracts/values/input-limits';
import { changeHostKey } from '../../../host-key-change';
import type { HostState } from '../../host-state';
import { Refusal } from '../../refusal';

export type IdentityChange = {
  serverName?: string;
  /** Null takes the logo away. */
  logo?: { mimeType: string; data: string } | null;
};

/** By what people know a host, and phones trust it. */
export class HostIdentity {
  constructor(private readonly host: HostState) {}

  change({ serverName, logo }: IdentityChange): void {
    const { registered } = this.host;
    const name = serverName?.trim() ?? registered.name;
    if (name.length < INPUT_LIMITS.serverNameMin || name.length > INPUT_LIMITS.serverName) {
      throw new Refusal(400, 'Choose another name.');
    }
    // Stays null or undefined without a logo, which skips the check below.
    const bytes = logo && new Uint8Array(Buffer.from(logo.data, 'base64'));
    if (bytes && !isValidAvatarImage(logo.mimeType, bytes)) {
      throw new Refusal(400, 'This picture can’t be the logo.');
    }
    registered.name = name;
    // Undefined leaves the logo alone, and null clears it with its key. Each new picture gets a
    // fresh random key, even if it equals the old one.
    if (logo !== undefined) {
      registered.logo = bytes ? { mimeType: logo?.mimeType ?? '', bytes } : null;
      registered.logoKey = bytes ? randomUUID() : null;
    }
    this.host.identityChanged();
  }

  /** Phones trust the new key because the old one vouches for it. */
  rotateKey(): { publicKey: string } {
    changeHostKey(this.host.registered);
    this.host.directoryChanged();
    return { publicKey: this.host.registered.identity.publicKey };
  }
}
