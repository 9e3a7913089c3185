import { listOf } from '../../values/record-guard';
import {
  integerInRange,
  isBoundedString,
  isDynamicRecord,
  isString,
} from '../../values/value-guards';

/** Both ends belong to the range. */
export type TeamProtocolRange = { minimum: number; maximum: number };

/** What a host says of itself before anything else is asked of it. */
export type TeamProtocolSupportV1 = {
  appVersion: string;
  protocol: TeamProtocolRange;
  capabilities: string[];
};

const CAPABILITY = /^[a-z][a-z0-9]*(?:-[a-z0-9]+)*$/;

export function isProtocolVersion(value: unknown): value is number {
  return integerInRange(value, 1, 65535);
}

/** Lower-case words joined by single hyphens, such as "browser-control". */
export function isCapability(value: unknown): value is string {
  return isString(value) && value.length <= 64 && CAPABILITY.test(value);
}

const isCapabilities = listOf(isCapability, 64);

function isProtocolRange(value: unknown): value is TeamProtocolRange {
  return (
    isDynamicRecord(value) &&
    isProtocolVersion(value.minimum) &&
    isProtocolVersion(value.maximum) &&
    value.minimum <= value.maximum
  );
}

export function isTeamProtocolSupportV1(value: unknown): value is TeamProtocolSupportV1 {
  return (
    isDynamicRecord(value) &&
    isBoundedString(value.appVersion, 64) &&
    isProtocolRange(value.protocol) &&
    isCapabilities(value.capabilities)
  );
}

/** A clean copy in which each capability stands once. */
export function decodeTeamProtocolSupportV1(value: unknown): TeamProtocolSupportV1 {
  if (!isTeamProtocolSupportV1(value)) {
    throw new Error('Invalid Team API compatibility response.');
  }
  const { minimum, maximum } = value.protocol;
  return {
    appVersion: value.appVersion,
    protocol: { minimum, maximum },
    capabilities: [...new Set(value.capabilities)],
  };
}

/** Null when the two ranges share no version. */
export function highestCommonTeamProtocol(
  one: TeamProtocolRange,
  other: TeamProtocolRange,
): number | null {
  const highest = Math.min(one.maximum, other.maximum);
  return Math.max(one.minimum, other.minimum) <= highest ? highest : null;
}

/** Which side is too old for the other; null when they share a version. */
export function teamProtocolUpdateDirection(
  client: TeamProtocolRange,
  host: TeamProtocolRange,
): 'client_update_required' | 'host_update_required' | null {
  if (highestCommonTeamProtocol(client, host) !== null) return null;
  return client.maximum < host.minimum ? 'client_update_required' : 'host_update_required';
}
