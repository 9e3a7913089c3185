/*
 * Joins the sample options of an agent's current provider with the overrides stored on that agent.
 * Reading merges the two on the spot, so nothing merged is ever stored. Changing or resetting a
 * setting first reads this view, builds a whole new overrides object from it, stores that on the
 * agent, announces the change and answers with a fresh view.
 */
import type {
  AgentSessionSettings,
  SessionSettingOption,
  SessionSettingValue,
} from '#/contracts/agents/agent-session-settings';
import type { HostState } from '../../host-state';
import { existing, Refusal } from '../../refusal';
import { SESSION_SETTINGS } from '../../sample/session-settings';

/** Settings of an agent's session that its provider offers. What a person set stays with the agent. */
export class SessionSettings {
  constructor(private readonly host: HostState) {}

  of(agentId: string): AgentSessionSettings {
    const { agent, turnMembers } = this.host.chat(agentId);
    const { provider: providerIdentity, sessionSettingOverrides = {} } = agent;
    // Overrides are filed by provider, so after a switch those of the former provider are out of
    // sight but kept, and they count again after a switch back.
    const overrides = sessionSettingOverrides[providerIdentity] ?? {};
    // An override that its option no longer allows stays in `overrides` and counts for `pending`,
    // but the option then shows its own `currentValue`.
    return {
      agentId,
      providerIdentity,
      // A running turn goes on with what it began with.
      pending: turnMembers !== null && Object.keys(overrides).length > 0,
      overrides,
      options: (SESSION_SETTINGS[providerIdentity] ?? []).map((option) => ({
        ...option,
        currentValue:
          Object.hasOwn(overrides, option.id) && isPossible(option, overrides[option.id])
            ? overrides[option.id]
            : option.currentValue,
      })) as AgentSessionSettings['options'],
    };
  }

  set(agentId: string, settingId: string, value: SessionSettingValue): AgentSessionSettings {
    const { options, overrides } = this.of(agentId);
    const option = existing(
      options.find(({ id }) => id === settingId),
      'The agent has no such setting.',
    );
    if (!isPossible(option, value)) throw new Refusal(400, 'The setting can’t have this value.');
    return this.#keep(agentId, { ...overrides, [settingId]: value });
  }

  reset(agentId: string, settingId: string): AgentSessionSettings {
    // Resetting a setting that has no override leaves the rest as they were, yet the change is
    // still announced.
    const { [settingId]: _, ...others } = this.of(agentId).overrides;
    return this.#keep(agentId, others);
  }

  #keep(agentId: string, overrides: Record<string, SessionSettingValue>): AgentSessionSettings {
    const { agent } = this.host.chat(agentId);
    agent.sessionSettingOverrides = {
      ...agent.sessionSettingOverrides,
      [agent.provider]: overrides,
    };
    this.host.tell({ type: 'agent-session-settings-changed', agentId });
    return this.of(agentId);
  }
}

/**
 * With the choices 'low' and 'high', 'medium' is refused; a boolean option takes true or false but
 * not 'true'.
 */
const isPossible = (option: SessionSettingOption, value: SessionSettingValue | undefined) =>
  option.type === 'boolean'
    ? typeof value === 'boolean'
    : option.options.some((choice) => choice.value === value);
