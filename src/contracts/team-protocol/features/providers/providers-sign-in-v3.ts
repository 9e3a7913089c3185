/*
 * Gives code sign-in its v3 paths, among them one to submit, and builds the codecs from this table
 * and the providers that a request may name.
 */
import { oneOf } from '../route-codecs';
import { codeSignInCodecs } from './provider-codecs';

export const PROVIDERS_SIGN_IN_V3_CAPABILITY = 'providers-sign-in-v3';

export const PROVIDERS_SIGN_IN_V3_ROUTES = {
  codeLoginStart: '/v1/admin/providers/v3/code-login/start',
  codeLoginSubmit: '/v1/admin/providers/v3/code-login/submit',
  codeLoginCancel: '/v1/admin/providers/v3/code-login/cancel',
} as const;

export const PROVIDERS_SIGN_IN_V3_PROVIDERS = ['codex', 'claude', 'grok'] as const;

export const PROVIDERS_SIGN_IN_V3_CODECS = codeSignInCodecs(
  PROVIDERS_SIGN_IN_V3_ROUTES,
  oneOf(...PROVIDERS_SIGN_IN_V3_PROVIDERS),
);
