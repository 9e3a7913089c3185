/*
 * Takes a remote session from its creation through its ticket to its end. Creating one checks the
 * user's access to the host and ties the session to the membership and to the login in use. The
 * two later routes find it by id and act only for that same login, so another device of the same
 * user can't go on with it.
 */
import { Hono } from 'hono';
import { type AccountService, requireLogin } from './account-service';
import { accessOf } from './host-access';
import { Refusal } from './refusal';
import { readRecord, textIn } from './request-body';

/** How a phone gets from its sign-in to the signal server of a host. */
export function remoteSessionRoutes(service: AccountService): Hono {
  const { sessions } = service;
  const signedIn = requireLogin(service);
  const routes = new Hono();

  routes.post('/v2/remote/sessions/', signedIn, async (context) => {
    const { account, login } = context.var;
    const { userId } = account;
    const hostId = textIn(await readRecord(context), 'hostId');
    const { membershipId } = accessOf(service, hostId, userId).member;
    const session = sessions.create({ hostId, userId, membershipId, loginId: login.loginId });
    return context.json({ sessionId: session.sessionId, hostId, expiresAt: session.expiresAt });
  });

  routes.post('/v2/remote/sessions/:sessionId/ticket', signedIn, async (context) => {
    const session = sessions.get(context.req.param('sessionId'));
    // An unknown id leaves session undefined, which differs from the login's id as well. Missing
    // sessions and those of other logins therefore get the same 404.
    if (session?.loginId !== context.var.login.loginId) {
      throw new Refusal(404, 'session_not_found', 'This connection has ended.');
    }
    const clientPublicKey = textIn(await readRecord(context), 'clientPublicKey');
    // Access is looked up again for each ticket, not remembered from the creation, and the address
    // comes from the host as it is now.
    const { signalUrl } = accessOf(service, session.hostId, session.userId).host;
    const issued = await sessions.issueTicket(session, clientPublicKey, signalUrl);
    return context.json({ ...issued, signalUrl });
  });

  routes.post('/v2/remote/sessions/:sessionId/end', signedIn, (context) => {
    const { loginId } = context.var.login;
    const sessionId = context.req.param('sessionId');
    // The answer is 204 whether or not a session matched, so a phone may repeat the request.
    sessions.endWhere((session) => session.sessionId === sessionId && session.loginId === loginId);
    return context.body(null, 204);
  });

  return routes;
}
