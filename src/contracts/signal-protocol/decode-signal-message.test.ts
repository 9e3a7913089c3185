/*
 * Tests how messages from the signal server are decoded, with three outcomes kept apart: a known
 * and valid message gives a clean copy, a known but broken one throws, and an unknown type gives
 * null. Valid sample members stand at the top, and the tables spread them and override one member
 * per case, so a refusal can be traced to that member. The last table covers a separate function
 * that looks for a claim inside a ticket.
 */
import { expect, test } from 'vitest';
import { decodeSignalServerMessage, ticketNamesSignalHome } from './decode-signal-message';

/**
 * The members are spread last and would override the type or version if they held one.
 */
const message = (type: string, members: object) => ({ type, version: 1, ...members });

/**
 * An address may be a list, and an empty text within it is accepted, while a number is not.
 */
const READY = {
  connectionId: 'c1',
  resumeToken: 'resume',
  iceServers: [{ urls: ['turn:a', ''], username: 'u', credential: 'p' }],
};
/**
 * A null sdpMid is valid, but an empty one is refused further down, so the two must not be treated
 * alike.
 */
const CANDIDATE = {
  connectionId: 'c1',
  channel: 'team',
  candidate: 'candidate:1',
  sdpMid: null,
  sdpMLineIndex: 0,
};
/**
 * The body has the greatest length that is accepted; one character more is refused below. The two
 * retry members are null, which is different from missing: without retryNum the delivery is
 * refused.
 */
const SLACK = {
  requestId: 'r',
  teamId: 't',
  kind: 'events',
  retryNum: null,
  retryReason: null,
  bodyBase64: 'A'.repeat(87_384),
};
const ATTACHMENT = {
  id: '1',
  filename: 'a.png',
  contentType: null,
  size: 3,
  url: 'https://files.example/a.png',
};
/**
 * The author id has 24 digits, the most that pass. The reply has no quote on purpose, so that a
 * test can show the decoder adding it as null.
 */
const DISCORD_MESSAGE = {
  id: '1',
  channelId: '2',
  authorId: '3'.repeat(24),
  authorName: '',
  content: '',
  sentAt: 'now',
  attachments: [ATTACHMENT],
  replyTo: { messageId: '4', authorIsBot: true, rootId: null },
};
/**
 * Overrides land in the inner message, so a case names only the members in which it differs.
 */
const discord = (members: object) =>
  message('discord-delivery', {
    guildId: 'g',
    delivery: { kind: 'message', message: { ...DISCORD_MESSAGE, ...members } },
  });

// The error row shows that codes are no closed list: one the client has never seen still comes
// through. The servers may be an empty list and the connection id may be null.
test.each([
  ['ready', message('ready', READY)],
  ['ready without a new connection', message('ready', { ...READY, connectionId: null })],
  ['ready without servers', message('ready', { ...READY, iceServers: [] })],
  ['ready with capabilities', message('ready', { ...READY, capabilities: Array(32).fill('a') })],
  ['a candidate', message('ice-candidate', CANDIDATE)],
  ['an error of a new kind', message('error', { code: 'new', message: '' })],
  ['a Slack delivery', message('slack-delivery', SLACK)],
  ['a sealed delivery', message('queued-delivery', { id: 'q', sealed: '_-' })],
  ['a call that worked', message('telegram-call-result', { requestId: 'r', ok: true, result: {} })],
])('%s comes through as it was sent', (_, sent) => {
  // toEqual ignores members that are undefined, so this does not tell a missing member from one
  // set to undefined.
  expect(decodeSignalServerMessage(sent)).toEqual(sent);
});

test('a clean copy holds the known members only', () => {
  expect(decodeSignalServerMessage(message('mailbox-changed', { extra: 1 }))).toEqual({
    type: 'mailbox-changed',
    version: 1,
  });
  // A failed call loses its result, and its description is cut from 300 to 256 characters where a
  // refusal might be expected.
  const failure = {
    requestId: 'r',
    ok: false,
    errorCode: -1,
    description: 'x'.repeat(300),
    result: {},
  };
  expect(decodeSignalServerMessage(message('telegram-call-result', failure))).toEqual(
    message('telegram-call-result', {
      requestId: 'r',
      ok: false,
      errorCode: -1,
      description: 'x'.repeat(256),
    }),
  );
  // The null for the roles is kept, and the reply gains a quote of null. toMatchObject compares
  // only the members named here.
  expect(decodeSignalServerMessage(discord({ authorRoleIds: null }))).toMatchObject({
    delivery: {
      message: { authorRoleIds: null, replyTo: { quote: null }, attachments: [ATTACHMENT] },
    },
  });
});

// Values are not converted: the text '1' is no version and 'true' is no success. The two encoded
// members differ in alphabet: the body refuses "-", whereas the seal takes "_" and "-" but no
// padding.
test.each([
  ['a version as text', { ...message('ready', READY), version: '1' }],
  ['no connection id', message('ready', { ...READY, connectionId: undefined })],
  ['too many capabilities', message('ready', { ...READY, capabilities: Array(33).fill('a') })],
  ['a number for an address', message('ready', { ...READY, iceServers: [{ urls: [1] }] })],
  [
    'no user name but null',
    message('ready', { ...READY, iceServers: [{ urls: '', username: null }] }),
  ],
  ['an empty sdpMid', message('ice-candidate', { ...CANDIDATE, sdpMid: '' })],
  ['half a line', message('ice-candidate', { ...CANDIDATE, sdpMLineIndex: 0.5 })],
  ['an empty code', message('error', { code: '', message: 'No.' })],
  ['a body too long', message('slack-delivery', { ...SLACK, bodyBase64: 'A'.repeat(87_385) })],
  ['a body of another alphabet', message('slack-delivery', { ...SLACK, bodyBase64: 'A-' })],
  ['no count of tries', message('slack-delivery', { ...SLACK, retryNum: undefined })],
  ['a padded seal', message('queued-delivery', { id: 'q', sealed: 'ab=' })],
  [
    'a link that is denied',
    message('telegram-delivery', { botId: '1', chatId: '2', bodyBase64: '', linked: false }),
  ],
  ['neither success nor failure', message('telegram-call-result', { requestId: 'r', ok: 'true' })],
])('%s is refused', (_, sent) => {
  // The same text is expected whatever was wrong, so callers cannot read the cause from it.
  expect(() => decodeSignalServerMessage(sent)).toThrow('Signal returned an invalid message.');
});

test.each([
  ['a snowflake of 25 digits', { authorId: '3'.repeat(25) }],
  [
    'an attachment without encryption',
    { attachments: [{ ...ATTACHMENT, url: 'http://a.example' }] },
  ],
  [
    'an endless quote',
    {
      replyTo: {
        ...DISCORD_MESSAGE.replyTo,
        quote: { authorId: '1', authorName: '', content: 'x'.repeat(8001), sentAt: '' },
      },
    },
  ],
])('%s is refused within a Discord delivery', (_, members) => {
  // Faults inside a Discord delivery carry a message of their own, which sets them apart from the
  // general one above.
  expect(() => decodeSignalServerMessage(discord(members))).toThrow(
    'Signal returned an invalid Discord value.',
  );
});

// An unknown type must give null and not throw, so a caller can skip it. The second name is one
// that plain objects inherit, which a lookup by type must not mistake for a known kind.
test.each(['sandwich-delivery', 'constructor'])('the unknown kind "%s" is passed over', (type) => {
  expect(decodeSignalServerMessage(message(type, {}))).toBeNull();
});

// The claim is looked for in the middle one of three parts split by dots, as JSON in Base64. It
// counts when "signal" is a string, so the number 1 does not. A ticket that cannot be parsed gives
// false and does not throw.
test.each([
  ['a server of its own', `a.${btoa('{"signal":""}')}.c`, true],
  ['no such claim', `a.${btoa('{"signal":1}')}.c`, false],
  ['no payload', 'opaque', false],
  ['a payload that is no JSON', `a.${btoa('signal')}.c`, false],
])('a ticket with %s', (_, ticket, expected) => {
  expect(ticketNamesSignalHome(ticket)).toBe(expected);
});
