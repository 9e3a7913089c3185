import type { SignalServerMessage } from '#/contracts/signal-protocol/signal-messages';

// A host meets its phones at the signal server's address + "/host". Every message is one JSON text.
// 1. server: challenge. 2. host: hello. 3. server: welcome; from then on the host is online.
// 4. server: peer-ready for each phone, then that phone's offer and candidates, at any time again.

type Signal<Type extends SignalServerMessage['type']> = Extract<
  SignalServerMessage,
  { type: Type }
>;

export type SignalToHostMessage =
  | { type: 'challenge'; version: 1; nonce: string }
  | { type: 'welcome'; version: 1 }
  /**
   * `resumed`: the phone came back on a new socket, and its peer connection may still live. A host
   * that no longer has it, after a restart, answers with "disconnect".
   */
  | Signal<'peer-ready'>
  | Signal<'offer'>
  | Signal<'ice-candidate'>
  /** The phone has gone for good, or the host is taken offline: close the peer connection. */
  | Signal<'disconnect'>;

export type HostToSignalMessage =
  /** The signature is made over the challenge's nonce with the key that the registry lists. */
  | { type: 'hello'; version: 1; peer: 'host'; hostId: string; signature: string }
  | Signal<'answer'>
  | Signal<'ice-candidate'>
  | Signal<'ice-restart'>
  /** Ends one phone's connection. */
  | Signal<'disconnect'>;
