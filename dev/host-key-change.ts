/*
 * Replaces a host's key pair and records a handover statement signed by both keys, so that the new
 * key can be traced back to the one before it.
 */
import {
  type HostKeyHandover,
  hostKeyHandoverStatement,
} from '#/contracts/links/host-key-handover';
import { createHostIdentity } from './host-identity';
import type { RegisteredHost } from './host-registry';

/** Gives the host a new key, vouched for by the old one. */
export function changeHostKey(host: RegisteredHost): void {
  const previous = host.identity;
  const next = createHostIdentity();
  const change = {
    hostId: host.hostId,
    issuedAt: Date.now(),
    previousPublicKey: previous.publicKey,
    publicKey: next.publicKey,
  };
  const statement = hostKeyHandoverStatement(change);
  const handover: HostKeyHandover = {
    ...change,
    previousSignature: previous.sign(statement),
    signature: next.sign(statement),
  };
  host.keyHandovers.push(handover);
  host.identity = next;
  // Set along with `identity`; otherwise the host would go on proving itself to phones with the
  // old key.
  host.shownIdentity = next;
}
