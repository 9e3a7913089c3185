/*
 * Decides whether an unknown value is a presence snapshot or a live event of a team host.
 * isTeamRealtimeEvent chooses by `type` and hands the value, or the part nested in it, to a guard
 * built from smaller ones. The guards return a boolean and change nothing, so an accepted value is
 * the received object itself. The two kinds of direct event share the rule that sender and
 * recipient differ.
 */
import { isDateTimeText } from '../values/date-time-text';
import { INPUT_LIMITS } from '../values/input-limits';
import {
  integerFrom,
  listOf,
  nonEmptyTextUpTo,
  nullableOf,
  recordGuard,
} from '../values/record-guard';
import { isBoolean, isBoundedString, isDynamicRecord } from '../values/value-guards';
import { parseHttpAddress } from '../values/web-address';
import { isTeamRole, type TeamRole } from './team-roles';

const isId = nonEmptyTextUpTo(INPUT_LIMITS.identifier);
const isNullableId = nullableOf(isId);

/**
 * The length is checked first, so the date parser sees text within its bound and never a value of
 * another type.
 */
function isTimestamp(value: unknown): value is string {
  return isBoundedString(value, 64) && isDateTimeText(value);
}

/**
 * Needs an absolute web address: '/avatars/m1' and an ftp address are refused.
 */
function isHttpUrl(value: unknown, limit: number): value is string {
  return isBoundedString(value, limit) && parseHttpAddress(value) !== null;
}

export type TeamPresenceMember = {
  id: string;
  username: string;
  email: string | null;
  name: string | null;
  avatarUrl?: string | null;
  role: TeamRole;
  createdAt: string;
  disabled: boolean;
  online: boolean;
  /** The agent whose conversation the member types in. */
  typingAgentId: string | null;
};

/**
 * The second argument holds the members that may be absent. `avatarUrl` may be missing or null,
 * whereas `email`, `name` and `typingAgentId` may be null but must be there.
 */
const isTeamPresenceMember = recordGuard<TeamPresenceMember>(
  {
    id: isId,
    username: nonEmptyTextUpTo(INPUT_LIMITS.email),
    email: nullableOf(nonEmptyTextUpTo(INPUT_LIMITS.email)),
    name: nullableOf(nonEmptyTextUpTo(INPUT_LIMITS.accountName)),
    role: isTeamRole,
    createdAt: isTimestamp,
    disabled: isBoolean,
    online: isBoolean,
    typingAgentId: isNullableId,
  },
  { avatarUrl: nullableOf((value): value is string => isHttpUrl(value, INPUT_LIMITS.avatarUrl)) },
);

/** Who is on a host right now. */
export type TeamPresenceSnapshot = {
  serverId: string | null;
  updatedAt: string;
  members: TeamPresenceMember[];
};

/**
 * One wrong member refuses the whole snapshot; the others are not kept.
 */
export const isTeamPresenceSnapshot = recordGuard<TeamPresenceSnapshot>({
  serverId: isNullableId,
  updatedAt: isTimestamp,
  members: listOf(isTeamPresenceMember, INPUT_LIMITS.teamMembers),
});

type MemberPair = { senderMemberId: string; recipientMemberId: string };

const hasMemberPair = recordGuard<MemberPair>({ senderMemberId: isId, recipientMemberId: isId });

/**
 * A record guard looks at one member at a time, so the comparison between the two ids has to be
 * made here, after both are known to be valid.
 */
function isMemberPair(value: unknown): value is MemberPair {
  return hasMemberPair(value) && value.senderMemberId !== value.recipientMemberId;
}

/** A message between two members of a host. */
export type TeamDirectMessage = MemberPair & {
  id: string;
  threadId: string;
  text: string;
  createdAt: string;
  sequence: number;
};

/**
 * Covers the message without its pair. isTeamDirectMessage runs both checks on the same object, so
 * each must put up with the other's members.
 */
const hasMessageContent = recordGuard<Omit<TeamDirectMessage, keyof MemberPair>>({
  id: isId,
  threadId: isId,
  text: nonEmptyTextUpTo(INPUT_LIMITS.directMessageText),
  createdAt: isTimestamp,
  sequence: integerFrom(0),
});

function isTeamDirectMessage(value: unknown): value is TeamDirectMessage {
  return isMemberPair(value) && hasMessageContent(value);
}

type TeamIdentity = { serverId: string; serverName: string; logoVersion: string | null };

const hasTeamIdentity = recordGuard<TeamIdentity>({
  serverId: isId,
  serverName: nonEmptyTextUpTo(INPUT_LIMITS.serverName),
  logoVersion: isNullableId,
});

/**
 * Identity and typing events carry their members beside `type`, while presence and messages nest
 * them under `snapshot` and `message`. The guard below has to pass on the matching level.
 */
export type TeamRealtimeEvent =
  | ({ type: 'team-identity' } & TeamIdentity)
  | { type: 'team-presence'; snapshot: TeamPresenceSnapshot }
  /** `memberIds` holds the sender and the recipient, in this order. */
  | { type: 'team-direct-message'; message: TeamDirectMessage; memberIds: [string, string] }
  | ({ type: 'team-direct-typing'; typing: boolean } & MemberPair);

/**
 * Anything that is no record, and any type not listed, gives false instead of an error.
 */
export function isTeamRealtimeEvent(value: unknown): value is TeamRealtimeEvent {
  if (!isDynamicRecord(value)) return false;
  switch (value.type) {
    case 'team-identity':
      return hasTeamIdentity(value);
    case 'team-presence':
      return isTeamPresenceSnapshot(value.snapshot);
    case 'team-direct-message': {
      const { message, memberIds } = value;
      // The message is checked first because the comparisons below read its ids. Equality with
      // those ids also proves that both entries are strings, so they need no check of their own.
      // For a message from 'm1' to 'm2', ['m1', 'm2'] passes and ['m2', 'm1'] does not.
      return (
        isTeamDirectMessage(message) &&
        Array.isArray(memberIds) &&
        memberIds.length === 2 &&
        memberIds[0] === message.senderMemberId &&
        memberIds[1] === message.recipientMemberId
      );
    }
    case 'team-direct-typing':
      // The pair sits on the event itself, so typing to oneself is refused by the same rule as a
      // message to oneself.
      return isBoolean(value.typing) && isMemberPair(value);
    default:
      return false;
  }
}
