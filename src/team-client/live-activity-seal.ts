import { equalBytes } from '@noble/curves/utils.js';
import { hmac } from '@noble/hashes/hmac.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { utf8ToBytes } from '@noble/hashes/utils.js';
import { bytesToBase64Url } from '#/contracts/values/base64';

// The keys that this phone shares with its hosts. A host gets its own secret, and nothing else: the
// keys by which it seals its messages follow from that one.

export const LIVE_ACTIVITY_SECRET_BYTES = 32;

export type SealKeys = {
  /** Encrypts what a host sends. */
  seal: Uint8Array;
  /** Marks for whom it is. */
  tag: Uint8Array;
};

export type LiveActivityKeys = SealKeys & {
  /** Signs the links behind the buttons of the live activity. */
  action: Uint8Array;
};

/** Each purpose has a key of its own, from which none of the others follows. */
const derive = (key: Uint8Array, purpose: string): Uint8Array =>
  hmac(sha256, key, utf8ToBytes(`vosel-bot.${purpose}`));

export const liveActivityHostSecret = (deviceSecret: Uint8Array, hostId: string): Uint8Array =>
  derive(deviceSecret, `host.v1:${hostId}`);

export const liveActivityKeys = (hostSecret: Uint8Array): LiveActivityKeys => ({
  action: derive(hostSecret, 'live-activity.action.v1'),
  seal: derive(hostSecret, 'live-activity.seal.v1'),
  tag: derive(hostSecret, 'live-activity.tag.v1'),
});

export const pushNotificationKeys = (hostSecret: Uint8Array): SealKeys => ({
  seal: derive(hostSecret, 'push-notification.seal.v1'),
  tag: derive(hostSecret, 'push-notification.tag.v1'),
});

export const encodeLiveActivityBytes = bytesToBase64Url;

export const signLiveActivityLink = (text: string, actionKey: Uint8Array): string =>
  bytesToBase64Url(hmac(sha256, actionKey, utf8ToBytes(text)));

export const verifyLiveActivityLink = (
  text: string,
  signature: string,
  actionKey: Uint8Array,
): boolean =>
  equalBytes(utf8ToBytes(signature), utf8ToBytes(signLiveActivityLink(text, actionKey)));
