/*
 * Connects apps from the marketplace to the studio host, by a sign-in in the browser or by a typed
 * key. The helpers open a listing by link and bring the phone to the point where the ways part.
 * The flows then play the browser's side, either by pasting a callback address or by settling the
 * sign-in at the host. In the end they compare the host's list of servers with the screen, and
 * search what the phone has kept for secrets.
 */
import { expect } from 'vitest';
import { MCP_ROUTES } from '#/contracts/team-protocol/features/providers/mcp-routes';
import { McpServers } from '../../../host/providers/state/mcp-servers';
import { SignInRelay } from '../../../host/providers/state/sign-in-relay';
import { HOSTS } from '../../../sample/hosts';
import type { Phone } from '../../phone';
import { flow } from '../flow';
import { everythingKept, startSignedIn } from '../steps';

const { hostId } = HOSTS.studio;
const THREE_MINUTES_MS = 180_000;

async function startConnecting(phone: Phone, slug: string): Promise<void> {
  await phone.link(`exp:///marketplace-listing?kind=app&id=${slug}&serverId=${hostId}`);
  await phone.press('Connect app');
}

/**
 * Remembers how many addresses were handed out before it starts, so it can be called repeatedly in
 * one flow. With one address there already, it waits for a second rather than being content with
 * the first.
 */
async function startSignIn(phone: Phone, slug: string): Promise<void> {
  const { handedOut } = phone.memory;
  const before = handedOut.length;
  await startConnecting(phone, slug);
  await phone.press('Open the sign-in page');
  await phone.until('The sign-in page did not open', () => handedOut.length > before);
}

flow('an app is signed in while the user is in the browser for three minutes', async (given) => {
  const { switches, hosts } = given.platform;
  const state = () => {
    const host = hosts.get(hostId);
    if (!host) throw new Error('The host does not run.');
    return host.state;
  };
  const names = () =>
    state()
      .of(McpServers)
      .list.map(({ name }) => name);
  const phone = await startSignedIn(given);
  await startSignIn(phone, 'linear');
  // The callback must carry the same state as the page that was opened, so it is read from the
  // latest address handed out.
  const code = new URL(phone.memory.handedOut.at(-1) ?? '').searchParams.get('state');
  await phone.background();
  await phone.foreground({ awayMs: THREE_MINUTES_MS });
  await phone.fill('Address', `http://localhost:41234/callback?code=kattegat&state=${code}`);
  await phone.press('Finish sign-in');
  await phone.see('Connected');
  // Counting the matches also catches an app that was entered twice, which a plain `toContain`
  // would let pass.
  expect(names().filter((name) => name === 'linear')).toHaveLength(1);
  const kept = everythingKept(phone);
  for (const secret of ['kattegat', code]) expect(kept).not.toContain(secret);

  // This page tells the server itself.
  await startSignIn(phone, 'sentry');
  await phone.background();
  // The outcome is settled while the app is in the background, so the phone has to find out about
  // it on its return.
  switches.settleSignIn({ hostId, service: 'sentry', outcome: 'refuse' });
  await phone.foreground({ awayMs: THREE_MINUTES_MS });
  await phone.see('The page has refused the sign-in.');
  await phone.press('Open the sign-in page');
  await phone.see('Open the page again');
  await phone.press('Back');
  // Going back has to end the attempt at the host too. The names are checked only after no sign-in
  // is open there.
  await phone.until('It goes on', () => state().of(SignInRelay).openCount === 0);
  expect(names()).not.toContain('sentry');

  await startSignIn(phone, 'sentry');
  await phone.background();
  switches.settleSignIn({ hostId, service: 'sentry', outcome: 'finish' });
  await phone.foreground({ awayMs: THREE_MINUTES_MS });
  await phone.see('Connected');
  expect(names()).toContain('sentry');
});

flow('a typed key is kept nowhere on the phone, whatever goes wrong', async (given) => {
  const { switches } = given.platform;
  const phone = await startSignedIn(given);
  await startConnecting(phone, 'brave-search');
  await phone.fill('API key', 'skagerrak');
  // A failure is what tells most.
  for (const path of [MCP_ROUTES.test, MCP_ROUTES.save]) {
    switches.spoilNextRequest({ hostId, kind: 'error', path });
    await phone.press('Connect');
    await phone.see(/Try again/);
  }
  await phone.press('Connect');
  await phone.see('Connected');
  expect(everythingKept(phone)).not.toContain('skagerrak');
});
