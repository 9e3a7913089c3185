/*
 * Trades a pairing ticket for a login. The one route takes device and ticket from a JSON body,
 * redeems the ticket, looks up the account and host it names, and answers with a session token,
 * the user and the fingerprint of the host's public key. No login is required, as the ticket takes
 * its place.
 */
import { Hono } from 'hono';
import { remoteHostFingerprint } from '#/contracts/links/mobile-connect';
import type { AccountService } from './account-service';
import { userRecord } from './accounts';
import { deviceOf } from './device-fields';
import { Refusal } from './refusal';
import { readRecord, textIn } from './request-body';

export function pairingRoutes({
  accounts,
  logins,
  pairingTickets,
  registry,
}: AccountService): Hono {
  const routes = new Hono();

  routes.post('/v1/mobile-auth/redeem', async (context) => {
    const body = await readRecord(context);
    const device = deviceOf(body);
    // Redeeming deletes the ticket at once, so a request that fails further down has used it up
    // too, and repeating it ends in the same 410.
    const pairing = pairingTickets.redeem(textIn(body, 'ticket'));
    const account = pairing && accounts.get(pairing.userId);
    const host = pairing && registry.get(pairing.hostId);
    if (!account || !host) {
      throw new Refusal(
        410,
        'pairing_ticket_expired',
        'This code has expired or was used before. Show a new one on your computer.',
      );
    }
    const { token } = logins.begin(account.userId, device);
    const { hostId, identity } = host;
    return context.json({
      sessionToken: token,
      user: userRecord(account),
      host: { hostId, fingerprint: remoteHostFingerprint(identity.publicKey) },
    });
  });

  return routes;
}
