/*
 * Keeps a host's custom agents and the registry from which more can be installed. Installs run
 * through Downloads under the registry's id; when one is done, it saves an agent and marks the
 * registry entry, and deleting the agent clears that mark again. The list of agents and the marks
 * in the registry therefore have to change together. Failed installs are remembered apart from
 * running ones, and both are reported as operations.
 */
import type { RegistryEntry, RegistryOperation } from '#/contracts/providers/agent-registry';
import {
  CUSTOM_AGENT_LIMITS,
  type CustomAgentInput,
  type CustomAgentResult,
  type CustomAgentSummary,
  isNewCustomAgentId,
} from '#/contracts/providers/custom-agents';
import type { HostState } from '../../host-state';
import { existing, Refusal } from '../../refusal';
import { CUSTOM_AGENTS, FAILING_INSTALLS, REGISTRY } from '../../sample/providers';
import { Downloads } from './downloads';

/** Command-line agents that an administrator has added, by hand or from the registry. */
export class CustomAgents {
  /**
   * A copy, because agents and registry entries are changed in place, and the samples must not
   * change with them.
   */
  readonly #agents = structuredClone(CUSTOM_AGENTS);
  readonly #registry = structuredClone(REGISTRY);
  readonly #installs: Downloads;
  /** Until somebody tries again. */
  readonly #failures = new Map<string, string>();

  constructor(host: HostState) {
    this.#installs = new Downloads(host, FAILING_INSTALLS);
  }

  get list(): CustomAgentSummary[] {
    return this.#agents;
  }

  save({ env, ...agent }: CustomAgentInput): CustomAgentResult {
    if (!isNewCustomAgentId(agent.id)) throw new Refusal(400, 'Choose another id.');
    if (!agent.name.trim() || !agent.command.trim()) {
      throw new Refusal(400, 'Enter a name and a command.');
    }
    const known = this.#agents.find(({ id }) => id === agent.id);
    // The limit holds for additions only, so a full host can still change the agents it has.
    if (!known && this.#agents.length >= CUSTOM_AGENT_LIMITS.agents) {
      throw new Refusal(409, 'The host has too many agents of its own. Remove one first.');
    }
    // Without a value, a variable stays as it was, if it was there at all.
    const kept = env.filter(({ name, value }) => value !== null || known?.envNames.includes(name));
    // Only the names of variables are stored, not their values. If the agent had A, then A and B
    // without a value and C with one leave A and C; a known name that is not sent is dropped.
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
    // The entry that brought the agent has to count as not installed again, or the next install
    // would take itself for an update and save no agent.
    for (const entry of this.#registry) {
      if (entry.customAgentId === id) Object.assign(entry, { installedVersion: null });
    }
    return { agents: this.#agents };
  }

  search(query: string): RegistryEntry[] {
    // An empty query is part of every text, so it finds the whole registry.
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
    if (!isNewCustomAgentId(customAgentId)) throw new Refusal(400, 'Choose another id.');
    const { id, name, version } = entry;
    // Clears the old failure first, so that an entry is not listed as failed and installing at
    // once.
    this.#failures.delete(id);
    // Downloads ignores a name that is already running, so a second install of the same entry
    // changes nothing.
    this.#installs.begin(id, {
      onProgress: () => {},
      onCancelled: () => this.#failures.set(id, 'The download was stopped.'),
      onFailed: () => this.#failures.set(id, 'The download was cut off.'),
      onDone: () => {
        // Only a first install saves an agent. An update leaves name, command and variables as an
        // administrator may have changed them.
        if (entry.installedVersion === null) {
          const command = { command: id, args: ['acp'], env: [], usagePrompt: null };
          this.save({ id: customAgentId, name, ...command });
        }
        // Must follow the check above, which still needs the old installedVersion.
        Object.assign(entry, { installedVersion: version, customAgentId });
      },
    });
  }

  cancelInstall(registryId: string): void {
    this.#installs.cancel(registryId);
  }

  /**
   * An install that is done is in neither group; it shows only in the entry's installedVersion.
   */
  get installs(): RegistryOperation[] {
    return [
      ...this.#installs.names.map((registryId) => ({ registryId, state: 'installing' })),
      ...[...this.#failures].map(([registryId, message]) => ({
        registryId,
        state: 'failed',
        message,
      })),
    ];
  }

  uninstall(registryId: string): void {
    const { installedVersion, customAgentId } = this.#entry(registryId);
    if (installedVersion === null || !customAgentId) {
      throw new Refusal(409, 'The agent is not installed.');
    }
    // Also resets the registry entry, as delete does this for the agent's entry.
    this.delete(customAgentId);
  }

  #entry(registryId: string): RegistryEntry {
    const entry = this.#registry.find(({ id }) => id === registryId);
    return existing(entry, 'The registry has no such agent.');
  }
}
