import * as Effect from 'effect/Effect';
import type { HttpFetch } from '#/base/logged-fetch';
import type { TeamRole } from '#/contracts/hosts/team-roles';
import {
  createInviteUrl,
  type InviteLinkOptions,
  type InvitePayload,
  parseInviteUrl,
  selfHostedApiOrigin,
} from '#/contracts/links/invite-links';
import {
  type MobileConnectHostBinding,
  remoteHostFingerprint,
} from '#/contracts/links/mobile-connect';
import { decodeRemoteSession, decodeRemoteSessionTicket } from '#/contracts/links/remote-session';
import type { Decoder } from '#/contracts/values/decoder-helpers';
import { sourceText } from '#/source-texts/source-text';
import {
  attempt,
  type DirectoryFailure,
  directoryFailure,
  RemoteDirectoryError,
} from './directory-error';
import {
  type CreatedInvite,
  decodeAcceptance,
  decodeInvitePreview,
  decodeInvites,
  decodeIssuedInvite,
  decodeListedHosts,
  decodeMembers,
  type InvitedRole,
  type ListedHost,
  type RemoteBootstrap,
  type RemoteHost,
  type RemoteInvitePreview,
  type TeamInvite,
  type TeamMember,
} from './directory-records';
import {
  createDirectoryRequest,
  type DirectoryPath,
  type DirectoryRequest,
  type DirectoryRequestOptions,
  directoryPath,
} from './directory-request';
import {
  createHostKeyTrust,
  createMemoryHostKeyStore,
  type HostKeyStore,
  type HostKeyTrust,
} from './host-key-trust';

export type RemoteTeamDirectoryOptions = {
  /** The account service. */
  apiUrl: string;
  /** Of the account's session. */
  token: string;
  fetch: HttpFetch;
  /** Without one, trust lasts as long as the client. */
  hostKeys?: HostKeyStore;
  /** The host whose pairing link made the session. */
  pairedHost?: MobileConnectHostBinding;
  /** False, never a failure, for a signature or a key that cannot be read. */
  verifyHostKeySignature(
    signature: string,
    message: Uint8Array,
    publicKey: string,
  ): Effect.Effect<boolean>;
  inviteLinks?: InviteLinkOptions;
};

/** The host that somebody is invited to. */
export type InvitingHost = Pick<RemoteHost, 'hostId' | 'devicePublicKey' | 'name'>;

export type InviteInput = {
  role: InvitedRole;
  /** For any number of people, without an end. */
  permanent?: boolean;
  /** Only the account with this address may accept. */
  email?: string;
};

type Operation<Value> = Effect.Effect<Value, DirectoryFailure>;

type VerifiedInvitePreview = RemoteInvitePreview & { devicePublicKey: string };

const HOSTS_PATH = directoryPath`/v2/remote/hosts/`;
/** As long as a real one: tells beforehand whether a link can be made. */
const TRIAL_TOKEN = 'x'.repeat(32);

const isGone = (failure: DirectoryFailure) =>
  failure instanceof RemoteDirectoryError && (failure.status === 403 || failure.status === 404);

/** What the account service knows of the account's hosts, and how far the phone trusts it. */
export class RemoteTeamDirectoryClient {
  readonly #apiUrl: string;
  readonly #request: DirectoryRequest;
  readonly #keys: HostKeyTrust;
  readonly #inviteLinks: InviteLinkOptions;

  constructor(options: RemoteTeamDirectoryOptions) {
    const { apiUrl, token, fetch, hostKeys, pairedHost, verifyHostKeySignature } = options;
    if (!token) throw new Error(sourceText('error.remote.accountAuthRequired'));
    this.#apiUrl = new URL(apiUrl).href;
    this.#request = createDirectoryRequest(apiUrl, token, fetch);
    this.#keys = createHostKeyTrust(
      hostKeys ?? createMemoryHostKeyStore(),
      (...signed) => Effect.runPromise(verifyHostKeySignature(...signed)),
      // Every pairing gets a token of its own. Only its fingerprint is stored with the keys.
      pairedHost ? { ...pairedHost, id: remoteHostFingerprint(token) } : null,
    );
    this.#inviteLinks = {
      selfHostedApiOrigin: selfHostedApiOrigin(apiUrl),
      ...options.inviteLinks,
    };
  }

  #read<Value>(
    path: DirectoryPath,
    decode: Decoder<Value>,
    options?: DirectoryRequestOptions,
  ): Operation<Value> {
    return this.#request(path, options).pipe(Effect.flatMap((body) => attempt(() => decode(body))));
  }

  #send(path: DirectoryPath, options: DirectoryRequestOptions): Operation<void> {
    return Effect.asVoid(this.#request(path, options));
  }

  // Hosts

  listHosts(): Operation<RemoteHost[]> {
    return this.#read(HOSTS_PATH, decodeListedHosts).pipe(
      Effect.flatMap((listed) =>
        Effect.forEach(listed, (host) => this.#trustedHost(host), { concurrency: 'unbounded' }),
      ),
    );
  }

  #trustedHost({ host, ...advertised }: ListedHost): Operation<RemoteHost> {
    const { hostId } = host;
    return Effect.gen({ self: this }, function* () {
      const devicePublicKey = yield* this.#keys.trust({ hostId, ...advertised });
      if (devicePublicKey === null) return { ...host, devicePublicKey: '' };
      const keyChangedAt = yield* this.#keys.changedAt({
        hostId,
        publicKey: devicePublicKey,
        handovers: advertised.handovers,
      });
      return { ...host, devicePublicKey, ...(keyChangedAt !== null && { keyChangedAt }) };
    });
  }

  /** For the owner of the host. */
  removeOwnedHost(hostId: string): Operation<void> {
    const isListed = this.#read(HOSTS_PATH, decodeListedHosts).pipe(
      Effect.map((hosts) => hosts.some(({ host }) => host.hostId === hostId)),
    );
    return this.#send(directoryPath`/v2/remote/hosts/${hostId}/`, { method: 'DELETE' }).pipe(
      // A host that was removed before is refused, and that is no failure.
      Effect.catchIf(isGone, (failure) =>
        Effect.flatMap(isListed, (listed) => (listed ? Effect.fail(failure) : Effect.void)),
      ),
    );
  }

  // Members

  listMembers(hostId: string): Operation<TeamMember[]> {
    return this.#read(directoryPath`/v2/remote/hosts/${hostId}/members/`, decodeMembers);
  }

  updateMember(hostId: string, membershipId: string, role: TeamRole): Operation<void> {
    return this.#send(directoryPath`/v2/remote/hosts/${hostId}/members/${membershipId}`, {
      method: 'PATCH',
      body: { role },
    });
  }

  /** Ends the account's own membership, or somebody else's. */
  leaveHost(hostId: string, membershipId: string): Operation<void> {
    return this.#send(directoryPath`/v2/remote/hosts/${hostId}/members/${membershipId}`, {
      method: 'DELETE',
    });
  }

  // Invitations

  listInvites(hostId: string): Operation<TeamInvite[]> {
    return this.#read(directoryPath`/v2/remote/hosts/${hostId}/invites`, decodeInvites);
  }

  createInvite(host: InvitingHost, input: InviteInput): Operation<CreatedInvite> {
    const { hostId } = host;
    return Effect.gen({ self: this }, function* () {
      if (input.permanent && input.email) {
        return yield* Effect.fail(directoryFailure('error.remote.permanentInviteNoEmail'));
      }
      // Nothing is created for a host that no link can lead to.
      yield* this.#inviteLink(host, TRIAL_TOKEN);
      if (input.email && selfHostedApiOrigin(this.#apiUrl)) {
        return yield* Effect.fail(directoryFailure('error.remote.selfHostedInviteNoEmail'));
      }
      const { inviteId, token, expiresAt } = yield* this.#read(
        directoryPath`/v2/remote/hosts/${hostId}/invites`,
        decodeIssuedInvite,
        { method: 'POST', body: input },
      );
      return { inviteId, inviteUrl: yield* this.#inviteLink(host, token), expiresAt };
    });
  }

  #inviteLink({ hostId, devicePublicKey }: InvitingHost, token: string): Operation<string> {
    return attempt(() =>
      createInviteUrl(
        {
          apiUrl: this.#apiUrl,
          serverId: hostId,
          fingerprint: remoteHostFingerprint(devicePublicKey),
          token,
        },
        this.#inviteLinks,
      ),
    );
  }

  /** Creates the invitation too; it is taken back when the mail cannot be sent. */
  sendInviteEmail(
    host: InvitingHost,
    input: InviteInput & { email: string },
  ): Operation<CreatedInvite> {
    return Effect.gen({ self: this }, function* () {
      const invite = yield* this.createInvite(host, input);
      const { inviteId, inviteUrl } = invite;
      yield* this.#send(directoryPath`/v1/team-invitations/email`, {
        method: 'POST',
        body: { ...input, serverName: host.name, inviteUrl },
      }).pipe(Effect.onError(() => Effect.ignore(this.revokeInvite(inviteId))));
      return invite;
    });
  }

  revokeInvite(inviteId: string): Operation<void> {
    return this.#send(directoryPath`/v2/remote/invites/${inviteId}`, { method: 'DELETE' });
  }

  previewInvite(inviteUrl: string): Operation<RemoteInvitePreview> {
    return Effect.flatMap(this.#readInvite(inviteUrl), (invite) => this.#preview(invite));
  }

  /** An invitation of another account service never reaches this one. */
  #readInvite(inviteUrl: string): Operation<InvitePayload> {
    return attempt(() => parseInviteUrl(inviteUrl, this.#inviteLinks)).pipe(
      Effect.filterOrFail(
        ({ apiUrl }) => new URL(apiUrl).origin === new URL(this.#apiUrl).origin,
        () => directoryFailure('error.remote.inviteOtherService'),
      ),
    );
  }

  /** Fails unless the host still is the one that the invitation's link names. */
  #preview({
    serverId: hostId,
    fingerprint,
    token,
  }: InvitePayload): Operation<VerifiedInvitePreview> {
    return Effect.gen({ self: this }, function* () {
      const preview = yield* this.#read(
        directoryPath`/v2/remote/invites/preview`,
        (body) => decodeInvitePreview(body, hostId),
        { method: 'POST', body: { token }, authenticated: false },
      );
      const { devicePublicKey: publicKey, keyHandovers: handovers } = preview;
      if (
        publicKey === null ||
        !(yield* this.#keys.belongsTo(fingerprint, { hostId, publicKey, handovers }))
      ) {
        return yield* Effect.fail(directoryFailure('error.remote.inviteFingerprintMismatch'));
      }
      return { ...preview, devicePublicKey: publicKey };
    });
  }

  acceptInvite(inviteUrl: string): Operation<RemoteHost> {
    return Effect.flatMap(this.#readInvite(inviteUrl), (invite) =>
      this.#join(invite).pipe(
        // The answer may have got lost after the account had joined, and then no second try is let in.
        Effect.catch((failure) =>
          this.#joinedHost(invite).pipe(
            Effect.orElseSucceed(() => null),
            Effect.filterOrFail(
              (host) => host !== null,
              () => failure,
            ),
          ),
        ),
      ),
    );
  }

  #join(invite: InvitePayload): Operation<RemoteHost> {
    return Effect.gen({ self: this }, function* () {
      const preview = yield* this.#preview(invite);
      const { hostId, hostName: name, role, devicePublicKey, keyHandovers: handovers } = preview;
      const trustedKey = yield* this.#keys.trust({ hostId, publicKey: devicePublicKey, handovers });
      if (trustedKey !== devicePublicKey) {
        return yield* Effect.fail(directoryFailure('error.remote.inviteKeyConflict'));
      }
      const membershipId = yield* this.#read(
        directoryPath`/v2/remote/invites/accept`,
        (body) => decodeAcceptance(body, preview),
        { method: 'POST', body: { token: invite.token } },
      );
      return { hostId, name, logoKey: null, devicePublicKey, membershipId, role };
    });
  }

  /** The invitation's host, if the account is a member; null also where its key is not the trusted one. */
  #joinedHost({ serverId: hostId, fingerprint }: InvitePayload): Operation<RemoteHost | null> {
    return Effect.gen({ self: this }, function* () {
      const listed = yield* this.#read(HOSTS_PATH, decodeListedHosts);
      const joined = listed.find(({ host }) => host.hostId === hostId);
      const isSame = joined && (yield* this.#keys.belongsTo(fingerprint, { hostId, ...joined }));
      const host = isSame ? yield* this.#trustedHost(joined) : null;
      return host?.devicePublicKey === joined?.publicKey ? host : null;
    });
  }

  // Sessions: the way to a host's signal server

  /** Gives a new ticket of the session, if there is one to go on with, or else of a new session. */
  createBootstrap(
    hostId: string,
    clientPublicKey: string,
    sessionId: string | null = null,
  ): Operation<RemoteBootstrap> {
    const begin = this.#beginSession(hostId, clientPublicKey);
    return sessionId === null
      ? begin
      : this.#ticket(sessionId, clientPublicKey).pipe(Effect.catchIf(isGone, () => begin));
  }

  #beginSession(hostId: string, clientPublicKey: string): Operation<RemoteBootstrap> {
    return Effect.gen({ self: this }, function* () {
      const { sessionId } = yield* this.#read(
        directoryPath`/v2/remote/sessions/`,
        decodeRemoteSession,
        { method: 'POST', body: { hostId } },
      );
      // Nobody else knows of the session yet: without a ticket it would stay open.
      return yield* this.#ticket(sessionId, clientPublicKey).pipe(
        Effect.onError(() => Effect.ignore(this.endSession(sessionId))),
      );
    });
  }

  #ticket(sessionId: string, clientPublicKey: string): Operation<RemoteBootstrap> {
    return this.#read(
      directoryPath`/v2/remote/sessions/${sessionId}/ticket`,
      decodeRemoteSessionTicket,
      { method: 'POST', body: { clientPublicKey } },
    ).pipe(Effect.map(({ signalUrl, ticket }) => ({ sessionId, signalUrl, ticket })));
  }

  endSession(sessionId: string): Operation<void> {
    return this.#send(directoryPath`/v2/remote/sessions/${sessionId}/end`, { method: 'POST' });
  }
}
