/*
 * Pins down the frame codec by its texts and failure messages. A table of frames goes through the
 * decoder of its family and back through the encoder, which decodes each frame again before it
 * writes text. Further tables change one member of a valid frame and expect the encoder to refuse
 * it. The last tests probe the limits: frame size in bytes, nesting depth and entries per
 * container. The base frames are shared and leave out the version, which is added where they are
 * used.
 */
import { expect, test } from 'vitest';
import {
  decodeTeamProtocolV2AuthFrame,
  decodeTeamProtocolV2EventFrame,
  decodeTeamProtocolV2FileControlFrame,
  decodeTeamProtocolV2Json,
  decodeTeamProtocolV2RpcFrame,
  encodeTeamProtocolV2Frame,
  type TeamProtocolV2Frame,
} from './protocol-frames';

const RPC = 'Invalid Team protocol v2 RPC frame.';
/**
 * Only a response with both or neither of `result` and `error` gives this text; a bad member in
 * either one gives the RPC text.
 */
const RESPONSE = 'Invalid Team protocol v2 RPC response.';
const AUTH = 'Invalid Team protocol v2 auth frame.';
const EVENT = 'Invalid Team protocol v2 event frame.';
const FILE = 'Invalid Team protocol v2 file frame.';
const SIZE = 'Invalid Team protocol v2 JSON frame size.';

/**
 * Sixteen characters is the shortest nonce that passes, so a shorter one must fail.
 */
const nonce = 'n'.repeat(16);
const signature = 's'.repeat(86);
/**
 * Sixteen characters four times make the 64 that a digest needs. The letters matter: with digits
 * alone, the upper-case case below would change nothing.
 */
const sha256 = '0123456789abcdef'.repeat(4);

/** More levels than a payload may have: an error keeps whatever else it holds. */
const DEEP = '['.repeat(40) + ']'.repeat(40);

// The texts as they travel, members in their order.
const FRAMES: [string, (input: unknown) => TeamProtocolV2Frame][] = [
  [
    '{"version":2,"type":"request","requestId":"r:1_a-B","operation":"http.request","payload":null}',
    decodeTeamProtocolV2RpcFrame,
  ],
  [
    '{"version":2,"type":"response","requestId":"r1","result":{"status":204,"body":null}}',
    decodeTeamProtocolV2RpcFrame,
  ],
  [
    `{"version":2,"type":"response","requestId":"r1","error":{"code":"busy","message":"Try later.","retryable":true,"status":503,"detail":${DEEP}}}`,
    decodeTeamProtocolV2RpcFrame,
  ],
  [
    `{"version":2,"type":"auth-init","ticket":"t","clientPublicKey":"-----BEGIN\\n","clientNonce":"${nonce}","signature":"${signature}"}`,
    decodeTeamProtocolV2AuthFrame,
  ],
  [
    `{"version":2,"type":"auth-ready","clientNonce":"${nonce}","hostNonce":"${nonce}","signature":"${signature}"}`,
    decodeTeamProtocolV2AuthFrame,
  ],
  [
    `{"version":2,"type":"auth-confirmed","clientNonce":"${nonce}","hostNonce":"${nonce}"}`,
    decodeTeamProtocolV2AuthFrame,
  ],
  [
    '{"version":2,"type":"event","sequence":1,"payload":{"type":"x"}}',
    decodeTeamProtocolV2EventFrame,
  ],
  ['{"version":2,"type":"event-ack","throughSequence":0}', decodeTeamProtocolV2EventFrame],
  ['{"version":2,"type":"event-reset","nextSequence":1}', decodeTeamProtocolV2EventFrame],
  [
    '{"version":2,"type":"event-control","control":{"type":"team-typing","botId":null,"typing":true}}',
    decodeTeamProtocolV2EventFrame,
  ],
  [
    '{"version":2,"type":"event-control","control":{"type":"team-direct-typing","recipientMemberId":"m1","typing":false}}',
    decodeTeamProtocolV2EventFrame,
  ],
  [
    `{"version":2,"type":"file-open","transferId":"t1","name":"a.png","size":104857600,"mimeType":"image/png","sha256":"${sha256}"}`,
    decodeTeamProtocolV2FileControlFrame,
  ],
  [
    '{"version":2,"type":"file-ack","transferId":"t1","receivedThrough":0}',
    decodeTeamProtocolV2FileControlFrame,
  ],
  ['{"version":2,"type":"file-complete","transferId":"t1"}', decodeTeamProtocolV2FileControlFrame],
  [
    '{"version":2,"type":"file-cancel","transferId":"t1","reason":"Full."}',
    decodeTeamProtocolV2FileControlFrame,
  ],
];

// The deep `detail` survives because an error is checked by its four known members only and then
// carried over whole, so nothing measures its depth.
test.each(FRAMES)('%s', (text, decode) => {
  expect(encodeTeamProtocolV2Frame(decode(text))).toBe(text);
  // Whatever the order of its members, and whatever else it holds.
  const members = Object.entries({ ...JSON.parse(text), more: 1 }).reverse();
  // Members are copied in the order of the decoder's table, so reversed input gives the same text
  // and `more` is dropped.
  expect(encodeTeamProtocolV2Frame(Object.fromEntries(members) as TeamProtocolV2Frame)).toBe(text);
});

// Members are picked twice, first for the event and then for its control. The list for this
// control type is empty, so only `type` remains.
test('a control event loses the members that its type does not have', () => {
  const control = { type: 'runtime-snapshot-request', botId: 'b1' };
  expect(decodeTeamProtocolV2EventFrame({ version: 2, type: 'event-control', control })).toEqual({
    version: 2,
    type: 'event-control',
    control: { type: 'runtime-snapshot-request' },
  });
});

const request = { type: 'request', requestId: 'r1', operation: 'http.request', payload: {} };
const response = { type: 'response', requestId: 'r1' };
const error = { code: 'busy', message: 'Try later.', retryable: false };
const open = { type: 'file-open', transferId: 't1', name: 'a', size: 0, mimeType: 'b', sha256 };

// Bounds are missed by one where possible: 129 characters against 128, status 399 against 400. The
// type `constructor` must not be found as an inherited member of a lookup table; as no family
// knows it, the encoder falls back to the file decoder, hence the file message.
test.each([
  ['the version as text', { ...request, version: '2' }, RPC],
  ['a request id with a dot', { ...request, requestId: 'r.1' }, RPC],
  ['a request id of 129 characters', { ...request, requestId: 'r'.repeat(129) }, RPC],
  ['an operation in upper case', { ...request, operation: 'Http.request' }, RPC],
  ['a request without payload', { ...request, payload: undefined }, RPC],
  ['a member that would vanish from the text', { ...request, payload: { a: undefined } }, RPC],
  ['a byte buffer in the payload', { ...request, payload: [new Uint8Array(2)] }, RPC],
  ['both result and error', { ...response, result: null, error }, RESPONSE],
  ['neither result nor error', response, RESPONSE],
  ['a status of 399', { ...response, error: { ...error, status: 399 } }, RPC],
  ['a status of null', { ...response, error: { ...error, status: null } }, RPC],
  ['an error without words', { ...response, error: { ...error, message: '' } }, RPC],
  ['a short nonce', { type: 'auth-complete', clientNonce: nonce, hostNonce: 'n' }, AUTH],
  ['the event before the first', { type: 'event', sequence: 0, payload: null }, EVENT],
  [
    'typing nowhere',
    { type: 'event-control', control: { type: 'team-typing', typing: true } },
    EVENT,
  ],
  ['an unknown control', { type: 'event-control', control: { type: 'constructor' } }, EVENT],
  ['a file above 100 MiB', { ...open, size: 104_857_601 }, FILE],
  ['a digest in upper case', { ...open, sha256: sha256.toUpperCase() }, FILE],
  ['a type of no family', { type: 'constructor' }, FILE],
])('does not send %s', (_, frame, message) => {
  // The version comes first so that a case can replace it with its own.
  expect(() => encodeTeamProtocolV2Frame({ version: 2, ...frame } as never)).toThrow(message);
});

test('the size of a frame counts UTF-8 bytes', () => {
  const frameOf = (payload: string) => ({ version: 2, ...request, payload }) as TeamProtocolV2Frame;
  // The empty frame is plain ASCII, so its length equals its bytes: 87, which leaves room for
  // 2,097,065.
  const room = 2_097_152 - encodeTeamProtocolV2Frame(frameOf('')).length;
  const largest = encodeTeamProtocolV2Frame(frameOf('x'.repeat(room)));
  expect(decodeTeamProtocolV2RpcFrame(largest)).toHaveProperty('payload');
  // A trailing space is still valid JSON, so only the size check can refuse this text.
  expect(() => decodeTeamProtocolV2RpcFrame(`${largest} `)).toThrow(SIZE);
  // About 700,000 characters would fit, but each euro sign takes three bytes: 2,100,087 in all.
  expect(() => encodeTeamProtocolV2Frame(frameOf('€'.repeat(700_000)))).toThrow(SIZE);
});

/**
 * The innermost value sits at level `depth`: `nested(2, 'x')` is `[['x']]`, with the outer list at
 * level 0.
 */
function nested(depth: number, innermost: unknown): unknown {
  return depth === 0 ? innermost : [nested(depth - 1, innermost)];
}

// The entry limit holds for one list or object. A hole is read by index as undefined, so it fails
// as an undefined member does.
test.each([
  ['a value 32 levels down', nested(32, 'x'), true],
  ['an empty list 32 levels down', nested(32, []), true],
  ['a value 33 levels down', nested(33, 'x'), false],
  ['10000 entries', new Array(10_000).fill(0), true],
  ['10001 entries', new Array(10_001).fill(0), false],
  [
    '10001 members',
    Object.fromEntries(new Array(10_001).fill(0).map((_, i) => [`k${i}`, i])),
    false,
  ],
  ['an object without a prototype', Object.assign(Object.create(null), { a: 1 }), true],
  ['a hole in a list', new Array(1), false],
  ['NaN', Number.NaN, false],
  ['a date', new Date(0), false],
  ['nothing', undefined, false],
])('%s is JSON: %o', (_, value, accepted) => {
  // `toBe` demands the same object back, not an equal copy.
  if (accepted) expect(decodeTeamProtocolV2Json(value)).toBe(value);
  else
    expect(() => decodeTeamProtocolV2Json(value)).toThrow('Invalid Team protocol v2 JSON value.');
});
