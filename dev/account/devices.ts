/*
 * Lets a signed-in phone read its own user, see where else the account is signed in, and end any
 * of those logins. The handlers take login and account from `context.var`, so `signedIn` has to
 * run before each of them.
 */
import { Hono } from 'hono';
import { type AccountService, requireLogin } from './account-service';
import { userRecord } from './accounts';
import { Refusal } from './refusal';

export function deviceRoutes(service: AccountService): Hono {
  const { logins } = service;
  const signedIn = requireLogin(service);
  const routes = new Hono();

  routes.get('/v1/mobile-auth/session', signedIn, (context) =>
    context.json(userRecord(context.var.account)),
  );

  routes.delete('/v1/mobile-auth/session', signedIn, (context) => {
    logins.end(context.var.login);
    return context.body(null, 204);
  });

  routes.get('/v1/mobile-auth/devices', signedIn, (context) => {
    const withDesktops = context.req.query('includeDesktop') === 'true';
    const listed = logins
      .of(context.var.account.userId)
      .filter(({ device }) => withDesktops || device.kind === 'mobile');
    // `current` compares objects, not ids. That works because `Logins` hands out the very object
    // it stores, and never a copy.
    return context.json({
      sessions: listed.map((login) => ({
        sessionId: login.loginId,
        name: login.device.name,
        kind: login.device.kind,
        current: login === context.var.login,
        connectedAt: login.connectedAt,
        lastActiveAt: login.lastActiveAt,
      })),
    });
  });

  routes.delete('/v1/mobile-auth/devices/:sessionId', signedIn, (context) => {
    // Only the user's own logins are searched, so the id of somebody else's login gets the same
    // 404 as one that has ended.
    const login = logins
      .of(context.var.account.userId)
      .find(({ loginId }) => loginId === context.req.param('sessionId'));
    if (!login) throw new Refusal(404, 'session_not_found', 'This device is signed out already.');
    logins.end(login);
    return context.body(null, 204);
  });

  return routes;
}
