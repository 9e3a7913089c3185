/*
 * Stores one snapshot per member, with a level for the server and a list of exceptions for single
 * agents. Both setters build a new snapshot from the current one and pass it to one private
 * method, which stores it and tells that member alone.
 */
import {
  type AgentNotificationLevelsSnapshot,
  EMPTY_AGENT_NOTIFICATION_LEVELS,
} from '#/contracts/hosts/notification-levels';
import type { HostState } from '../../host-state';

type Level = AgentNotificationLevelsSnapshot['server'];

/** What each member wants to hear of. Nobody else learns of it. */
export class NotificationLevels {
  readonly #levels = new Map<string, AgentNotificationLevelsSnapshot>();

  constructor(private readonly host: HostState) {}

  of(memberId: string): AgentNotificationLevelsSnapshot {
    return this.#levels.get(memberId) ?? EMPTY_AGENT_NOTIFICATION_LEVELS;
  }

  setServer(memberId: string, server: Level): AgentNotificationLevelsSnapshot {
    // The spread makes a new object, so the shared empty snapshot isn't altered by a member's
    // first choice.
    return this.#keep(memberId, { ...this.of(memberId), server });
  }

  /** Null lets the agent follow the host again. */
  setAgent(memberId: string, agentId: string, level: Level): AgentNotificationLevelsSnapshot {
    this.host.chat(agentId);
    const { server, agents } = this.of(memberId);
    // Dropping the old entry first keeps at most one per agent. With a null level none is added
    // back.
    const others = agents.filter((entry) => entry.agentId !== agentId);
    return this.#keep(memberId, {
      server,
      agents: level ? [...others, { agentId, level }] : others,
    });
  }

  #keep(
    memberId: string,
    levels: AgentNotificationLevelsSnapshot,
  ): AgentNotificationLevelsSnapshot {
    this.#levels.set(memberId, levels);
    this.host.tell({ type: 'agent-notification-levels-changed', ...levels }, memberId);
    return levels;
  }
}
