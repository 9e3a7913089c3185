/*
 * Puts the routes of the account service together into one Hono app. A request passes the CORS
 * headers first, then the middleware of `nextAnswer`, then the group that knows its path; errors
 * leave through `answerWithError`. The order of registration matters, as middleware acts only on
 * what is added after it.
 */
import { Hono } from 'hono';
import { cors } from 'hono/cors';
import type { AccountService } from './account-service';
import { appReleaseRoutes } from './app-releases';
import { deviceRoutes } from './devices';
import { emailSignInRoutes } from './email-sign-in';
import { hostingRoutes } from './hosting';
import { hostRoutes } from './hosts';
import { invitationRoutes } from './invitations';
import { mailboxRoutes } from './mailbox';
import { marketplaceRoutes } from './marketplace';
import type { NextAnswer } from './next-answer';
import { pairingRoutes } from './pairing';
import { profileRoutes } from './profile';
import { answerWithError, Refusal } from './refusal';
import { remoteSessionRoutes } from './remote-sessions';
import { shareRoutes } from './shares';
import { storeRoutes } from './store';

export function accountServer(service: AccountService, nextAnswer: NextAnswer): Hono {
  const app = new Hono();
  app.use(
    cors({
      origin: '*',
      allowMethods: ['GET', 'POST', 'PUT', 'PATCH', 'DELETE'],
      allowHeaders: ['Authorization', 'Content-Type', 'Idempotency-Key', 'xi-api-key'],
      exposeHeaders: ['Retry-After'],
    }),
  );
  app.onError(answerWithError);
  // An unknown path gets its answer through the same function as an error, so clients read one
  // form for both.
  app.notFound((context) =>
    answerWithError(new Refusal(404, 'not_found', 'There is nothing here.'), context),
  );
  // Stands before `nextAnswer.middleware`, so a health check neither meets a prepared answer nor
  // uses it up.
  app.get('/health', (context) => context.json({ ok: true }));
  app.use(nextAnswer.middleware);
  const groups = [
    emailSignInRoutes,
    pairingRoutes,
    deviceRoutes,
    profileRoutes,
    hostRoutes,
    hostingRoutes,
    mailboxRoutes,
    invitationRoutes,
    remoteSessionRoutes,
    appReleaseRoutes,
    storeRoutes,
    marketplaceRoutes,
    shareRoutes,
  ];
  for (const routes of groups) app.route('/', routes(service));
  return app;
}
