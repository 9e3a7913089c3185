import { Hono } from 'hono';
import { type AccountService, requireLogin } from './account-service';
import { type HostedServers, hostedServerCatalog } from './hosted-servers';
import { Refusal } from './refusal';

const MOST_SERVERS = 3;

export function hostingRoutes(service: AccountService): Hono {
  const { hostedServers, registry } = service;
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

  const actOn = (path: string, act: (host: Parameters<HostedServers['wake']>[0]) => void) =>
    routes.post(path, signedIn, (context) => {
      const serverId = context.req.param('serverId') ?? '';
      const { userId } = context.var.account;
      const host = registry.get(serverId);
      if (!host || !hostedServers.find(serverId, userId)) {
        throw new Refusal(404, 'hosted_server_not_found', 'This server is not hosted here.');
      }
      act(host);
      return context.json(hostedServers.find(serverId, userId));
    });
  actOn('/v2/hosting/servers/:serverId/wake', (host) => hostedServers.wake(host));
  actOn('/v2/hosting/servers/:serverId/restart', (host) => hostedServers.restart(host));

  return routes;
}
