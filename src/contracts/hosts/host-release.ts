import { copyDecoder } from '../values/decoder-helpers';
import { anyOf, nullableOf, recordGuard } from '../values/record-guard';
import { isString } from '../values/value-guards';

/** How a host gets its new versions. */
export const HOST_RELEASE_METHODS = [
  'self-update',
  'host-manager',
  'hosted',
  'system',
  'container',
  'manual',
  'unavailable',
] as const;
export type HostReleaseMethod = (typeof HOST_RELEASE_METHODS)[number];

export type HostReleaseStatus = {
  /** "checking", "available", "up-to-date", "error" or "unavailable"; anything else is idle. */
  phase: string;
  method: HostReleaseMethod;
  latestVersion: string | null;
};

export const decodeHostReleaseStatus = copyDecoder(
  recordGuard<HostReleaseStatus>({
    phase: isString,
    method: anyOf(HOST_RELEASE_METHODS),
    latestVersion: nullableOf(isString),
  }),
  'Invalid host release status.',
);
