import { randomBytes } from 'node:crypto';
import {
  SIGNAL_TURN_CREDENTIAL_TTL_SECONDS,
  type SignalIceServer,
} from '#/contracts/signal-protocol/signal-messages';

/** Nothing listens there: on one machine, phone and host reach each other without help. */
const NOBODY = '127.0.0.1:9';

/** Each call gives fresh credentials, so that a renewal shows. */
export function issueIceServers(userId: string): SignalIceServer[] {
  const expires = Math.floor(Date.now() / 1000) + SIGNAL_TURN_CREDENTIAL_TTL_SECONDS;
  return [
    {
      urls: [`stun:${NOBODY}`, `turn:${NOBODY}`],
      username: `${expires}:${userId}`,
      credential: randomBytes(16).toString('base64url'),
    },
  ];
}
