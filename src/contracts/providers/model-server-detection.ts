import { INPUT_LIMITS } from '../values/input-limits';
import { listOf, nonEmptyTextUpTo, recordGuard, textUpTo } from '../values/record-guard';
import { isBoolean } from '../values/value-guards';
import { parseHttpAddress } from '../values/web-address';
import { CUSTOM_PROVIDER_LIMITS, isNewCustomProviderId } from './custom-providers';

export const PROVIDER_DETECTION_LIMITS = {
  entries: 16,
  entryLength: 2048,
  hidden: 64,
  models: 256,
} as const;

/** Where the well-known model servers listen on the host's own computer. */
export const DEFAULT_MODEL_SERVERS = {
  ollama: { name: 'Ollama', baseUrl: 'http://127.0.0.1:11434/v1' },
  lmstudio: { name: 'LM Studio', baseUrl: 'http://127.0.0.1:1234/v1' },
} as const;

export type ProviderDetectionSettings = {
  enabled: boolean;
  /** Further server addresses to try. */
  addresses: string[];
  folders: string[];
  /** Findings that the user does not want to see. */
  hiddenIds: string[];
};

export const DEFAULT_PROVIDER_DETECTION_SETTINGS: ProviderDetectionSettings = {
  enabled: true,
  addresses: [],
  folders: [],
  hiddenIds: [],
};

export type DetectedModel = { id: string };

/** A model server that a host found; it can become a custom provider under the same id. */
export type DetectedModelServer = {
  id: string;
  name: string;
  baseUrl: string;
  models: DetectedModel[];
};

export type DiscoverModelsResult = { models: DetectedModel[] };

const LOOPBACK_HOSTS = ['localhost', '127.0.0.1', '[::1]'];
const FOLDER = /^(?:\/|~\/|~$|[A-Za-z]:[\\/])/;

const isDetectionEntry = textUpTo(PROVIDER_DETECTION_LIMITS.entryLength);
const isDetectionEntries = listOf(isDetectionEntry, PROVIDER_DETECTION_LIMITS.entries);

const isDetectedModels = listOf(
  recordGuard<DetectedModel>({ id: nonEmptyTextUpTo(INPUT_LIMITS.identifier) }),
  PROVIDER_DETECTION_LIMITS.models,
);

const isModelServer = recordGuard<DetectedModelServer>({
  id: isNewCustomProviderId,
  name: textUpTo(INPUT_LIMITS.agentName),
  baseUrl: textUpTo(CUSTOM_PROVIDER_LIMITS.baseUrl),
  models: isDetectedModels,
});

/** A finding never carries secrets. */
export function isDetectedModelServer(value: unknown): value is DetectedModelServer {
  return isModelServer(value) && !('apiKey' in value) && !('headers' in value);
}

export const isDiscoverModelsResult = recordGuard<DiscoverModelsResult>({
  models: isDetectedModels,
});

/** Counts and lengths only: the form of an entry is checked where the user adds it. */
export const isProviderDetectionSettings = recordGuard<ProviderDetectionSettings>({
  enabled: isBoolean,
  addresses: isDetectionEntries,
  folders: isDetectionEntries,
  hiddenIds: listOf(isDetectionEntry, PROVIDER_DETECTION_LIMITS.hidden),
});

/** Whether a host may look in it: an absolute path, or one in its user's home folder. */
export function isDetectionFolder(path: string): boolean {
  return !path.includes('\0') && FOLDER.test(path);
}

function withoutTrailingSlashes(path: string): string {
  let end = path.length;
  while (path[end - 1] === '/') end--;
  return path.slice(0, end);
}

/** Equal for two addresses of one server; null when the text is no http address. */
export function customProviderEndpointKey(address: string): string | null {
  const url = parseHttpAddress(address.trim());
  if (url === null) return null;
  const host = LOOPBACK_HOSTS.includes(url.hostname) ? '127.0.0.1' : url.hostname;
  const port = url.port === '' ? '' : `:${url.port}`;
  return `${url.protocol}//${host}${port}${withoutTrailingSlashes(url.pathname)}`;
}

export function detectedModelServerKey(address: string): string {
  return `models:${customProviderEndpointKey(address) ?? address}`;
}

/** A stored API key is only ever sent to the origin for which it was saved. */
export function sameCustomProviderOrigin(one: string, other: string): boolean {
  const origin = parseHttpAddress(one.trim())?.origin;
  return origin !== undefined && origin === parseHttpAddress(other.trim())?.origin;
}
