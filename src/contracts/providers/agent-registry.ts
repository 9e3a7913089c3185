import { guardedDecoder, guardedListDecoder } from '../values/decoder-helpers';
import { nullableOf, recordGuard } from '../values/record-guard';
import { isDynamicRecord, isString } from '../values/value-guards';

/** An agent that a host can install from the registry of command-line agents. */
export type RegistryEntry = {
  id: string;
  name: string;
  description: string;
  /** The latest version. */
  version: string;
  /** Null when the agent is not installed. */
  installedVersion: string | null;
  /** Empty when there is nothing for this host to install. */
  distributions: unknown[];
  /** The custom agent that an install made or will use. */
  customAgentId?: string | null;
};

/** An install that runs ("installing"), failed ("failed") or is over (any other state). */
export type RegistryOperation = { registryId: string; state: string; message?: string | null };

const isRegistryEntry = recordGuard<RegistryEntry>(
  {
    id: isString,
    name: isString,
    description: isString,
    version: isString,
    installedVersion: nullableOf(isString),
    distributions: Array.isArray,
  },
  { customAgentId: nullableOf(isString) },
);

const isRegistryOperation = recordGuard<RegistryOperation>(
  { registryId: isString, state: isString },
  { message: nullableOf(isString) },
);

export const decodeRegistryEntries = guardedListDecoder(isRegistryEntry, 'agent registry');

export const decodeRegistryOperations = guardedListDecoder(
  isRegistryOperation,
  'agent registry status',
);

/** Only says that the host took the request: the registry's status tells how the install goes on. */
export const decodeRegistryInstallResult = guardedDecoder(
  isDynamicRecord,
  'agent registry install result',
);
