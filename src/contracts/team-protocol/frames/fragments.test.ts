/*
 * Checks how payloads are cut into WebRTC messages and put together again, including order, idle
 * time and the memory that unfinished messages may claim. Expected frames are written in hex, and
 * a helper builds single fragments by hand, so the decoder is also tested with input that the
 * encoder would not produce. The time is passed to push as a number, so no test has to wait.
 */
import { expect, test } from 'vitest';
import { encodeTeamWebRtcPayload, TeamWebRtcPayloadDecoder } from './fragments';

const INVALID = 'The WebRTC payload frame is invalid.';
const NOT_CONTIGUOUS = 'The WebRTC payload fragments are not contiguous.';
const TOO_MANY = 'Too many WebRTC payloads are being assembled.';
const MIB = 1024 * 1024;

/**
 * Strings stay as they are, so an expected row also shows whether a text went out unframed.
 */
const hexOf = (messages: (string | Uint8Array)[]) =>
  messages.map((message) =>
    typeof message === 'string' ? message : Buffer.from(message).toString('hex'),
  );

// The header has 17 bytes: magic, id, total, offset and kind. With a limit of 20.9, 3 bytes are
// left for data, so the 6 × 3 + 3 = 21 bytes (0x15) of the last text make seven fragments at
// offsets 0, 3 and so on up to 18 (0x12). Kind 01 marks text, 02 bytes.
test.each([
  ['a text that fits goes as it is', 'x'.repeat(20), 20, ['x'.repeat(20)]],
  [
    'bytes are always framed',
    Uint8Array.of(7, 8, 9),
    undefined,
    [`54445732 01020304 00000003 00000000 02 070809`],
  ],
  ['no bytes at all', new ArrayBuffer(0), 0, ['54445732 01020304 00000000 00000000 02']],
  [
    'a text is cut by its UTF-8 bytes',
    `${'€'.repeat(6)}abc`,
    20.9,
    ['e282ac', 'e282ac', 'e282ac', 'e282ac', 'e282ac', 'e282ac', '616263'].map(
      (data, index) =>
        `54445732 01020304 00000015 000000${(index * 3).toString(16).padStart(2, '0')} 01 ${data}`,
    ),
  ],
])('%s', (_, payload, maximumSize, expected) => {
  const messages = encodeTeamWebRtcPayload(payload, maximumSize, 0x01020304);
  expect(hexOf(messages)).toEqual(expected.map((message) => message.replaceAll(' ', '')));
});

// Each é takes 2 bytes, so the text has exactly 2 MiB. The count agrees with messages of 64 KiB
// including the header: 32 × 65,519 bytes fall short of 2,097,152, so a 33rd is needed, even
// though the caller sets no limit.
test('a message of 2 MiB passes in 33 fragments, and not a byte more', () => {
  const text = 'é'.repeat(MIB);
  const messages = encodeTeamWebRtcPayload(text, Number.POSITIVE_INFINITY, 1);
  expect(messages).toHaveLength(33);
  const decoder = new TeamWebRtcPayloadDecoder();
  expect(messages.map((message) => decoder.push(message)).at(-1)).toBe(text);
  expect(() => encodeTeamWebRtcPayload(`${text}x`, 65_536, 1)).toThrow(
    'The WebRTC payload is larger than the protocol limit.',
  );
});

// A limit of 17.5 leaves no room for data behind a 17-byte header. A text of 17 bytes still passes
// because it needs no header, while bytes always do.
test('a connection with tiny messages carries short texts only', () => {
  expect(encodeTeamWebRtcPayload('x'.repeat(17), 17.5, 1)).toEqual(['x'.repeat(17)]);
  expect(() => encodeTeamWebRtcPayload(Uint8Array.of(1), 17.5, 1)).toThrow(
    'The negotiated WebRTC message size is too small.',
  );
});

type Fragment = { id?: number; total: number; offset?: number; kind?: number; data: Uint8Array };

/**
 * The defaults describe the first fragment of binary message 1; a case overrides only what it is
 * about.
 */
function fragment({ id = 1, total, offset = 0, kind = 2, data }: Fragment): ArrayBuffer {
  const header = Buffer.alloc(17);
  header.write('TDW2');
  header.writeUInt32BE(id, 4);
  header.writeUInt32BE(total, 8);
  header.writeUInt32BE(offset, 12);
  header.writeUInt8(kind, 16);
  // Copied because a Buffer may share a larger pool of memory, and its buffer would then hold more
  // than this fragment.
  return new Uint8Array(Buffer.concat([header, data])).buffer;
}

const A = Uint8Array.of(1);
const AB = Uint8Array.of(1, 2);

// Fragments are matched by id, so message 2 may finish before message 1. Bytes come back as an
// ArrayBuffer, and an unfinished message gives undefined.
test('messages interleave, and a text between them passes at once', () => {
  const decoder = new TeamWebRtcPayloadDecoder();
  expect(decoder.push(fragment({ id: 1, total: 2, data: A }))).toBeUndefined();
  expect(decoder.push(fragment({ id: 2, total: 3, data: AB }))).toBeUndefined();
  expect(decoder.push('now')).toBe('now');
  expect(decoder.push(fragment({ id: 2, total: 3, offset: 2, data: A }))).toEqual(
    Uint8Array.of(1, 2, 1).buffer,
  );
  expect(decoder.push(fragment({ id: 1, total: 2, offset: 1, data: A }))).toEqual(
    Uint8Array.of(1, 1).buffer,
  );
});

test('a text keeps its byte order mark', () => {
  const [message = ''] = encodeTeamWebRtcPayload('\ufeff'.repeat(7), 40, 1);
  expect(new TeamWebRtcPayloadDecoder().push(message)).toBe('\ufeff'.repeat(7));
});

// The first message is one byte shorter than a header. The second is long enough for a header and
// one data byte, so its zeros fail as magic and not by length.
test.each([
  ['a message without a header', new Uint8Array(16), INVALID],
  ['another magic', new Uint8Array(18), INVALID],
  ['an unknown kind', fragment({ total: 2, kind: 3, data: A }), INVALID],
  ['a message above 2 MiB', fragment({ total: 2 * MIB + 1, data: A }), INVALID],
  ['data beyond the end', fragment({ total: 1, data: AB }), INVALID],
  ['a fragment without data', fragment({ total: 1, data: new Uint8Array(0) }), INVALID],
  ['a fragment of no message', fragment({ total: 2, offset: 1, data: A }), NOT_CONTIGUOUS],
])('refuses %s', (_, message, error) => {
  expect(() => new TeamWebRtcPayloadDecoder().push(message)).toThrow(error);
});

test('at most 16 messages are under way', () => {
  const decoder = new TeamWebRtcPayloadDecoder();
  for (let id = 0; id < 16; id++) decoder.push(fragment({ id, total: 2, data: A }));
  expect(() => decoder.push(fragment({ id: 16, total: 2, data: A }))).toThrow(TOO_MANY);
  // The first fragment of a known message only begins it again.
  expect(decoder.push(fragment({ id: 0, total: 2, data: A }))).toBeUndefined();
});

// The wait starts anew with each fragment: 30,999 is 29,999 ms after the first and still in time,
// while 60,999 is exactly 30,000 ms after the second and too late. The message is forgotten by
// then, so its last fragment counts as not contiguous.
test('a message waits 30 seconds for its next fragment', () => {
  const decoder = new TeamWebRtcPayloadDecoder();
  decoder.push(fragment({ total: 3, data: A }), 1000);
  expect(decoder.push(fragment({ total: 3, offset: 1, data: A }), 30_999)).toBeUndefined();
  const last = fragment({ total: 3, offset: 2, data: A });
  expect(() => decoder.push(last, 60_999)).toThrow(NOT_CONTIGUOUS);
});

const WHOLE = 2 * MIB;

// Four messages announce 8 MiB together but bring one byte each, so memory must not be set aside
// for the announced total.
test('a message takes the memory of what has come, however long it says it is', () => {
  const decoder = new TeamWebRtcPayloadDecoder();
  const before = process.memoryUsage().arrayBuffers;
  for (let id = 0; id < 4; id++) decoder.push(fragment({ id, total: WHOLE, data: A }));
  expect(process.memoryUsage().arrayBuffers - before).toBeLessThan(MIB);
});

/**
 * Completes a whole message after its first byte. The byte 0xff never occurs in UTF-8, so the same
 * data also makes a text fail at its end.
 */
const rest = new Uint8Array(WHOLE - 1).fill(0xff);

// Each row gives a way for messages to end and the number of whole messages that then fit again.
// Fragments without an id belong to message 1.
test.each<[string, (decoder: TeamWebRtcPayloadDecoder) => unknown, number]>([
  ['it is complete', (d) => d.push(fragment({ total: WHOLE, offset: 1, data: rest }), 0), 1],
  [
    'its text is no UTF-8',
    (d) => {
      // Begins message 1 again as a text, so that the next fragment completes it and the decoding
      // fails.
      d.push(fragment({ total: WHOLE, kind: 1, data: A }), 0);
      d.push(fragment({ total: WHOLE, kind: 1, offset: 1, data: rest }), 0);
    },
    1,
  ],
  ['a fragment is malformed', (d) => d.push(fragment({ total: 1, data: AB }), 0), 1],
  ['a fragment repeats', (d) => d.push(fragment({ total: WHOLE, offset: 9, data: A }), 0), 1],
  [
    'its kind changes',
    (d) => d.push(fragment({ total: WHOLE, offset: 1, kind: 1, data: A }), 0),
    1,
  ],
  ['it begins again, too large', (d) => d.push(fragment({ total: WHOLE + 1, data: A }), 0), 1],
  ['all are idle', (d) => d.push(fragment({ id: 9, total: 1, data: A }), 30_000), 4],
  ['the connection closes', (d) => d.reset(), 4],
])('a message gives back its memory when %s', (_, end, freed) => {
  const decoder = new TeamWebRtcPayloadDecoder();
  const begin = (id: number) => decoder.push(fragment({ id, total: WHOLE, data: A }), 0);
  // Message 1 begins twice and must count once. Four whole messages fill the limit although only a
  // byte of each has come, so the announced size is what counts, and a fifth is refused long
  // before there are 16.
  for (const id of [1, 2, 3, 4, 1]) begin(id);
  expect(() => begin(5)).toThrow(TOO_MANY);
  try {
    end(decoder);
  } catch {
    // Some messages end in an error; only what it leaves behind matters here.
  }
  // Exactly the freed number must fit and the next must fail, which catches memory given back too
  // little as well as too much.
  for (let id = 11; id < 11 + freed; id++) expect(begin(id)).toBeUndefined();
  expect(() => begin(20)).toThrow(TOO_MANY);
});
