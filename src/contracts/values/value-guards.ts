import { INPUT_LIMITS } from './input-limits';

// Most records need guards of both files: they import them all from here.
export {
  type DynamicRecord,
  GITHUB_REPOSITORY_NAME_PATTERN,
  isBoolean,
  isDynamicRecord,
  isHttpsUrl,
  isNumber,
  isOneOf,
  isString,
} from './runtime-values';

const REQUEST_ID_LENGTH = 160;

/** Ids become segments of request paths, where "." and ".." would lead to another route. */
export function isIdentifier(value: unknown): value is string {
  return (
    typeof value === 'string' &&
    value.length > 0 &&
    value.length <= INPUT_LIMITS.identifier &&
    value !== '.' &&
    value !== '..'
  );
}

/** The empty text passes. */
export function isBoundedString(value: unknown, max: number): value is string {
  return typeof value === 'string' && value.length <= max;
}

export function isNullableBoundedString(value: unknown, max: number): value is string | null {
  return value === null || isBoundedString(value, max);
}

export function isFiniteNumber(value: unknown): value is number {
  return Number.isFinite(value);
}

/** Both bounds are inclusive. */
export function integerInRange(value: unknown, min: number, max: number): value is number {
  return typeof value === 'number' && Number.isInteger(value) && value >= min && value <= max;
}

/** Names a question, an approval or a browser request that an agent waits on. */
export type RequestId = string | number;

export function isRequestId(value: unknown): value is RequestId {
  return typeof value === 'string'
    ? value.length > 0 && value.length <= REQUEST_ID_LENGTH
    : Number.isSafeInteger(value);
}

export const isBlank = (text: string): boolean => !/\S/.test(text);

export type Guard<Value> = (value: unknown) => value is Value;
