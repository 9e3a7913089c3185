import { guardedDecoder, guardedListDecoder } from '../values/decoder-helpers';
import { listOf, nullableOf, recordGuard } from '../values/record-guard';
import { isBoolean, isString } from '../values/value-guards';
import { type AgentProviderRef, isAgentProvider, isAgentProviderRef } from './agent-providers';

export const CUSTOM_PROVIDER_LIMITS = {
  baseUrl: 2048,
  /** Also the longest value of a header. */
  apiKey: 8192,
  models: 256,
  headers: 32,
} as const;

export const CUSTOM_PROVIDER_ID_PATTERN = /^[a-z0-9][a-z0-9_-]{0,127}$/;

/** A field name as HTTP allows it. */
const HEADER_NAME = /^[!#$%&'*+.^_`|~0-9A-Za-z-]{1,128}$/;

export type CustomProviderModel = { id: string; name: string };

/** A model server that an administrator added to a host. */
export type CustomProviderSummary = {
  id: string;
  name: string;
  baseUrl: string;
  /** The key itself never comes back. */
  hasApiKey: boolean;
  /** The provider whose runtime serves it. */
  harness?: AgentProviderRef | null;
  models: CustomProviderModel[];
};

export type CustomProviderInput = {
  id: string;
  name: string;
  baseUrl: string;
  apiKey: string | null;
  models: CustomProviderModel[];
  headers: { name: string; value: string }[];
};

/** The host's whole list after a change. */
export type CustomProviderResult = { providers: CustomProviderSummary[] };

/** True for an id of the right form that no built-in provider has. */
export function isNewCustomProviderId(id: unknown): id is string {
  return isString(id) && CUSTOM_PROVIDER_ID_PATTERN.test(id) && !isAgentProvider(id);
}

export function isCustomProviderHeaderName(name: string): boolean {
  return HEADER_NAME.test(name);
}

/** The id by which agents know a model of a custom provider. */
export function composedCustomModelId(providerId: string, modelId: string): string {
  return `${providerId}/${modelId}`;
}

export const isCustomProviderSummary = recordGuard<CustomProviderSummary>(
  {
    id: isString,
    name: isString,
    baseUrl: isString,
    hasApiKey: isBoolean,
    models: listOf(recordGuard<CustomProviderModel>({ id: isString, name: isString })),
  },
  { harness: nullableOf(isAgentProviderRef) },
);

export const isCustomProviderResult = recordGuard<CustomProviderResult>({
  providers: listOf(isCustomProviderSummary),
});

export const decodeCustomProviderSummaries = guardedListDecoder(
  isCustomProviderSummary,
  'custom providers',
);

export const decodeCustomProviderResult = guardedDecoder(
  isCustomProviderResult,
  'custom provider result',
);
