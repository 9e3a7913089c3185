import { Hono } from 'hono';
import { pendingShare } from '../sample/shares';

/** What another app shares with the app in a browser, where no other app can. */
export function shareRoutes(): Hono {
  const routes = new Hono();
  routes.get('/development/shares/:id', (context) => {
    const share = pendingShare(
      context.req.param('id'),
      ({ mime, read }) => `data:${mime};base64,${read?.().toString('base64')}`,
    );
    return context.json(share);
  });
  return routes;
}
