/*
 * Turns events of agents into sealed push messages for the phones of members. `newsOf` first
 * decides whether an event is worth telling and in which words, then `tell` goes through the
 * registered phones. A phone gets the message only if it has a token, counts as away, and its
 * member may and wants to hear of this agent. Each message is sealed with keys from that phone's
 * own secret, so it is built anew for each one.
 */
import { randomUUID } from 'node:crypto';
import type { CurrentEvent } from '#/contracts/team-protocol/adapters/adapter-base-layer';
import { base64UrlToBytes } from '#/contracts/values/base64';
import { pushNotificationKeys } from '#/team-client/live-activity-seal';
import type { PushService } from '../../../push-service';
import { sealPush } from '../../../sealed-push';
import { AccessLevels } from '../../agents/state/access-levels';
import { NotificationLevels } from '../../agents/state/notification-levels';
import type { PhoneMember } from '../../caller';
import type { OpenTurn } from '../../conversation/state/workplace';
import type { Faults } from '../../faults';
import type { HostState } from '../../host-state';
import { type NotificationWishes, PushRegistrations } from './push-registrations';

const BODY_LENGTH = 240;

type News = {
  agentId: string;
  threadId: string;
  /** The agent can't go on, or hasn't managed to. */
  needsUser: boolean;
  /** For phones that show what a message says, and for those that don't. */
  text: string;
  /**
   * Also the body when there is no text to show, as for a failed turn.
   */
  hint: string;
};

type NotifyingHost = {
  state: HostState;
  faults: Faults;
  phones: Iterable<{ member: PhoneMember }>;
};

/** Tells members of what agents do while their phones are away. */
export class Notifier {
  constructor(
    private readonly host: NotifyingHost,
    private readonly service: PushService,
  ) {}

  tell(event: CurrentEvent): void {
    const { state } = this.host;
    const news = newsOf(event, state);
    // Without news the id sought is undefined, no agent matches, and the next line ends the call.
    const agent = state.agents.find(({ id }) => id === news?.agentId);
    if (!news || !agent?.notifications) return;
    const { agentId, threadId, text, hint } = news;
    // One id for the whole event: all phones get the same one.
    const id = randomUUID();
    for (const { member, wishes } of state.of(PushRegistrations).phones) {
      const { token, secret, preview, sound } = wishes;
      if (token === null || !this.#isAway(member, wishes) || !this.#wants(member, wishes, news)) {
        continue;
      }
      // The thread is named only when it isn't the agent's main one. With previews on, a text of
      // 300 characters is cut to its first 240; with previews off or an empty text, the hint takes
      // its place.
      const message = sealPush(pushNotificationKeys(base64UrlToBytes(secret)), {
        id,
        serverId: state.registered.hostId,
        agentId,
        ...(threadId !== agent.threadId && { threadId }),
        title: agent.name,
        body: (preview && text.slice(0, BODY_LENGTH)) || hint,
        sound,
      });
      this.service.send(token, message);
    }
  }

  /** An app that has ended could not say so. */
  #isAway({ loginId }: PhoneMember, { away }: NotificationWishes): boolean {
    const { faults, phones } = this.host;
    // The fault makes every phone count as away, even with its app open.
    if (away || faults.notifiesOpenApps) return true;
    return ![...phones].some(({ member }) => member.loginId === loginId);
  }

  #wants(member: PhoneMember, wishes: NotificationWishes, { agentId, needsUser }: News): boolean {
    const { state } = this.host;
    const { membershipId } = member;
    const isMember = state.registered.members.some(
      (one) => one.membershipId === membershipId && one.status === 'active',
    );
    if (!isMember || state.of(AccessLevels).levelOf(member, agentId) === 'none') return false;
    // The wish is in seconds and the clock in milliseconds: 1700000000 becomes 1700000000000. A
    // time that has passed no longer mutes.
    if (wishes.mutedUntil !== null && wishes.mutedUntil * 1000 > Date.now()) return false;
    const { agents } = state.of(NotificationLevels).of(membershipId);
    // What the member chose for this agent goes before the general level of the phone. Any level
    // other than the two below keeps the phone silent.
    const level = agents.find((entry) => entry.agentId === agentId)?.level ?? wishes.level;
    return level === 'all' || (level === 'needs-me' && needsUser);
  }
}

const urgent = (
  { agentId, threadId }: OpenTurn,
  hint: string,
  text: string | null = null,
): News => ({
  agentId,
  threadId,
  needsUser: true,
  text: text ?? '',
  hint,
});

/** Null for what nobody has to hear of at once. */
function newsOf(event: CurrentEvent, state: HostState): News | null {
  switch (event.type) {
    case 'turn-completed': {
      // Comes before the next check, so that a failure is told even for quiet turns and those that
      // an agent started.
      if (event.status === 'failed') return urgent(event, 'Something went wrong');
      if (event.status === 'interrupted' || event.origin === 'agent' || event.quiet) return null;
      const text = state.lastWordsOf(event.turnId);
      // The spread sets `needsUser` to true, so the override has to follow it. Phones on
      // `needs-me` therefore don't hear of plain answers.
      return { ...urgent(event, 'New message', text), needsUser: false };
    }
    case 'prompt':
      return urgent(event, 'Has a question for you', event.questions[0]?.question);
    case 'approval': {
      const { command, reason } = event.approval;
      return urgent(event.approval, 'Needs your approval', command ?? reason);
    }
    case 'browser-takeover-requested':
      return urgent(event.request, 'Needs you in its browser');
    default:
      return null;
  }
}
