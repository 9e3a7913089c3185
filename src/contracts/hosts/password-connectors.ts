import { copyDecoder } from '../values/decoder-helpers';
import { listOf, nullableOf, recordGuard } from '../values/record-guard';
import { isFiniteNumber, isString } from '../values/value-guards';

/** How a host stands with 1Password. */
export type OnePasswordConnectorStatus = {
  /** "disconnected" and "connected"; in any other state the host is still connecting. */
  state: string;
  /** How many logins the host found, when it knows. */
  loginCount: number | null;
  vaultNames: string[];
  error: string | null;
};

/** How a host stands with a Bitwarden server. */
export type BitwardenConnectorStatus = {
  connected: boolean;
  connecting: boolean;
  serverUrl: string | null;
  error: string | null;
};

const isNullableString = nullableOf(isString);

export const decodeHostOnePasswordConnectorStatus = copyDecoder(
  recordGuard<OnePasswordConnectorStatus>({
    state: isString,
    loginCount: nullableOf(isFiniteNumber),
    vaultNames: listOf(isString),
    error: isNullableString,
  }),
  'Invalid 1Password connector response.',
);

const copyBitwardenAnswer = copyDecoder(
  recordGuard<{ state: string; serverUrl: string | null; error: string | null }>({
    state: isString,
    serverUrl: isNullableString,
    error: isNullableString,
  }),
  'Invalid Bitwarden connector response.',
);

export function decodeHostBitwardenConnectorStatus(value: unknown): BitwardenConnectorStatus {
  const { state, serverUrl, error } = copyBitwardenAnswer(value);
  return {
    connected: state === 'connected',
    connecting: state === 'connecting',
    serverUrl,
    error,
  };
}
