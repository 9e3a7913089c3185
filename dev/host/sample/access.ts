/*
 * Sample access rules by host: what everyone may do with an agent, and roles that grant more. A
 * host without an entry has no rules here.
 */
import type { AgentAccessMap, AgentAccessRole } from '#/contracts/agents/agent-access';
import type { HostName } from './host-content';

/**
 * `memberIds` is left out, so these samples don't say who holds a role.
 */
type AccessContent = { everyone: AgentAccessMap; roles: Omit<AgentAccessRole, 'memberIds'>[] };

/** Agents that are not named are there for everyone to chat with. */
export const ACCESS: Partial<Record<HostName, AccessContent>> = {
  studio: {
    everyone: { otto: 'view', newsletter: 'none' },
    roles: [
      { id: 'role-books', name: 'Books', agents: { otto: 'manage' } },
      { id: 'role-words', name: 'Words · 言葉', agents: { chinatsu: 'manage', yulia: 'manage' } },
    ],
  },
  library: { everyone: { archive: 'view' }, roles: [] },
};
