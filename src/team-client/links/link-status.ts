import type { RecoveryStatus } from './connection-recovery';
import type { LinkPhase, LinkStatus } from './link-types';
import type { ConnectionFailure } from './recovery-texts';

/** All that a link knows of its connection and that others may see. */
export type LinkFacts = {
  recoveryStatus: RecoveryStatus | null;
  reachable: boolean;
  /** The app has just returned to a link that was online when it left. */
  resuming: boolean;
  /** The host itself is absent, and the peer waits for it. */
  hostWaiting: boolean;
  /** An attempt before the latest one has reached the host. */
  reachedBefore: boolean;
  failure: ConnectionFailure | null;
  relayed: boolean | null;
  protocolVersion: number | null;
  capabilities: readonly string[];
};

/** A link that only makes sure of its connection stays online, as does one that the app returns to. */
function linkPhase(facts: LinkFacts): LinkPhase {
  const recovery = facts.recoveryStatus?.phase;
  if (recovery === 'suspended') return 'failed';
  if (!facts.reachable) return 'offline';
  if (recovery === 'online' || facts.resuming) return 'online';
  if (facts.hostWaiting) return 'waiting-for-host';
  return facts.reachedBefore ? 'reconnecting' : 'connecting';
}

/** Gives the last status itself when nothing in it changes. */
export function nextLinkStatus(
  last: LinkStatus,
  facts: LinkFacts,
  text: (phase: LinkPhase) => string | null,
  now: number,
): LinkStatus {
  const { failure, relayed, protocolVersion, capabilities } = facts;
  const phase = linkPhase(facts);
  const message = phase === 'failed' ? failure?.message : phase !== 'online' && text(phase);
  const reference = phase === 'online' ? null : failure?.reference;
  const next: LinkStatus = {
    hostId: last.hostId,
    phase,
    message: message || null,
    reference: reference ?? null,
    relayed,
    protocolVersion,
    capabilities,
    since: phase === last.phase ? last.since : now,
  };
  const isSame =
    next.phase === last.phase &&
    next.message === last.message &&
    next.reference === last.reference &&
    next.relayed === last.relayed &&
    next.protocolVersion === last.protocolVersion &&
    next.capabilities === last.capabilities;
  return isSame ? last : next;
}
