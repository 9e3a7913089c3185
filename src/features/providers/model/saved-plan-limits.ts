import { isAccountUsage } from '#/contracts/agents/agent-status';
import { decodeHostProviderAccounts } from '#/contracts/providers/provider-sign-in';
import { parseJson } from '#/contracts/values/parse-json';
import { isDynamicRecord } from '#/contracts/values/value-guards';
import type { PlanLimits } from '#/features/workspace/model/plan-limits';
import { fileAddress } from '#/platform/file-addresses';
import { files } from '#/platform/files';
import { deleteQuietly } from '#/shared/lib/delete-quietly';

// The last reading of each server's plan limits, for when it is away. In a browser, nothing of it is there
// before `files.ready`.

type Reading = [key: string, limits: PlanLimits];

const address = () => fileAddress(files.cache, 'plan-limits-v1.json');

/** Null until the file was read, which happens once. */
let readings: Map<string, PlanLimits> | null = null;

const keyOf = (sessionKey: string, serverId: string) => JSON.stringify([sessionKey, serverId]);

export const savedPlanLimits = (sessionKey: string, serverId: string): PlanLimits | undefined =>
  loadReadings().get(keyOf(sessionKey, serverId));

export function savePlanLimits(sessionKey: string, serverId: string, limits: PlanLimits): void {
  const table = loadReadings();
  const key = keyOf(sessionKey, serverId);
  const saved = withoutPersonalData(limits);
  if (JSON.stringify(table.get(key)) === JSON.stringify(saved)) return;
  table.set(key, saved);
  try {
    files.createFolder(files.cache);
    files.writeText(address(), JSON.stringify([...table]));
  } catch {
    // It is there for the rest of this run, and read anew in the next one.
  }
}

/** They tell what an account has used: they go with it. */
export function deletePlanLimits(): void {
  readings = null;
  deleteQuietly(address());
}

function loadReadings(): Map<string, PlanLimits> {
  readings ??= new Map(readFile());
  return readings;
}

function readFile(): Reading[] {
  try {
    return files.exists(address()) ? decodeReadings(parseJson(files.readText(address()))) : [];
  } catch {
    // The servers tell it all again.
    return [];
  }
}

const decodeReadings = (saved: unknown): Reading[] =>
  Array.isArray(saved) ? saved.map(decodeReading).filter((reading) => reading !== null) : [];

function decodeReading(entry: unknown): Reading | null {
  if (!Array.isArray(entry)) return null;
  const [key, limits] = entry as unknown[];
  if (typeof key !== 'string' || !isDynamicRecord(limits) || !isAccountUsage(limits.usage)) {
    return null;
  }
  const { usage, accounts } = limits;
  if (accounts === null) return [key, { usage, accounts }];
  try {
    const { providers } = decodeHostProviderAccounts({ providers: accounts, agents: [] });
    return [key, { usage, accounts: providers }];
  } catch {
    return null;
  }
}

/** What a server says of an account may name its owner too. */
const withoutPersonalData = ({ usage, accounts }: PlanLimits): PlanLimits => ({
  usage,
  accounts:
    accounts?.map(({ provider, accounts: list }) => ({
      provider,
      accounts: list.map((account) => ({ ...account, email: null, message: null })),
    })) ?? null,
});
