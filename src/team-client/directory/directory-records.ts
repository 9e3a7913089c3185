import { isTeamRole, type TeamRole } from '#/contracts/hosts/team-roles';
import {
  type HostKeyHandover,
  optionalHostKeyHandovers,
} from '#/contracts/links/host-key-handover';
import { inviteUseCount, isPermanentInvite } from '#/contracts/links/invite-links';
import { type Decoder, listDecoder } from '#/contracts/values/decoder-helpers';
import {
  anyOf,
  copyMembers,
  integerFrom,
  nullableOf,
  recordGuard,
} from '#/contracts/values/record-guard';
import {
  type DynamicRecord,
  isBoolean,
  isDynamicRecord,
  isNumber,
  isString,
} from '#/contracts/values/value-guards';
import type { PeerBootstrap } from '../peer/remote-peer-types';

// What the account service knows of hosts and people. All times are in milliseconds since 1970.

/** Nobody is invited as an owner. */
export type InvitedRole = Exclude<TeamRole, 'owner'>;

/** A host that the account may reach. */
export type RemoteHost = {
  hostId: string;
  name: string;
  logoKey: string | null;
  /**
   * The key that the host has to prove, in PEM form: the trusted one, not just the listed one. Empty for a host that
   * is not the one that the phone was paired with, and must not be connected.
   */
  devicePublicKey: string;
  membershipId: string;
  role: TeamRole;
  memberLimit?: number;
  /** The account service runs the host. */
  hosted?: boolean;
  /** When the host moved to its key, if it ever had another. */
  keyChangedAt?: number;
};

export type RemoteMember = {
  membershipId: string;
  email: string;
  name: string | null;
  role: TeamRole;
  status: 'active' | 'revoked';
  avatarUrl?: string | null;
  createdAt?: number;
};
export type TeamMember = RemoteMember;

export type RemoteInvite = {
  inviteId: string;
  /** Null for an invitation that anybody may accept. */
  email: string | null;
  role: InvitedRole;
  expiresAt: number;
  usedAt: number | null;
  revokedAt: number | null;
  /** Never expires, and lets in more than one person. */
  permanent: boolean;
  useCount: number;
};
export type TeamInvite = RemoteInvite;

export type CreatedInvite = { inviteId: string; inviteUrl: string; expiresAt: number };

export type RemoteInvitePreview = {
  hostId: string;
  hostName: string;
  role: InvitedRole;
  expiresAt: number;
  emailBound: boolean;
  permanent: boolean;
  devicePublicKey: string | null;
  keyHandovers: HostKeyHandover[];
};

export type RemoteBootstrap = PeerBootstrap;

/** A host as the service lists it. Its key is what the service says, and not trusted yet. */
export type ListedHost = {
  host: Omit<RemoteHost, 'devicePublicKey' | 'keyChangedAt'>;
  publicKey: string;
  handovers: HostKeyHandover[];
};

const isInvitedRole = anyOf<InvitedRole>(['admin', 'member']);

const isListedHost = recordGuard<Omit<ListedHost['host'], 'hosted'>>(
  {
    hostId: isString,
    name: isString,
    logoKey: nullableOf(isString),
    membershipId: isString,
    role: isTeamRole,
  },
  { memberLimit: integerFrom(1) },
);

const isMember = recordGuard<Omit<RemoteMember, 'avatarUrl' | 'createdAt'>>({
  membershipId: isString,
  email: isString,
  name: nullableOf(isString),
  role: isTeamRole,
  status: anyOf(['active', 'revoked']),
});

const isInvite = recordGuard<Omit<RemoteInvite, 'permanent' | 'useCount'>>({
  inviteId: isString,
  email: nullableOf(isString),
  role: isInvitedRole,
  expiresAt: isNumber,
  usedAt: nullableOf(isNumber),
  revokedAt: nullableOf(isNumber),
});

/** An invitation that was just made, with the token that its link carries. */
export type IssuedInvite = { inviteId: string; token: string; expiresAt: number };

const isIssuedInvite = recordGuard<IssuedInvite>({
  inviteId: isString,
  token: isString,
  expiresAt: isNumber,
});

const isPreview = recordGuard<Omit<RemoteInvitePreview, 'permanent' | 'keyHandovers'>>({
  hostId: isString,
  hostName: isString,
  role: isInvitedRole,
  expiresAt: isNumber,
  emailBound: isBoolean,
  devicePublicKey: nullableOf(isString),
});

const isAcceptance = recordGuard<Pick<RemoteHost, 'hostId' | 'membershipId' | 'role'>>({
  hostId: isString,
  membershipId: isString,
  role: isTeamRole,
});

/** The members of whatever was sent, not checked yet. */
const membersOf = (value: unknown): DynamicRecord => (isDynamicRecord(value) ? value : {});

/** Null for a host that has no key yet: there is no way to reach it. */
function decodeListedHost(value: unknown): ListedHost | null {
  const { devicePublicKey: publicKey, hosted, keyHandovers } = membersOf(value);
  if (!isString(publicKey) || publicKey === '') return null;
  if (!isListedHost(value)) throw new Error('A server record is invalid.');
  const host = copyMembers(value, isListedHost.keys);
  return {
    host: isBoolean(hosted) ? { ...host, hosted } : host,
    publicKey,
    handovers: optionalHostKeyHandovers(keyHandovers),
  };
}

export function decodeMember(value: unknown): TeamMember {
  const { avatarUrl, createdAt } = membersOf(value);
  if (!isMember(value)) throw new Error('The member record is invalid.');
  return {
    ...copyMembers(value, isMember.keys),
    ...((avatarUrl === null || isString(avatarUrl)) && { avatarUrl }),
    ...(isNumber(createdAt) && { createdAt }),
  };
}

export function decodeInvite(value: unknown): TeamInvite {
  const { permanent, useCount } = membersOf(value);
  if (!isInvite(value)) throw new Error('The invitation record is invalid.');
  return {
    ...copyMembers(value, isInvite.keys),
    permanent: isPermanentInvite(permanent, value.expiresAt),
    useCount: inviteUseCount(useCount),
  };
}

/** Reads the list that an answer holds under the name. */
function listUnder<Item>(
  name: string,
  decodeItem: Decoder<Item>,
  message: string,
): Decoder<Item[]> {
  const decodeItems = listDecoder(decodeItem, message);
  return (body) => decodeItems(membersOf(body)[name]);
}

const decodeHosts = listUnder('hosts', decodeListedHost, 'The server list is invalid.');

/** The hosts that have a key. */
export function decodeListedHosts(body: unknown): ListedHost[] {
  return decodeHosts(body).filter((host) => host !== null);
}

export const decodeMembers = listUnder('members', decodeMember, 'The member list is invalid.');
export const decodeInvites = listUnder('invites', decodeInvite, 'The invitation list is invalid.');

export function decodeIssuedInvite(body: unknown): IssuedInvite {
  if (!isIssuedInvite(body)) throw new Error('The invitation is invalid.');
  return body;
}

export function decodeInvitePreview(body: unknown, invitedTo: string): RemoteInvitePreview {
  const { permanent, keyHandovers } = membersOf(body);
  if (!isPreview(body) || body.hostId !== invitedTo) {
    throw new Error('The invitation preview is invalid.');
  }
  return {
    ...copyMembers(body, isPreview.keys),
    permanent: isPermanentInvite(permanent, body.expiresAt),
    keyHandovers: optionalHostKeyHandovers(keyHandovers),
  };
}

/** Gives the new membership; it must be the one that the preview promised. */
export function decodeAcceptance(body: unknown, promised: RemoteInvitePreview): string {
  if (
    !isAcceptance(body) ||
    body.hostId !== promised.hostId ||
    body.role !== promised.role ||
    body.membershipId === ''
  ) {
    throw new Error('The account service returned an invalid invitation acceptance.');
  }
  return body.membershipId;
}
