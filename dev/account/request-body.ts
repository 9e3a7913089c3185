/*
 * Reads JSON bodies for the routes and answers what is missing or malformed with a 400 that names
 * it. A route calls readRecord first and then picks single fields from the record with textIn or
 * valueIn.
 */
import type { Context } from 'hono';
import { type DynamicRecord, isDynamicRecord } from '#/contracts/values/value-guards';
import { Refusal } from './refusal';

const invalidRequest = (what: string) =>
  new Refusal(400, 'invalid_request', `The request needs ${what}.`);

export async function readRecord(context: Context): Promise<DynamicRecord> {
  // A body that can't be parsed becomes null and meets the same check as any other value.
  const body: unknown = await context.req.json().catch(() => null);
  if (!isDynamicRecord(body)) throw invalidRequest('a JSON object');
  return body;
}

export function textIn(body: DynamicRecord, key: string): string {
  const value = body[key];
  // Empty text counts as missing.
  if (typeof value !== 'string' || value === '') throw invalidRequest(`the text "${key}"`);
  return value;
}

export function valueIn<Value>(
  body: DynamicRecord,
  key: string,
  isValue: (value: unknown) => value is Value,
): Value {
  const value = body[key];
  if (!isValue(value)) throw invalidRequest(`a valid "${key}"`);
  return value;
}
