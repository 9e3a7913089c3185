import { parseDateTime } from '../../values/date-time-text';
import { anyOf } from '../../values/record-guard';
import { type DynamicRecord, isDynamicRecord, isNumber } from '../../values/runtime-values';
import { isBoundedString } from '../../values/value-guards';
import { parseHttpAddress } from '../../values/web-address';

// Version 1 is frozen: its limits and word lists stay as they are here while the app's own records grow.

export function isV1BoundedString(value: unknown, max: number): value is string {
  return isBoundedString(value, max);
}

export function isV1LimitedString(value: unknown, max: number): value is string {
  return isBoundedString(value, max) && value.length > 0;
}

export function isV1Identifier(value: unknown): value is string {
  return isV1LimitedString(value, 128);
}

export function isV1HttpUrl(value: unknown, max: number): value is string {
  return isV1LimitedString(value, max) && parseHttpAddress(value) !== null;
}

/** An ISO 8601 date or date-time. */
export function isV1Timestamp(value: unknown): value is string {
  return isV1LimitedString(value, 64) && parseDateTime(value) !== null;
}

/** Names a question, an approval or a takeover that an agent waits on. */
export function isV1RequestId(value: unknown): value is string | number {
  return isNumber(value) || isV1Identifier(value);
}

export const isV1Provider = anyOf(['codex', 'claude', 'grok']);
export const isV1ReasoningEffort = anyOf(['low', 'medium', 'high', 'xhigh', 'max']);
export const isV1AvatarHue = anyOf([0, 30, 55, 100, 150, 185, 215, 245, 280, 320]);
export const isV1TeamRole = anyOf(['owner', 'admin', 'member']);
export const isV1DeliveryStatus = anyOf([
  'queued',
  'starting',
  'running',
  'completed',
  'failed',
  'interrupted',
  'cancelled',
]);

export function isTeamProtocolV1JsonValue(value: unknown): boolean {
  try {
    return holdsOnlyJson(value);
  } catch {
    // Nested deeper than the engine's stack: no host sends such a value.
    return false;
  }
}

function holdsOnlyJson(value: unknown): boolean {
  if (typeof value !== 'object') {
    return typeof value === 'string' || typeof value === 'boolean' || Number.isFinite(value);
  }
  if (value === null) return true;
  const entries: unknown[] = Array.isArray(value) ? value : Object.values(value);
  for (let index = 0; index < entries.length; index++) {
    if (!holdsOnlyJson(entries[index])) return false;
  }
  return true;
}

/** A new record of those of the keys that the value has; members that are no JSON are left out. */
export function projectV1Object(value: unknown, keys: readonly string[]): DynamicRecord {
  const projected: DynamicRecord = {};
  if (!isDynamicRecord(value)) return projected;
  for (const key of keys) {
    const member = value[key];
    if (isTeamProtocolV1JsonValue(member)) projected[key] = member;
  }
  return projected;
}
