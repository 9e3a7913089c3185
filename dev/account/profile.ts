/*
 * Lets signed-in users change their name, photo and analytics choice, and serves photos by their
 * id without a login. A change passes through signedIn, then changesProfile, then its handler,
 * which edits the account in place and answers with the new user record. The order matters:
 * changesProfile reads the account that signedIn has put into the context.
 */
import { randomUUID } from 'node:crypto';
import { Hono } from 'hono';
import { createMiddleware } from 'hono/factory';
import { isValidAvatarImage } from '#/contracts/agents/avatar-images';
import { validateProfileName } from '#/contracts/values/account-text-rules';
import { isBoolean, isFiniteNumber } from '#/contracts/values/value-guards';
import { type AccountService, requireLogin, type SignedIn } from './account-service';
import { userRecord } from './accounts';
import { createRateLimit } from './rate-limit';
import { Refusal } from './refusal';
import { readRecord, textIn, valueIn } from './request-body';

export function profileRoutes(service: AccountService): Hono {
  const { accounts, notify } = service;
  // The four kinds of change share one counter for each user. It counts before the handler runs,
  // so refused changes use it up too: after 30 within a minute, the 31st gets a 429 whatever it
  // changes.
  const limitChanges = createRateLimit(30, 60_000);
  const signedIn = requireLogin(service);
  const changesProfile = createMiddleware<SignedIn>(async (context, next) => {
    const { userId } = context.var.account;
    limitChanges(userId);
    await next();
    // Hono turns an error thrown by a handler into a response before next returns, so a refused
    // change shows up here only by its status.
    if (context.res.ok) notify(userId, 'account-profile-changed');
  });
  const routes = new Hono();

  routes.patch('/v1/me/profile', signedIn, changesProfile, async (context) => {
    const { name, error } = validateProfileName(textIn(await readRecord(context), 'name'));
    if (error) throw new Refusal(400, 'invalid_name', 'This name can’t be used.');
    context.var.account.name = name;
    return context.json(userRecord(context.var.account));
  });

  routes.put('/v1/me/avatar', signedIn, changesProfile, async (context) => {
    const mimeType = context.req.header('Content-Type') ?? '';
    const bytes = new Uint8Array(await context.req.arrayBuffer());
    if (!isValidAvatarImage(mimeType, bytes)) {
      throw new Refusal(400, 'invalid_photo', 'This photo can’t be used.');
    }
    context.var.account.photo = { id: randomUUID(), mimeType, bytes };
    return context.json(userRecord(context.var.account));
  });

  routes.delete('/v1/me/avatar', signedIn, changesProfile, (context) => {
    context.var.account.photo = null;
    return context.json(userRecord(context.var.account));
  });

  routes.put('/v1/me/analytics', signedIn, changesProfile, async (context) => {
    const { account } = context.var;
    const body = await readRecord(context);
    const enabled = valueIn(body, 'enabled', isBoolean);
    // The phone sends the age of the choice, not a time, so its clock need not agree with this
    // one. An ageMs of 60000 that arrives at 12:00 counts as chosen at 11:59. On equal times, the
    // request that arrives last wins.
    const chosenAt = Date.now() - valueIn(body, 'ageMs', isFiniteNumber);
    // A choice that was made earlier, on a phone that was offline, does not undo a later one.
    if (!account.analytics || account.analytics.chosenAt <= chosenAt) {
      account.analytics = { enabled, chosenAt };
    }
    return context.json(userRecord(account));
  });

  routes.get('/v1/avatars/:id', (context) => {
    const photo = accounts.photo(context.req.param('id'));
    if (!photo) throw new Refusal(404, 'photo_not_found', 'This photo is gone.');
    return context.body(photo.bytes, 200, { 'Content-Type': photo.mimeType });
  });

  return routes;
}
