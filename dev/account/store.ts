/*
 * Tells signed-in users which purchases they own: the sample purchases for the main sample
 * account, an empty list for other accounts.
 */
import { Hono } from 'hono';
import { MAIN_EMAIL } from '../sample/accounts';
import { PURCHASES } from '../sample/purchases';
import { type AccountService, requireLogin } from './account-service';

export function storeRoutes(service: AccountService): Hono {
  const routes = new Hono();
  routes.get('/v1/store/owned', requireLogin(service), (context) =>
    context.json({ owned: context.var.account.email === MAIN_EMAIL ? PURCHASES : [] }),
  );
  return routes;
}
