/*
 * Turns what a host sends about its downloadable runtimes into a snapshot that has an entry for
 * each known id. Two tables say which ids exist and which of them a host may leave out; the id
 * types and the decoding loop both follow from these tables. The row form is first turned into
 * objects keyed by id and then takes the same path as the object form, so both obey the same
 * rules.
 */
import { copyDecoder } from '../values/decoder-helpers';
import { anyOf, nullableOf, recordGuard } from '../values/record-guard';
import { type DynamicRecord, isDynamicRecord, isNumber, isString } from '../values/value-guards';

export const PROVIDER_RUNTIME_PHASES = [
  'not-downloaded',
  'downloading',
  'finishing',
  'ready',
  'download-error',
] as const;

/** How far a host is with one runtime that it downloads. */
export type ProviderRuntimeStatus = {
  phase: (typeof PROVIDER_RUNTIME_PHASES)[number];
  /** In percent. */
  progress: number | null;
  message: string | null;
  version: string | null;
  /** A newer version that the host can download. */
  availableVersion: string | null;
};

// Hosts that are older than a runtime leave it out.
const PROVIDERS = {
  pi: 'optional',
  muse: 'optional',
  codex: 'required',
  claude: 'required',
  grok: 'required',
  opencode: 'required',
  antigravity: 'optional',
  cursor: 'optional',
  cline: 'optional',
} as const;
const TOOL_RUNTIMES = { bun: 'required', uv: 'optional' } as const;

/**
 * Derived from the table, so a new row there also widens the snapshot type and is decoded without
 * further changes. It should be "optional" if hosts that do not send it must still be accepted.
 */
export type ProviderRuntimeId = keyof typeof PROVIDERS;
export type ToolRuntimeId = keyof typeof TOOL_RUNTIMES;

export type ProviderRuntimeSnapshot = {
  revision: number;
  providers: Record<ProviderRuntimeId, ProviderRuntimeStatus>;
  toolRuntimes: Record<ToolRuntimeId, ProviderRuntimeStatus>;
};

const INVALID_SNAPSHOT = 'Invalid provider runtimes.';

/**
 * The form on the wire: availableVersion may be missing here, while a decoded status has it as a
 * string or null.
 */
type SentRuntimeStatus = Omit<ProviderRuntimeStatus, 'availableVersion'> & {
  availableVersion?: string | null;
};

/**
 * Copies only the listed fields, so the id that a row carries does not end up in the status.
 */
const copySentStatus = copyDecoder(
  recordGuard<SentRuntimeStatus>(
    {
      phase: anyOf(PROVIDER_RUNTIME_PHASES),
      progress: nullableOf(isNumber),
      message: nullableOf(isString),
      version: nullableOf(isString),
    },
    { availableVersion: nullableOf(isString) },
  ),
  'Invalid provider runtime.',
);

export function decodeProviderRuntimeStatus(value: unknown): ProviderRuntimeStatus {
  // The default must come before the spread, so that a version that was sent replaces the null.
  return { availableVersion: null, ...copySentStatus(value) };
}

/**
 * Builds a new object on each call, so absent runtimes never share one status.
 */
function notDownloaded(): ProviderRuntimeStatus {
  return {
    phase: 'not-downloaded',
    progress: null,
    message: null,
    version: null,
    availableVersion: null,
  };
}

function decodeRuntimes<Id extends string>(
  runtimes: DynamicRecord,
  presence: Record<Id, 'required' | 'optional'>,
): Record<Id, ProviderRuntimeStatus> {
  const decoded = {} as Record<Id, ProviderRuntimeStatus>;
  // Walks the known ids, not the sent ones: unknown runtimes are ignored, and the result has no
  // gaps, which makes the cast above hold.
  for (const id of Object.keys(presence) as Id[]) {
    // Only undefined counts as left out. A null, or a missing required runtime, goes on to the
    // status decoder, which throws.
    const isLeftOut = runtimes[id] === undefined && presence[id] === 'optional';
    decoded[id] = isLeftOut ? notDownloaded() : decodeProviderRuntimeStatus(runtimes[id]);
  }
  return decoded;
}

export function decodeProviderRuntimeSnapshot(value: unknown): ProviderRuntimeSnapshot {
  if (
    !isDynamicRecord(value) ||
    !isNumber(value.revision) ||
    !isDynamicRecord(value.providers) ||
    !isDynamicRecord(value.toolRuntimes)
  ) {
    throw new Error(INVALID_SNAPSHOT);
  }
  return {
    revision: value.revision,
    providers: decodeRuntimes(value.providers, PROVIDERS),
    toolRuntimes: decodeRuntimes(value.toolRuntimes, TOOL_RUNTIMES),
  };
}

function rowsById(rows: readonly unknown[]): DynamicRecord {
  const byId = new Map<string, unknown>();
  for (const row of rows) {
    // A repeated id is an error; without this check the later row would silently replace the
    // earlier one.
    if (!isDynamicRecord(row) || !isString(row.id) || byId.has(row.id)) {
      throw new Error(INVALID_SNAPSHOT);
    }
    byId.set(row.id, row);
  }
  return Object.fromEntries(byId);
}

/** The same snapshot with its runtimes in lists, each row named by its `id`. */
export function decodeProviderRuntimeSnapshotV8(value: unknown): ProviderRuntimeSnapshot {
  if (
    !isDynamicRecord(value) ||
    !Array.isArray(value.providers) ||
    !Array.isArray(value.toolRuntimes)
  ) {
    throw new Error(INVALID_SNAPSHOT);
  }
  // The revision goes on unchecked, because the object decoder tests it.
  return decodeProviderRuntimeSnapshot({
    revision: value.revision,
    providers: rowsById(value.providers),
    toolRuntimes: rowsById(value.toolRuntimes),
  });
}
