import type { RegistryEntry, RegistryOperation } from '#/contracts/providers/agent-registry';
import { CUSTOM_AGENT_LIMITS, isNewCustomAgentId } from '#/contracts/providers/custom-agents';
import { CUSTOM_AGENT_ID_LIMIT, suggestedCustomAgentId } from './custom-agent-draft';

/** The id that an agent of the registry gets on the server, where none of the taken ones may be replaced. */
export function suggestedAgentId(
  { id: registryId }: Pick<RegistryEntry, 'id'>,
  taken: ReadonlySet<string>,
): string {
  const base = baseId(registryId);
  for (let count = 1; count <= CUSTOM_AGENT_LIMITS.agents + 1; count++) {
    const suffix = count === 1 ? '' : `-${count}`;
    const id = base.slice(0, CUSTOM_AGENT_ID_LIMIT - suffix.length) + suffix;
    if (!taken.has(id)) return id;
  }
  return base;
}

function baseId(registryId: string): string {
  if (isNewCustomAgentId(registryId)) return registryId;
  const id = ownId(registryId);
  // The registry's ids may hold what those of agents can't, such as a dot.
  return isNewCustomAgentId(id) ? id : ownId(suggestedCustomAgentId(registryId));
}

const ownId = (registryId: string): string =>
  `registry-${registryId}`.slice(0, CUSTOM_AGENT_ID_LIMIT);

export type RegistryEntryState = 'installing' | 'notAvailable' | 'install' | 'installed' | 'update';

export function registryEntryState(
  { distributions, installedVersion, version }: RegistryEntry,
  isInstalling: boolean,
): RegistryEntryState {
  if (isInstalling) return 'installing';
  if (distributions.length === 0) return 'notAvailable';
  if (installedVersion === null) return 'install';
  return installedVersion === version ? 'installed' : 'update';
}

export const isUnderWay = (
  operations: readonly RegistryOperation[],
  registryId: string | null,
): boolean =>
  operations.some(
    (operation) => operation.registryId === registryId && operation.state === 'installing',
  );

/** An install that was asked for here. */
export type AskedInstall = {
  registryId: string;
  /** When the server has answered; null until then. */
  answeredAt: number | null;
};

/** What the server installs now. Of several installs, it is the one that is followed already; else the first. */
export function installNow(
  { operations, readAt }: { operations: readonly RegistryOperation[]; readAt: number },
  asked: AskedInstall | null,
  followed: string | null,
): string | null {
  // What was read before its answer may not know of it yet, or still tell how an earlier one ended.
  if (asked && (asked.answeredAt === null || readAt <= asked.answeredAt)) return asked.registryId;
  if (isUnderWay(operations, followed)) return followed;
  return operations.find(({ state }) => state === 'installing')?.registryId ?? null;
}
