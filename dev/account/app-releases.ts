import { Hono } from 'hono';
import { FEATURES, RELEASES } from '../sample/releases';

export function appReleaseRoutes(): Hono {
  const routes = new Hono();

  routes.get('/v1/mobile/features', (context) =>
    context.json({ features: FEATURES, latestVersion: RELEASES[0]?.version }),
  );

  /** With `after`, only the releases that came later. */
  routes.get('/v1/mobile/changelog', (context) => {
    const known = RELEASES.findIndex(({ version }) => version === context.req.query('after'));
    return context.json({ releases: known < 0 ? RELEASES : RELEASES.slice(0, known) });
  });

  return routes;
}
