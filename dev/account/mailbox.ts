/*
 * Lets signed-in users read their mailbox, delete messages and decide about senders. Every handler
 * starts from `mailboxes.of` with the account of the login, so a message id from the path is only
 * ever put to the user's own mailbox.
 */
import { Hono } from 'hono';
import { INBOX_PAGE_DEFAULT, INBOX_PAGE_MAX } from '#/contracts/mailbox/mailbox-values';
import { type AccountService, requireLogin } from './account-service';
import { readRecord, textIn } from './request-body';

export function mailboxRoutes(service: AccountService): Hono {
  const { mailboxes } = service;
  const signedIn = requireLogin(service);
  const routes = new Hono();

  routes.get('/v2/mailbox/', signedIn, (context) =>
    context.json(mailboxes.of(context.var.account).overview()),
  );

  routes.get('/v2/mailbox/inbox', signedIn, (context) => {
    // Without `limit` the default applies; a number above `INBOX_PAGE_MAX` is cut down to it, not
    // refused.
    const limit = Number(context.req.query('limit') ?? INBOX_PAGE_DEFAULT);
    return context.json(mailboxes.of(context.var.account).inbox(Math.min(limit, INBOX_PAGE_MAX)));
  });

  routes.get('/v2/mailbox/senders', signedIn, (context) =>
    context.json({ senders: mailboxes.of(context.var.account).senders() }),
  );

  routes.delete('/v2/mailbox/senders', signedIn, async (context) => {
    const email = textIn(await readRecord(context), 'email');
    mailboxes.of(context.var.account).removeRule(email);
    return context.body(null, 204);
  });

  routes.delete('/v2/mailbox/messages/:id', signedIn, (context) => {
    mailboxes.of(context.var.account).delete(context.req.param('id'));
    return context.body(null, 204);
  });

  // The word is both the end of the path and the argument, so the two can't drift apart.
  for (const decision of ['allow', 'block'] as const) {
    routes.post(`/v2/mailbox/messages/:id/${decision}`, signedIn, async (context) => {
      // The content is not used, as the path holds the decision; but should reading it throw,
      // nothing is decided.
      await readRecord(context);
      mailboxes.of(context.var.account).decideAbout(context.req.param('id'), decision);
      return context.json({ ok: true });
    });
  }

  return routes;
}
