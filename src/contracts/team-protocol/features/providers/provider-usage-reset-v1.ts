/*
 * Declares one admin route that takes a provider and answers with its usage resets. Only
 * `accounts` is read from the answer, so its other members do not reach the caller.
 */
import { decodeProviderUsageResets } from '../../../providers/provider-sign-in';
import { decodeRecord } from '../../../values/decoder-helpers';
import { adminRoute, fields, type RouteCodecs } from '../route-codecs';
import { agentProvider } from './provider-accounts-v1';

export const PROVIDER_USAGE_RESET_CAPABILITY = 'provider-usage-reset-v1';

export const PROVIDER_USAGE_RESET_ROUTES = { list: '/v1/admin/provider-usage-resets' } as const;

export const PROVIDER_USAGE_RESET_CODECS: RouteCodecs = new Map([
  [
    PROVIDER_USAGE_RESET_ROUTES.list,
    adminRoute(fields({ provider: agentProvider }), (value) => ({
      accounts: decodeProviderUsageResets(decodeRecord(value, 'provider usage resets').accounts),
    })),
  ],
]);
