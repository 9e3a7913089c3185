/*
 * Loads a mailbox against a scripted server and checks that it arrives whole or not at all. Inbox
 * and senders get the same good answer in each row; only the overview varies between complete,
 * incomplete and empty.
 */
import { expect, test } from 'vitest';
import { ScriptedPhone } from '#/features/auth/testing/scripted-phone';

const apiUrl = 'https://account.example';
/**
 * Without counts the overview is incomplete; the first row adds them, the second leaves them out.
 */
const none = { usage: { usedBytes: 0, quotaBytes: 1 }, outbound: { sentToday: 0, dailyLimit: 1 } };
const counts = { received: 0, quarantined: 0, failed: 0 };

test.each([
  ['all of it can be read', { ...none, counts }, { overview: { address: null } }],
  ['one of its three parts can’t', none, 'Could not load the mailbox. Try again.'],
  ['one of its three parts is empty', undefined, 'Could not load the mailbox. Try again.'],
])('a mailbox is known when %s', async (_, overview, expected) => {
  const phone = new ScriptedPhone(apiUrl);
  phone.answer = ({ path }) => {
    if (path.endsWith('/inbox')) return Response.json({ items: [], nextCursor: 'more' });
    if (path.endsWith('/senders')) return Response.json({ senders: [] });
    // Reached for the overview, whose path has neither of the two endings.
    return overview ? Response.json(overview) : new Response(null, { status: 204 });
  };
  await phone.startApp();
  const { loadMailbox } = await import('./mailbox-api');
  const mailbox = loadMailbox({ apiUrl, sessionToken: 'current' });
  if (typeof expected === 'string') await expect(mailbox).rejects.toThrow(expected);
  else await expect(mailbox).resolves.toMatchObject(expected);
});
