/*
 * Tells a phone, without a login, which features are on and what changed between releases.
 */
import { Hono } from 'hono';
import { RELEASES } from '../sample/releases';
import type { AccountService } from './account-service';

export function appReleaseRoutes({ appOffer }: AccountService): Hono {
  const routes = new Hono();

  routes.get('/v1/mobile/features', (context) => context.json(appOffer));

  /** With `after`, only the releases that came later. */
  routes.get('/v1/mobile/changelog', (context) => {
    const known = RELEASES.findIndex(({ version }) => version === context.req.query('after'));
    // A match at index 2 leaves entries 0 and 1, so this counts on the newest release standing
    // first; a missing or unknown version gets the whole list.
    return context.json({ releases: known < 0 ? RELEASES : RELEASES.slice(0, known) });
  });

  return routes;
}
