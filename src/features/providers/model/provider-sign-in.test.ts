/*
 * Replays lists of events through signInAfter and looks at how the sign-in ends. The builders make
 * the events: a request, the begun code or relay flow, and the readings of status or relay that
 * follow. Sign-ins by code end by the provider's status, those by relay only by the relay's
 * answers, so each has its own table. The last test looks at the whole state instead of just its
 * end.
 */
import { expect, test } from 'vitest';
import {
  NO_SIGN_IN,
  type ProviderSignIn,
  type SignInEnd,
  type SignInEvent,
  signInAfter,
} from './provider-sign-in';

/**
 * One shared function, so that states which carry it can be compared as equal.
 */
const callOff = async () => {};
/**
 * Starts from NO_SIGN_IN and applies the events in order, as the app's state would change.
 */
const after = (...events: SignInEvent[]) => events.reduce(signInAfter, NO_SIGN_IN);
const begun = (signIn: ProviderSignIn): SignInEvent => ({ type: 'begun', signIn, callOff });

/**
 * The two requests differ in wasAvailable alone. It decides whether "available" is enough to end
 * the sign-in, or whether "connecting" has to be seen first.
 */
const connect: SignInEvent = { type: 'requested', wasAvailable: false };
const reconnect: SignInEvent = { type: 'requested', wasAvailable: true };
const code = begun({ kind: 'code', userCode: 'K4T', url: 'https://login.example/code' });
const relay = begun({ kind: 'relay', flowId: 'f1', page: null });

/** What the provider's status says. */
const is = (state: string, message: string | null = null): SignInEvent => ({
  type: 'provider status read',
  status: { state, message },
});
/**
 * A state together with the connecting mark; its message is remembered, to be compared with later
 * ones.
 */
const isConnecting = (state: string, message: string | null = null): SignInEvent => ({
  type: 'provider status read',
  status: { state, message, connectionState: 'connecting' },
});
/** What the relay says: its page, and how it ended, unless it goes on. */
const relayIs = (authorizeUrl: string | null, error?: string | null): SignInEvent => ({
  type: 'relay answered',
  status: {
    authorizeUrl,
    callback: null,
    result: error === undefined ? null : { toolCount: 0, error },
  },
});

// In the refusal case the message while connecting was null, so "No." is new and counts as the
// reason. "Ends soon." was there while connecting and comes again unchanged, so that reconnect
// ends as done. A new request drops what was remembered, and "checking" is passed over even with a
// message.
test.each<[string, SignInEvent[], SignInEnd | null]>([
  ['connecting ends once the provider is available', [connect, code, is('available')], 'done'],
  ['connecting goes on until then', [connect, code, isConnecting('sign-in-required')], null],
  ['reconnecting waits for the provider to begin', [reconnect, code, is('available')], null],
  ['reconnecting goes on', [reconnect, code, isConnecting('available')], null],
  [
    'reconnecting ends when the provider no longer connects',
    [reconnect, code, isConnecting('available'), is('available')],
    'done',
  ],
  [
    'the provider may have begun before the code was there',
    [reconnect, isConnecting('available'), code, is('available')],
    'done',
  ],
  [
    'what an earlier sign-in has seen does not count',
    [reconnect, code, isConnecting('available'), reconnect, code, is('available')],
    null,
  ],
  [
    'the page has refused',
    [connect, code, isConnecting('sign-in-required'), is('sign-in-required', 'No.')],
    { refusal: 'No.' },
  ],
  [
    'what the provider has said all along is no refusal',
    [reconnect, code, isConnecting('available', 'Ends soon.'), is('available', 'Ends soon.')],
    'done',
  ],
  [
    'the server has yet to look',
    [connect, code, isConnecting('sign-in-required'), is('checking', 'One moment.')],
    null,
  ],
  ['the user has called it off', [connect, code, { type: 'over' }, is('available')], null],
])('by code: %s', (_, events, end) => {
  // Null stands both for a sign-in that goes on and for one that the user called off.
  expect(after(...events).end).toEqual(end);
});

const PAGE = 'https://login.example/?state=s1';

// An error of null in the relay's result means success, a text is the refusal. Without a result
// the page is looked at, and one over http ends the sign-in with a page error.
test.each<[string, SignInEvent[], SignInEnd | null]>([
  ['the server says that it is done', [relayIs(PAGE), relayIs(PAGE, null)], 'done'],
  ['the server says why it failed', [relayIs(PAGE, 'No.')], { refusal: 'No.' }],
  ['the provider’s status does not end it', [isConnecting('available'), is('available')], null],
  [
    'a page without encryption is not opened',
    [relayIs('http://login.example/?state=s1')],
    { pageError: 'mobile.server.providers.relayNotWebPage' },
  ],
])('by relay: %s', (_, events, end) => {
  expect(after(connect, relay, ...events).end).toEqual(end);
});

test('the page of a relay stays the first that came, and nothing outlives its sign-in', () => {
  // The first answer has no address yet and leaves the page null; the second fills it in.
  const open = after(connect, relay, relayIs(null), relayIs(PAGE));
  expect(open.signIn).toMatchObject({ page: { url: PAGE, state: 's1', paste: true } });
  const pasted = signInAfter(open, { type: 'pasted', text: 'https://…' });
  // A second address with state s2 is ignored, since the user may already be on the page with s1.
  const later = signInAfter(pasted, relayIs('https://login.example/?state=s2'));
  expect(later).toEqual({ ...open, pasted: 'https://…' });
  // Ending clears the pasted text and the callOff along with the sign-in, and leaves just the end.
  expect(signInAfter(later, relayIs(PAGE, null))).toEqual({ ...NO_SIGN_IN, end: 'done' });
  // The very same object comes back, so a late answer changes nothing.
  expect(signInAfter(NO_SIGN_IN, relayIs(PAGE)), 'a late answer').toBe(NO_SIGN_IN);
});
