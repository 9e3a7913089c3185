/*
 * Connects to a linked host and asks it what it supports, once for each call of `run`. An attempt
 * sends a connect command through the peer, then requests the compatibility route, and hands the
 * decoded answer to `accepted` if the host's protocol range includes the one used here. The
 * attempts share a generation number, which `overtake` raises so that an answer still on its way
 * is dropped. A failure is logged with the stage it came at and thrown to the caller, after
 * `giveUp` has heard of it if a retry cannot help.
 */
import { errorReference } from '#/base/error-reference';
import { errorText } from '#/base/error-text';
import { TEAM_PROTOCOL_V3 } from '#/contracts/team-protocol/adapters/v3';
import {
  decodeTeamProtocolSupportV9,
  type TeamProtocolSupport,
} from '#/contracts/team-protocol/adapters/v9';
import { TEAM_API_ROUTES } from '#/contracts/team-protocol/team-api-routes';
import { sourceText } from '#/source-texts/source-text';
import type { Clock } from '../clock';
import { RemotePeerError } from '../peer/remote-peer-error';
import type { RemoteTeamPeer } from '../peer/remote-peer-types';
import { createTeamRequestId } from '../peer/request-id';
import type { LinkedHost } from './link-types';
import type { ConnectionStage } from './recovery-texts';
import { remoteWorkspaceReadTimeout } from './remote-reads';
import { statusFailure } from './transport-error';

type Needs = {
  host: LinkedHost;
  peer: Pick<RemoteTeamPeer, 'execute' | 'request'>;
  clock: Clock;
  randomBytes(count: number): Uint8Array;
  log(text: string): void;
  started(): void;
  /** The host can be used. */
  accepted(support: TeamProtocolSupport): void;
  /** Trying again cannot help. */
  giveUp(error: Error): void;
};

export type ConnectionAttempts = {
  /** Connects and asks the host what it speaks. One runs at a time. */
  run(): Promise<void>;
  /** Something has happened that makes all that the running attempt may still find out of date. */
  overtake(): void;
  /** How far the running attempt is, or the last one came. */
  stage(): ConnectionStage;
};

export function createConnectionAttempts(needs: Needs): ConnectionAttempts {
  const { peer, clock, log } = needs;
  // Numbers the attempts for the log. `overtake` raises only `generation`, so the logged numbers
  // have no gaps.
  let attempts = 0;
  let generation = 0;
  let stage: ConnectionStage = 'connection';

  async function connect(): Promise<void> {
    const id = createTeamRequestId(needs.randomBytes);
    const { hostId, hostPublicKey } = needs.host;
    const result = await peer.execute({ id, type: 'connect', hostId, hostPublicKey });
    if (!result.ok) throw reportedFailure(result);
  }

  async function readSupport(): Promise<TeamProtocolSupport> {
    const method = 'GET';
    const path = TEAM_API_ROUTES.compatibility;
    const timeoutMs = remoteWorkspaceReadTimeout(method, path);
    const answer = await peer.request({ method, path, body: {}, timeoutMs });
    if (!answer.ok) throw reportedFailure(answer);
    // An answer that arrived can still carry a failing status, which has to be sorted out before
    // the body is decoded as support.
    const failure = statusFailure(method, path, answer.status, answer.body);
    if (failure) throw failure;
    return decodeTeamProtocolSupportV9(answer.body);
  }

  return {
    async run() {
      attempts += 1;
      generation += 1;
      // Once `overtake` or a further `run` has moved `generation` on, the next check after an
      // await ends this attempt quietly, without `accepted`.
      const own = generation;
      const name = `attempt ${attempts}`;
      const startedAt = clock.now();
      const took = () => `(${clock.now() - startedAt} ms)`;
      stage = 'connection';
      needs.started();
      log(`${name} started`);
      try {
        await connect();
        // What overtakes an attempt also makes the recovery disregard its outcome.
        if (generation !== own) return;
        // Set only once the connection stands, so that a failure in `readSupport` counts as one of
        // compatibility.
        stage = 'compatibility';
        const support = await readSupport();
        if (generation !== own) return;
        const { appVersion, protocol, capabilities } = support;
        log(
          `host Vosel Bot ${appVersion}, protocol ${protocol.minimum}-${protocol.maximum}, capabilities: ${capabilities.join(' ')}`,
        );
        // The range is inclusive: a minimum or maximum equal to TEAM_PROTOCOL_V3 passes.
        // `isTerminalFailure` knows the error by its text, so the catch below goes on to `giveUp`.
        if (protocol.minimum > TEAM_PROTOCOL_V3 || protocol.maximum < TEAM_PROTOCOL_V3) {
          throw new RemotePeerError({ message: sourceText('error.remote.mobileUpdateRequired') });
        }
        log(`${name} loaded ${took()}`);
        needs.accepted(support);
      } catch (error) {
        if (isTerminalFailure(error)) needs.giveUp(error);
        log(`${name} failed at ${stage} ${took()}: ${errorText(error)}`);
        throw error;
      }
    },
    overtake() {
      generation += 1;
    },
    stage: () => stage,
  };
}

function reportedFailure({ error, reference }: { error: string; reference?: string }) {
  // `||` replaces an empty text too, which `??` would keep.
  const message = error || sourceText('error.remote.serverRequestFailed');
  return new RemotePeerError({ message, reference });
}

const TERMINAL_PARTS = new Set([
  'session_revoked',
  'membership_ended',
  'account_session_inactive',
  'protocol_error',
]);

/** Whether trying again cannot help: the user has to update, to sign in, or has lost the host. */
export function isTerminalFailure(error: unknown): error is Error {
  if (!(error instanceof Error)) return false;
  if (error.message === sourceText('error.remote.mobileUpdateRequired')) return true;
  // `http/403/x` counts as refused by its first two parts, `http/500/session_revoked` as terminal
  // by its last. Without a reference the list is empty and the answer is false.
  const parts = errorReference(error)?.split('/') ?? [];
  const isRefused = parts[0] === 'http' && (parts[1] === '401' || parts[1] === '403');
  return isRefused || parts.some((part) => TERMINAL_PARTS.has(part));
}
