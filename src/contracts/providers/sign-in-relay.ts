import { copyDecoder, guardedDecoder, nullable } from '../values/decoder-helpers';
import { INPUT_LIMITS } from '../values/input-limits';
import {
  integerFrom,
  listOf,
  nonEmptyTextUpTo,
  nullableOf,
  recordGuard,
  textUpTo,
} from '../values/record-guard';
import { isBoolean } from '../values/value-guards';
import { parseWebAddress } from '../values/web-address';
import {
  isMcpKeyValue,
  isMcpTestResult,
  type McpKeyValue,
  type McpTestResult,
} from './mcp-servers';

export const MCP_SIGN_IN_TIMEOUT_MS = 5 * 60 * 1000;

const MAX_GOOGLE_SERVICES = 32;
const GOOGLE_SERVICE_LENGTH = 32;

const isNullableId = nullableOf(textUpTo(INPUT_LIMITS.identifier));
const isNullableTestResult = nullableOf(isMcpTestResult);
const isAddressPart = textUpTo(INPUT_LIMITS.mcpUrl);

export type McpSignInState = { mcpServerId: string; signedIn: boolean; needsSignIn?: boolean };

/** A sign-in that runs in a browser tab of the host; the result is null until it ends. */
export type McpSignInStatus = { tabId: string | null; result: McpTestResult | null };

export type SignInRelayFlow = { flowId: string };

/** The loopback address of the host to which the browser returns, and the state it must bring. */
export type SignInRelayCallback = { port: number; path: string; state: string | null };

/** A sign-in that the host runs and the user finishes in a browser of the phone. */
export type SignInRelayStatus = {
  /** The page to open; null until the host has it. */
  authorizeUrl: string | null;
  callback: SignInRelayCallback | null;
  /** Null until the sign-in ends; then its error is null on success. */
  result: McpTestResult | null;
};

export type McpSignInRelayPage = {
  authorizeHost: string;
  /** Whether the host waits for the browser's return itself. */
  listening: boolean;
  /** Whether the user may paste the address on which the browser ended. */
  pasteable: boolean;
};

/** The OAuth app that a server's sign-in uses. */
export type McpSignInAppState = {
  redirectUrl: string | null;
  app: { clientId: string; secretSaved: boolean; scope: string } | null;
};

export type GoogleSignInResult = {
  email: string;
  /** Variables for the server's configuration. */
  environment: McpKeyValue[];
  services: string[];
  missingServices: string[];
};

export type GoogleSignInStatus = { email: string | null; services: string[] };

const MCP_RESPONSE = 'MCP server response';
const INVALID_MCP_RESPONSE = `Invalid ${MCP_RESPONSE}.`;
const INVALID_RELAY_RESPONSE = 'Invalid sign-in relay response.';
const INVALID_GOOGLE_RESPONSE = 'Invalid Google sign-in response.';

export const isMcpSignInState = recordGuard<McpSignInState>(
  { mcpServerId: textUpTo(INPUT_LIMITS.identifier), signedIn: isBoolean },
  { needsSignIn: isBoolean },
);

export const decodeMcpSignInStates = guardedDecoder(
  listOf(isMcpSignInState, INPUT_LIMITS.mcpServers),
  MCP_RESPONSE,
);

export const decodeMcpSignInStatus = copyDecoder(
  recordGuard<McpSignInStatus>({ tabId: isNullableId, result: isNullableTestResult }),
  INVALID_MCP_RESPONSE,
);

/** The reference of the page on which a server's sign-in runs. */
export const decodeMcpSignInPage = guardedDecoder(isNullableId, MCP_RESPONSE);

const decodeRelayPage = copyDecoder(
  recordGuard<McpSignInRelayPage>({
    authorizeHost: isAddressPart,
    listening: isBoolean,
    pasteable: isBoolean,
  }),
  INVALID_MCP_RESPONSE,
);

export const decodeMcpSignInRelayPage = nullable(decodeRelayPage);

export const decodeMcpSignInAppState = copyDecoder(
  recordGuard<McpSignInAppState>({
    redirectUrl: nullableOf(isAddressPart),
    app: nullableOf(
      recordGuard<NonNullable<McpSignInAppState['app']>>({
        clientId: nonEmptyTextUpTo(INPUT_LIMITS.mcpClientId),
        secretSaved: isBoolean,
        scope: textUpTo(INPUT_LIMITS.mcpScope),
      }),
    ),
  }),
  INVALID_MCP_RESPONSE,
);

export const decodeSignInRelayFlow = copyDecoder(
  recordGuard<SignInRelayFlow>({ flowId: nonEmptyTextUpTo(INPUT_LIMITS.identifier) }),
  INVALID_RELAY_RESPONSE,
);

export const decodeSignInRelayStatus = copyDecoder(
  recordGuard<SignInRelayStatus>({
    authorizeUrl: nullableOf(textUpTo(INPUT_LIMITS.signInRelayAddress)),
    callback: nullableOf(
      recordGuard<SignInRelayCallback>({
        port: integerFrom(1, 65535),
        path: isAddressPart,
        state: nullableOf(textUpTo(INPUT_LIMITS.mcpClientId)),
      }),
    ),
    result: isNullableTestResult,
  }),
  INVALID_RELAY_RESPONSE,
);

const isGoogleServices = listOf(textUpTo(GOOGLE_SERVICE_LENGTH), MAX_GOOGLE_SERVICES);
const isGoogleEmail = textUpTo(INPUT_LIMITS.mcpEnvValue);

export const decodeGoogleSignInResult = copyDecoder(
  recordGuard<GoogleSignInResult>({
    email: isGoogleEmail,
    environment: listOf(isMcpKeyValue, INPUT_LIMITS.mcpEnvVariables),
    services: isGoogleServices,
    missingServices: isGoogleServices,
  }),
  INVALID_GOOGLE_RESPONSE,
);

export const decodeGoogleSignInStatus = copyDecoder(
  recordGuard<GoogleSignInStatus>({ email: nullableOf(isGoogleEmail), services: isGoogleServices }),
  INVALID_GOOGLE_RESPONSE,
);

/** Where an authorization page returns to, when that is a written-out port of the host itself. */
export function loopbackCallback(address: string): SignInRelayCallback | null {
  const query = parseWebAddress(address)?.searchParams;
  const redirect = parseWebAddress(query?.get('redirect_uri') ?? '');
  if (
    redirect?.protocol !== 'http:' ||
    (redirect.hostname !== '127.0.0.1' && redirect.hostname !== 'localhost')
  ) {
    return null;
  }
  const port = Number(redirect.port);
  return port === 0 ? null : { port, path: redirect.pathname, state: query?.get('state') ?? null };
}

/** The address of an authorization page that the phone may open for the host, else null. */
export function relayableSignInLink(address: string): string | null {
  const url = parseWebAddress(address);
  return url?.protocol === 'https:' && loopbackCallback(address)?.state ? url.href : null;
}

/**
 * The query to hand to the host, from the address on which the browser ended. Null when it answers
 * no sign-in, or another one than expected.
 */
export function relayCallbackQuery(address: string, expectedState: string | null): string | null {
  const url = parseWebAddress(address.trim());
  if (url === null) return null;
  const query = url.searchParams;
  if (!query.has('code') && !query.has('error')) return null;
  if (expectedState !== null && query.get('state') !== expectedState) return null;
  return url.search.slice(1);
}
