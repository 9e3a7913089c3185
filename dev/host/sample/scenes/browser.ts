/*
 * Scenes in which an agent stops at a web page and needs a person, either to take over the browser
 * or to give a secret. Most come from one builder and differ in the thought and the request.
 */
import type { BrowserTakeoverRequest } from '#/contracts/agents/browser-takeover';
import type { Scene } from '../../conversation/state/turn';

/**
 * Shared by the page address and the secrets, so that a secret names the same origin as the page
 * it is for.
 */
const ORIGIN = 'https://trains.example';

const asksInBrowser =
  (thought: string, request: Pick<BrowserTakeoverRequest, 'secret' | 'reason'>): Scene =>
  async (turn) => {
    await turn.report('Opening the ticket page');
    await turn.think(thought);
    await turn.say(await turn.askForTakeover(`${ORIGIN}/sign-in`, request));
  };

export const handsOver = asksInBrowser('The page wants a person. It may be right.', {
  reason: 'sign-in-blocked',
});

/** Nothing goes on until somebody has helped in both tabs. */
export const handsOverTwice: Scene = async (turn) => {
  const reason = 'sign-in-blocked';
  await turn.report('Comparing the tickets with the rooms');
  // Not awaited, so that the second request goes out while this one is still open. Its reply is
  // dropped; only that of the second is said.
  void turn.askForTakeover('https://venues.example/sign-in', { reason });
  await turn.say(await turn.askForTakeover(`${ORIGIN}/sign-in`, { reason }));
};

export const needsPassword = asksInBrowser('The account is there, the password is not.', {
  secret: { method: 'password', digits: 6, origin: ORIGIN },
});

export const needsCode = asksInBrowser('A code went to somebody’s phone.', {
  secret: { method: 'otp', digits: 6, origin: ORIGIN },
});

/** The page was open for too long to take a code. */
export const needsReload = asksInBrowser('The page has to be loaded again first.', {
  secret: { method: 'authenticator', digits: 6, origin: ORIGIN, requiresReload: true },
});
