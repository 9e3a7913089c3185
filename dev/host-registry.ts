import type { TeamRole } from '#/contracts/hosts/team-roles';
import type { HostKeyHandover } from '#/contracts/links/host-key-handover';
import type { AgentTemplateDetail } from '#/contracts/marketplace/agent-template';
import { SHARED_TEMPLATES } from './host/sample/templates';
import { createHostIdentity, type HostIdentity } from './host-identity';

export type HostMember = {
  membershipId: string;
  userId: string;
  role: TeamRole;
  status: 'active' | 'revoked';
  createdAt: number;
};

export type HostLogo = { mimeType: string; bytes: Uint8Array<ArrayBuffer> };

/** What the account service and the signal server know of a host. */
export type RegisteredHost = {
  /** A version 4 UUID. */
  hostId: string;
  name: string;
  /** Another one for each logo; null where the host has none. */
  logoKey: string | null;
  /** Null also where the picture got lost. */
  logo: HostLogo | null;
  /** Whether the account service runs it for its owner. */
  hosted: boolean;
  memberLimit?: number;
  members: HostMember[];
  /** The key that the account service lists, and the host meets the signal server with. */
  identity: HostIdentity;
  /** How the host came to its key, the oldest change first. */
  keyHandovers: HostKeyHandover[];
  /** What the host proves itself to phones with: `identity`, unless a wrong key is tried out. */
  shownIdentity: HostIdentity;
  /** Whether the signal server slips a foreign DTLS fingerprint into the host's answers. */
  showsSecondFingerprint: boolean;
  /** Address of the signal server where the host and its phones meet. */
  signalUrl: string;
  /** Whether the host is connected to its signal server; only that server changes it. */
  online: boolean;
  /** Kept away from the signal server until it is switched on again. */
  switchedOff: boolean;
  /** Agents that people have shared by a link: the account service's own list, the same for all hosts. */
  sharedTemplates: AgentTemplateDetail[];
};

export type NewHost = Pick<RegisteredHost, 'hostId' | 'name' | 'members' | 'signalUrl'> &
  Partial<Pick<RegisteredHost, 'logoKey' | 'logo' | 'hosted' | 'memberLimit'>>;

export class HostRegistry {
  readonly sharedTemplates: AgentTemplateDetail[] = structuredClone([...SHARED_TEMPLATES]);
  readonly #hosts = new Map<string, RegisteredHost>();

  /** Gives the host a key of its own. */
  add(host: NewHost): RegisteredHost {
    const identity = createHostIdentity();
    const registered: RegisteredHost = {
      logoKey: null,
      logo: null,
      hosted: false,
      identity,
      keyHandovers: [],
      shownIdentity: identity,
      showsSecondFingerprint: false,
      online: false,
      switchedOff: false,
      sharedTemplates: this.sharedTemplates,
      ...host,
    };
    this.#hosts.set(host.hostId, registered);
    return registered;
  }

  get(hostId: string): RegisteredHost | undefined {
    return this.#hosts.get(hostId);
  }

  all(): RegisteredHost[] {
    return [...this.#hosts.values()];
  }

  remove(hostId: string): void {
    this.#hosts.delete(hostId);
  }

  /** Undefined also when the membership has ended. */
  membership(hostId: string, userId: string): HostMember | undefined {
    return this.#hosts
      .get(hostId)
      ?.members.find((member) => member.userId === userId && member.status === 'active');
  }
}
