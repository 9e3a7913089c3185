/*
 * Signs a user in with a code sent by mail. The start route keeps a challenge in memory under the
 * normalized address and mails its code; the verify route finds it again by its id, checks expiry,
 * tries and code in that order, and trades it for a login. An account comes into being only after
 * the right code.
 */
import { randomInt, randomUUID } from 'node:crypto';
import { Hono } from 'hono';
import {
  normalizeEmailAddress,
  ONE_TIME_CODE_ALPHABET,
  ONE_TIME_CODE_LENGTH,
} from '#/contracts/values/account-text-rules';
import type { AccountService } from './account-service';
import { userRecord } from './accounts';
import { deviceOf } from './device-fields';
import { Refusal } from './refusal';
import { readRecord, textIn } from './request-body';

const RESEND_MS = 30_000;
const CODE_MS = 10 * 60_000;
const ATTEMPTS = 5;

type Challenge = {
  challengeId: string;
  email: string;
  code: string;
  idempotencyKey: string | undefined;
  resendAt: number;
  expiresAt: number;
  wrongCodes: number;
};

export function emailSignInRoutes({ accounts, logins, sendMail }: AccountService): Hono {
  /** The latest for each address; it goes when its code has been used. */
  const challenges = new Map<string, Challenge>();
  const routes = new Hono();

  routes.post('/v1/auth/email/start', async (context) => {
    const email = normalizeEmailAddress(textIn(await readRecord(context), 'email'));
    if (!email) throw new Refusal(400, 'invalid_email', 'Enter a valid e-mail address.');
    const idempotencyKey = context.req.header('Idempotency-Key');
    const now = Date.now();
    let challenge = challenges.get(email);
    // A repeat with the same key skips this block: it gets the same challenge again and no second
    // mail goes out. A request without a key always counts as new.
    if (!challenge || !idempotencyKey || challenge.idempotencyKey !== idempotencyKey) {
      if (challenge && challenge.resendAt > now) {
        // Rounded up, so that a phone which waits this long is not too early: 12,400 ms left
        // become 13 seconds.
        const seconds = Math.ceil((challenge.resendAt - now) / 1000);
        throw new Refusal(429, 'code_recently_sent', 'A code is on its way already.', seconds);
      }
      challenge = {
        challengeId: randomUUID(),
        email,
        code: newCode(),
        idempotencyKey,
        resendAt: now + RESEND_MS,
        expiresAt: now + CODE_MS,
        wrongCodes: 0,
      };
      // Replaces the earlier challenge of this address, whose id the verify route then no longer
      // finds.
      challenges.set(email, challenge);
      sendMail({ to: email, text: `Your sign-in code is ${challenge.code}` });
    }
    const { challengeId, resendAt, code } = challenge;
    return context.json({ challengeId, resendAt, developmentCode: code });
  });

  routes.post('/v1/mobile-auth/email/verify', async (context) => {
    const body = await readRecord(context);
    const challengeId = textIn(body, 'challengeId');
    const challenge = [...challenges.values()].find((open) => open.challengeId === challengeId);
    if (!challenge || challenge.expiresAt <= Date.now()) {
      throw new Refusal(400, 'sign_in_code_expired', 'This code has expired. Ask for a new one.');
    }
    // Stands before the comparison, so after five wrong codes even the right one is refused.
    if (challenge.wrongCodes >= ATTEMPTS) {
      throw new Refusal(429, 'too_many_code_attempts', 'Too many tries. Ask for a new code.');
    }
    if (textIn(body, 'code') !== challenge.code) {
      challenge.wrongCodes += 1;
      throw new Refusal(400, 'invalid_sign_in_code', 'This code is not right.');
    }
    // Read before the challenge goes: if the device fields make this throw, the code can still be
    // used.
    const device = deviceOf(body);
    challenges.delete(challenge.email);
    const account = accounts.withEmail(challenge.email);
    const { token } = logins.begin(account.userId, device);
    return context.json({ sessionToken: token, user: userRecord(account) });
  });

  return routes;
}

/**
 * `randomInt(n)` gives 0 to n - 1, so each draw is a valid index into the alphabet.
 */
const newCode = () =>
  Array.from(
    { length: ONE_TIME_CODE_LENGTH },
    () => ONE_TIME_CODE_ALPHABET[randomInt(ONE_TIME_CODE_ALPHABET.length)],
  ).join('');
