/*
 * Signs a sample account in, finds the host in its list and drives a real remote peer against it,
 * so tests can act as the app does. Signing in makes the object, connecting opens the link, and
 * only then do calls make sense. Meanwhile the peer's callbacks fill the public lists of events,
 * updates and steps, which tests read directly. These lists only grow, so a test that looks for
 * something new must mind what came before.
 */
import type { TeamProtocolSupport } from '#/contracts/team-protocol/adapters/v9';
import { TEAM_API_ROUTES } from '#/contracts/team-protocol/team-api-routes';
import type {
  HostEvent,
  PeerConnectionUpdate,
  PeerDiagnostic,
  RemotePeerRequest,
  RemoteTeamPeer,
} from '#/team-client/peer/remote-peer-types';
import { createRemoteTeamPeer } from '#/team-client/peer/remote-team-peer';
import { createNodeDigest, nodePeerPlatform } from '../node-peer-platform';
import { MAIN_EMAIL, type SampleEmail } from '../sample/accounts';
import { bootstrap, call, signIn } from '../test-phone';

/** For tests: the app's own end of a connection, with all that it reports. */
export class AppPhone {
  readonly events: HostEvent[] = [];
  readonly updates: PeerConnectionUpdate[] = [];
  readonly steps: PeerDiagnostic['step'][] = [];
  /** Takes the messages of the browser view. */
  onStreamData: (data: string | ArrayBuffer) => void = () => {};
  readonly peer: RemoteTeamPeer;

  /**
   * Private, because the token and the host's key must be fetched first, and a constructor can't
   * wait for them.
   */
  private constructor(
    accountOrigin: string,
    token: string,
    private readonly hostId: string,
    private readonly hostPublicKey: string,
  ) {
    const current = {
      // The peer brings its public key, while account, token and host stay fixed for the life of
      // this object.
      getBootstrap: (_: string, clientPublicKey: string) =>
        bootstrap(accountOrigin, token, hostId, { clientPublicKey }),
      endSession: async () => {},
      onConnectionUpdate: (update: PeerConnectionUpdate) => void this.updates.push(update),
      onTeamEvent: (_: string, event: HostEvent) => void this.events.push(event),
      onDiagnostic: ({ step }: PeerDiagnostic) => void this.steps.push(step),
      // Looks the handler up on each message, so a test may replace `onStreamData` after the peer
      // was made.
      onHostStreamData: (data: string | ArrayBuffer) => this.onStreamData(data),
    };
    this.peer = createRemoteTeamPeer(
      { current },
      { platform: nodePeerPlatform, createDigest: createNodeDigest, uiBlocksV2: true },
    );
  }

  static async signIn(
    accountOrigin: string,
    hostId: string,
    email: SampleEmail = MAIN_EMAIL,
  ): Promise<AppPhone> {
    const token = await signIn(accountOrigin, email);
    const { body } = await call(accountOrigin, 'GET', '/v2/remote/hosts/', { token });
    const host = body.hosts.find((one: { hostId: string }) => one.hostId === hostId);
    // The host's key comes from the account's list and is handed to the peer on connecting.
    return new AppPhone(accountOrigin, token, hostId, host.devicePublicKey);
  }

  /** Asks for the protocol too, as the app does before anything else. */
  async connect(): Promise<TeamProtocolSupport> {
    const { hostId, hostPublicKey } = this;
    const command = { id: 'connect', type: 'connect', hostId, hostPublicKey } as const;
    const result = await this.peer.execute(command);
    // The peer reports a failed connection as a result; throwing makes the test stop here with the
    // reason.
    if (!result.ok) throw new Error(result.error);
    return this.call('GET', TEAM_API_ROUTES.compatibility);
  }

  /** The body of a successful answer. */
  async call<Body>(
    method: string,
    path: string,
    request: Partial<RemotePeerRequest> = {},
  ): Promise<Body> {
    // `request` is spread last, so it can replace the empty body and add further fields.
    const answer = await this.peer.request({ method, path, body: {}, ...request });
    // Two kinds of failure end here: no proper answer from the peer, and an answer with an error
    // status. A 404 throws even if `ok` is true, with the whole answer in the message.
    if (!answer.ok || answer.status >= 400) {
      throw new Error(`${method} ${path}: ${JSON.stringify(answer)}`);
    }
    // Nothing checks the shape; the caller vouches for `Body`.
    return answer.body as Body;
  }

  eventsOf<Type extends HostEvent['type']>(type: Type): Extract<HostEvent, { type: Type }>[] {
    // The cast is needed because comparing with a generic `type` doesn't narrow the events by
    // itself.
    return this.events.filter((event) => event.type === type) as Extract<
      HostEvent,
      { type: Type }
    >[];
  }
}
