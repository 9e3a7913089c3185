/*
 * Shows users their hosted servers and the plans on offer, and wakes or restarts a server.
 */
import { Hono } from 'hono';
import { type AccountService, requireLogin } from './account-service';
import { hostedServerCatalog } from './hosted-servers';

const MOST_SERVERS = 5;

export function hostingRoutes(service: AccountService): Hono {
  const { hostedServers } = service;
  const signedIn = requireLogin(service);
  const routes = new Hono();

  routes.get('/v2/hosting/servers/', signedIn, (context) =>
    context.json({
      available: true,
      lifecycleAvailable: true,
      servers: hostedServers.of(context.var.account.userId),
      maxServers: MOST_SERVERS,
    }),
  );

  routes.get('/v2/hosting/plans', signedIn, (context) => context.json(hostedServerCatalog()));

  // Both methods take the server and the user, whose id makes another owner's machine a 404. The
  // answer doesn't wait for the start: a stopped server comes back as `waking` and reaches
  // `running` later.
  for (const action of ['wake', 'restart'] as const) {
    routes.post(`/v2/hosting/servers/:serverId/${action}`, signedIn, (context) => {
      const serverId = context.req.param('serverId');
      return context.json(hostedServers[action](serverId, context.var.account.userId));
    });
  }

  return routes;
}
