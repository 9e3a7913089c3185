import { parseWebAddress } from './web-address';

/** A JSON object whose members are not checked yet. */
export type DynamicRecord = Record<string, unknown>;

export function isDynamicRecord(value: unknown): value is DynamicRecord {
  return typeof value === 'object' && value !== null && !Array.isArray(value);
}

export function isString(value: unknown): value is string {
  return typeof value === 'string';
}

/** NaN and the infinities pass; `isFiniteNumber` refuses them. */
export function isNumber(value: unknown): value is number {
  return typeof value === 'number';
}

export function isBoolean(value: unknown): value is boolean {
  return typeof value === 'boolean';
}

export function isOneOf<Member extends string | number>(
  list: readonly Member[],
  value: unknown,
): value is Member {
  return (list as readonly unknown[]).includes(value);
}

export function isHttpsUrl(value: unknown): value is string {
  return isString(value) && parseWebAddress(value)?.protocol === 'https:';
}

/** A repository's full name, such as "octo-org/hello.world". */
export const GITHUB_REPOSITORY_NAME_PATTERN =
  /^[A-Za-z0-9_-]{1,100}\/(?!\.{1,2}$)[A-Za-z0-9._-]{1,100}$/;
