/*
 * Pairs one admin route with a codec that takes an agent identifier and expects an empty answer.
 */
import { adminRoute, empty, fields, identifier, type RouteCodecs } from '../route-codecs';

export const CONTEXT_RESET_CAPABILITY = 'context-reset-v1';

export const CONTEXT_RESET_ROUTES = { clear: '/v1/context-reset/clear' } as const;

export const CONTEXT_RESET_CODECS: RouteCodecs = new Map([
  [CONTEXT_RESET_ROUTES.clear, adminRoute(fields({ agentId: identifier }), empty)],
]);
