import type {
  TeamPresenceMember,
  TeamPresenceSnapshot,
} from '#/contracts/hosts/team-realtime-events';
import { now } from '../../now';

/** A member of the host, as the others see them. The id is that of the membership. */
export type Person = Omit<TeamPresenceMember, 'username' | 'typingAgentId'>;

export const presenceOf = (serverId: string, people: readonly Person[]): TeamPresenceSnapshot => ({
  serverId,
  updatedAt: now(),
  members: people.map((person) => ({
    ...person,
    username: person.email ?? person.id,
    typingAgentId: null,
  })),
});
