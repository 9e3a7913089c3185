/*
 * Describes how the default provider and model of a host are read and changed. One decoder serves
 * the answers of both routes and the update request, so what is sent and what comes back have the
 * same shape.
 */
import { isAgentModel } from '../../../providers/agent-models';
import { type AgentProviderRef, isAgentProviderRef } from '../../../providers/agent-providers';
import { decodeRecord } from '../../../values/decoder-helpers';
import { nullableOf } from '../../../values/record-guard';
import { adminRoute, empty, type RouteCodecs } from '../route-codecs';

export const PROVIDER_DEFAULT_CAPABILITY = 'provider-default-v1';

export const PROVIDER_DEFAULT_ROUTES = {
  settings: '/v1/admin/providers/default',
  update: '/v1/admin/providers/default/update',
} as const;

/** What new agents of a host run on; null where the host decides. */
export type HostProviderDefault = { provider: AgentProviderRef | null; model: string | null };

const isProvider = nullableOf(isAgentProviderRef);
const isModel = nullableOf(isAgentModel);

/**
 * Checks the two members apart from each other, so a null provider with a valid model passes.
 * Throws on the first invalid one and returns only these two, dropping any other member.
 */
export function decodeHostProviderDefault(value: unknown): HostProviderDefault {
  const { provider, model } = decodeRecord(value, 'default provider');
  if (!isProvider(provider)) throw new Error('Invalid default provider.');
  if (!isModel(model)) throw new Error('Invalid default model.');
  return { provider, model };
}

/**
 * An update carries provider and model together, not just the one that changed, and is answered
 * with the default in the same form.
 */
export const PROVIDER_DEFAULT_CODECS: RouteCodecs = new Map([
  [PROVIDER_DEFAULT_ROUTES.settings, adminRoute(empty, decodeHostProviderDefault)],
  [
    PROVIDER_DEFAULT_ROUTES.update,
    adminRoute(decodeHostProviderDefault, decodeHostProviderDefault),
  ],
]);
