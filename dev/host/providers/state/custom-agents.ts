import type { RegistryEntry } from '#/contracts/providers/agent-registry';
import {
  CUSTOM_AGENT_LIMITS,
  type CustomAgentInput,
  type CustomAgentResult,
  type CustomAgentSummary,
  isNewCustomAgentId,
} from '#/contracts/providers/custom-agents';
import { existing, Refusal } from '../../refusal';
import { CUSTOM_AGENTS, REGISTRY } from '../../sample/providers';

/** Command-line agents that an administrator has added, by hand or from the registry. */
export class CustomAgents {
  readonly #agents = structuredClone(CUSTOM_AGENTS);
  readonly #registry = structuredClone(REGISTRY);

  get list(): CustomAgentSummary[] {
    return this.#agents;
  }

  save({ env, ...agent }: CustomAgentInput): CustomAgentResult {
    if (!isNewCustomAgentId(agent.id)) throw new Refusal(400, 'Choose another id.');
    if (!agent.name.trim() || !agent.command.trim()) {
      throw new Refusal(400, 'Enter a name and a command.');
    }
    const known = this.#agents.find(({ id }) => id === agent.id);
    if (!known && this.#agents.length >= CUSTOM_AGENT_LIMITS.agents) {
      throw new Refusal(409, 'The host has too many agents of its own. Remove one first.');
    }
    // Without a value, a variable stays as it was, if it was there at all.
    const kept = env.filter(({ name, value }) => value !== null || known?.envNames.includes(name));
    const saved = { ...agent, envNames: kept.map(({ name }) => name) };
    if (known) Object.assign(known, saved);
    else this.#agents.push(saved);
    return { agents: this.#agents };
  }

  delete(id: string): CustomAgentResult {
    const agent = existing(
      this.#agents.find((one) => one.id === id),
      'The agent is no longer there.',
    );
    this.#agents.splice(this.#agents.indexOf(agent), 1);
    for (const entry of this.#registry) {
      if (entry.customAgentId === id) Object.assign(entry, { installedVersion: null });
    }
    return { agents: this.#agents };
  }

  search(query: string): RegistryEntry[] {
    const searched = query.trim().toLowerCase();
    return this.#registry.filter(({ id, name, description }) =>
      `${id} ${name} ${description}`.toLowerCase().includes(searched),
    );
  }

  /** Installs the latest version, also over an older one. */
  install(registryId: string, customAgentId: string): void {
    const entry = this.#entry(registryId);
    if (entry.distributions.length === 0) {
      throw new Refusal(409, 'There is no version for this host.');
    }
    const { id, name, version } = entry;
    if (entry.installedVersion === null) {
      const command = { command: id, args: ['acp'], env: [], usagePrompt: null };
      this.save({ id: customAgentId, name, ...command });
    }
    Object.assign(entry, { installedVersion: version, customAgentId });
  }

  uninstall(registryId: string): void {
    const { installedVersion, customAgentId } = this.#entry(registryId);
    if (installedVersion === null || !customAgentId) {
      throw new Refusal(409, 'The agent is not installed.');
    }
    this.delete(customAgentId);
  }

  #entry(registryId: string): RegistryEntry {
    const entry = this.#registry.find(({ id }) => id === registryId);
    return existing(entry, 'The registry has no such agent.');
  }
}
