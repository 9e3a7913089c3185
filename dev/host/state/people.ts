import type { TeamPresenceMember } from '#/contracts/hosts/team-realtime-events';

/** A member of the host, as the others see them. The id is that of the membership. */
export type Person = Omit<TeamPresenceMember, 'username' | 'typingAgentId'>;
