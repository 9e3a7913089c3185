/*
 * Works out which level a member has with an agent and turns callers away who have too little. The
 * shared state is one map for everyone, a list of roles and a revision that counts their changes.
 * levelOf combines the map and the roles, and the guard, the visibility filter and the snapshot
 * all build on its result. A change replaces the map and the roles together, and only when the
 * caller knew the current revision.
 */
import {
  type AgentAccessChange,
  type AgentAccessLevel,
  type AgentAccessMap,
  type AgentAccessRole,
  type AgentAccessSnapshot,
  agentAccessRank,
} from '#/contracts/agents/agent-access';
import { canAdministerServer } from '#/contracts/hosts/team-roles';
import { AGENT_ACCESS_CAPABILITY } from '#/contracts/team-protocol/features/agents/agent-access-v1';

import type { Caller } from '../../caller';
import type { HostState } from '../../host-state';
import { Refusal } from '../../refusal';
import { ACCESS } from '../../sample/access';

/**
 * Holds for an agent that the map for everyone doesn't mention, so a new agent is open to all
 * members until an entry limits it.
 */
const DEFAULT_LEVEL: AgentAccessLevel = 'manage';

type Member = Pick<Caller, 'role' | 'membershipId'>;
/** What the host can do in the eyes of the member's phone: older hosts know no limits. */
type Capabilities = readonly string[];

/** What members may do with the agents. */
export class AccessLevels {
  #revision = 1;
  #everyone: AgentAccessMap;
  #roles: AgentAccessRole[];

  constructor(private readonly host: HostState) {
    const { everyone = {}, roles = [] } = ACCESS[host.content.name] ?? {};
    this.#everyone = everyone;
    // The sample's roles start without members and so affect nobody until a change brings in
    // member ids.
    this.#roles = roles.map((role) => ({ ...role, memberIds: [] }));
  }

  /** Only administrators see what others may do. */
  snapshot(member: Caller): AgentAccessSnapshot {
    const ids = this.host.agents.map(({ id }) => id);
    const mine = Object.fromEntries(ids.map((id) => [id, this.levelOf(member, id)]));
    const shared = { everyone: this.#everyone, roles: this.#roles };
    // For other members the condition is false, and spreading false adds no fields, so they get
    // only the revision and their own levels.
    return { revision: this.#revision, mine, ...(canAdministerServer(member.role) && shared) };
  }

  /**
   * The highest rank wins, so a role can raise what everyone has but not lower it. With 'view' for
   * everyone, a role whose level ranks higher decides, while one that ranks lower leaves 'view' in
   * place.
   */
  levelOf({ role, membershipId }: Member, agentId: string): AgentAccessLevel {
    if (canAdministerServer(role)) return 'manage';
    const roles = this.#roles.filter(({ memberIds }) => memberIds.includes(membershipId));
    const levels = roles.flatMap(({ agents }) => agents[agentId] ?? []);
    return [this.#everyone[agentId] ?? DEFAULT_LEVEL, ...levels].reduce((one, other) =>
      agentAccessRank(other) > agentAccessRank(one) ? other : one,
    );
  }

  demand(member: Member, agentId: string, needed: AgentAccessLevel, has: Capabilities): void {
    // A caller without the capability passes before any level is looked at.
    if (!has.includes(AGENT_ACCESS_CAPABILITY)) return;
    const level = this.levelOf(member, agentId);
    if (agentAccessRank(level) >= agentAccessRank(needed)) return;
    throw new Refusal(
      403,
      level === 'view'
        ? 'You can read what this agent writes, but not work with it.'
        : 'An administrator has not given you this agent.',
    );
  }

  /** Which agents exist for a member. */
  seenBy(member: Member, has: Capabilities): (agentId: string) => boolean {
    // The level is worked out at each call of the returned function, so it follows later changes
    // of access.
    return (agentId) =>
      !has.includes(AGENT_ACCESS_CAPABILITY) || this.levelOf(member, agentId) !== 'none';
  }

  change({ revision, everyone, roles }: AgentAccessChange, member: Caller): AgentAccessSnapshot {
    // Two administrators may both start from revision 1. The first change makes it 2, and the
    // second, still sending 1, is refused before anything is assigned.
    if (revision !== this.#revision) {
      throw new Refusal(409, 'Somebody else has changed the access in the meantime.');
    }
    this.#revision += 1;
    this.#everyone = everyone;
    this.#roles = roles;
    // The new levels must be in place before either notice goes out, as whoever reacts reads them
    // again. The event carries just the revision because the levels differ between members.
    this.host.tell({ type: 'agent-access-changed', revision: this.#revision });
    this.host.agentsChanged();
    return this.snapshot(member);
  }
}
