/*
 * Seals a push message so that only a holder of the same keys can read it, and opens it again. The
 * sealed text is nonce, proof and encrypted JSON in that order, and both functions must agree on
 * it.
 */
import { createCipheriv, createDecipheriv, createHmac, randomBytes } from 'node:crypto';
import { NOTIFICATION_SEALED_LIMIT } from '#/contracts/hosts/notification-sounds';
import type { SealKeys } from '#/team-client/live-activity-seal';
import type { PushMessage } from './push-service';

/** What a host tells of an agent's work. */
export type PushContent = {
  /** The same when the message comes again. */
  id: string;
  serverId: string;
  agentId: string;
  /** Absent for the agent's own chat. */
  threadId?: string;
  title: string;
  body: string;
  /** The id of a sound, or "none". */
  sound: string;
};

const NONCE_BYTES = 12;
const PROOF_BYTES = 16;

/**
 * Made over the nonce alone, so a receiver with several keys finds the right one before decrypting
 * anything.
 */
const tagOf = (key: Uint8Array, nonce: Uint8Array) =>
  createHmac('sha256', key).update(nonce).digest('base64url');

export function sealPush({ seal, tag }: SealKeys, content: PushContent): PushMessage {
  const nonce = randomBytes(NONCE_BYTES);
  const cipher = createCipheriv('aes-256-gcm', seal, nonce);
  const hidden = Buffer.concat([cipher.update(JSON.stringify(content)), cipher.final()]);
  const sealed = Buffer.concat([nonce, cipher.getAuthTag(), hidden]).toString('base64url');
  // Measured after encoding, which adds a third: 300 bytes of JSON and 28 of nonce and proof
  // become 438 characters.
  if (sealed.length > NOTIFICATION_SEALED_LIMIT)
    throw new Error('No phone takes so long a message.');
  return { tag: tagOf(tag, nonce), sealed };
}

/** Null when none of the keys fits. */
export function openPush(keys: readonly SealKeys[], message: PushMessage): PushContent | null {
  const bytes = Buffer.from(message.sealed, 'base64url');
  const nonce = bytes.subarray(0, NONCE_BYTES);
  const mine = keys.find(({ tag }) => tagOf(tag, nonce) === message.tag);
  if (!mine) return null;
  const decipher = createDecipheriv('aes-256-gcm', mine.seal, nonce);
  decipher.setAuthTag(bytes.subarray(NONCE_BYTES, NONCE_BYTES + PROOF_BYTES));
  const hidden = bytes.subarray(NONCE_BYTES + PROOF_BYTES);
  // `final` checks the proof and throws if the content was changed, so this case does not end in
  // null.
  return JSON.parse(Buffer.concat([decipher.update(hidden), decipher.final()]).toString());
}
