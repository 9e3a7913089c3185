/*
 * Feeds the decoders records that are valid but for a small change, and compares the decoded value
 * or the exact error. The base records sit on several limits on purpose, so that the accepted
 * cases prove the edges and the refused ones step just past them. Optional members, dropped extras
 * and the order of checks within a member are covered too.
 */
import { expect, test } from 'vitest';
import {
  decodeAckInput,
  decodeDownloadUrl,
  decodeReplyInput,
  decodeReplyResult,
  decodeUpdatePreferences,
  decodeUpdateReport,
} from './mailbox-worker-records';

/**
 * 64 small hexadecimal digits, which serve both as an object's key and as an event id because the
 * same pattern tests both.
 */
const key = '0a'.repeat(32);

/**
 * An empty file is allowed, so `plainBytes` may be 0, whereas `cipherBytes` must be at least 1.
 */
const download = {
  url: 'https://files.example/1',
  key,
  chunkSizeBytes: 67_108_864,
  cipherBytes: 16,
  plainBytes: 0,
  name: 'pot.png',
  mimeType: 'image/png',
  expiresAt: 1,
};
const reply = { messageId: 'a'.repeat(26), kind: 'final', text: '' };
/**
 * The day is no real date, yet it passes because only its form is tested. `completed` and
 * `running` stand at their highest accepted values.
 */
const activity = {
  kind: 'activity',
  day: '2024-13-45',
  completed: 1_000_000,
  failed: 0,
  running: 100_000,
  waiting: 0,
  agents: 3,
  currentVersion: '1.2.3-beta.1',
  availableVersion: null,
};

// The kind is read first and decides which members are read next, so those of another kind are
// dropped without being checked.
test('a report holds the fields of its kind alone', () => {
  expect(decodeUpdateReport({ ...activity, eventId: key, version: '9.9.9' })).toEqual(activity);
  expect(decodeUpdateReport({ ...activity, kind: 'failure', eventId: key })).toEqual({
    kind: 'failure',
    eventId: key,
  });
});

test.each([
  ['no failure', { status: 'failed' }, { status: 'failed' }],
  ['null as failure', { status: 'failed', failureCode: null }, { status: 'failed' }],
  [
    'a failure beside another status',
    { status: 'delivered', failureCode: 'quota' },
    { status: 'delivered', failureCode: 'quota' },
  ],
])('a status report with %s passes', (_, value, report) => {
  // The strict comparison matters: `toEqual` would also accept a `failureCode` that is present but
  // undefined.
  expect(decodeAckInput(value)).toStrictEqual(report);
});

test('what may be missing is filled in', () => {
  expect(decodeReplyInput(reply)).toEqual({ ...reply, attachments: [] });
  const result = { sent: true, attachedFiles: 0, linkedFiles: 0 };
  expect(decodeReplyResult(result)).toEqual({ ...result, skipped: null });
  expect(decodeDownloadUrl(download)).toEqual(download);
});

// Where text has both a length limit and a form, the length speaks first. An event id of 65
// characters is therefore "not valid text", while one of 63 fits the limit of 64 and fails as
// "Invalid event id." A download key has no separate length check, so 65 characters give the same
// message as capitals do.
test.each([
  ['status is not a known value.', decodeAckInput, { status: 'received' }],
  ['The url is not https.', decodeDownloadUrl, { ...download, url: 'http://files.example/1' }],
  ['url is not valid text.', decodeDownloadUrl, { ...download, url: 'https://'.padEnd(8193, 'a') }],
  ['The key is not valid.', decodeDownloadUrl, { ...download, key: key.toUpperCase() }],
  ['The key is not valid.', decodeDownloadUrl, { ...download, key: `${key}0` }],
  ['The key is not valid.', decodeDownloadUrl, { ...download, key: undefined }],
  ['chunkSizeBytes is not a valid number.', decodeDownloadUrl, { ...download, chunkSizeBytes: 0 }],
  [
    'chunkSizeBytes is not a valid number.',
    decodeDownloadUrl,
    { ...download, chunkSizeBytes: 67_108_865 },
  ],
  ['cipherBytes is not a valid number.', decodeDownloadUrl, { ...download, cipherBytes: 0 }],
  [
    'attachments is not a valid list.',
    decodeReplyInput,
    { ...reply, attachments: Array(21).fill(0) },
  ],
  ['attachment is not a valid number.', decodeReplyInput, { ...reply, attachments: [0, 1.5] }],
  ['text is not valid text.', decodeReplyInput, { ...reply, text: 'x'.repeat(100_001) }],
  ['skipped is not a known value.', decodeReplyResult, { sent: false, skipped: '' }],
  ['software is not true or false.', decodeUpdatePreferences, { daily: true, urgent: true }],
  ['update report is not an object.', decodeUpdateReport, null],
  ['kind is not a known value.', decodeUpdateReport, {}],
  ['Invalid version.', decodeUpdateReport, { kind: 'software', version: '1.2' }],
  ['Invalid version.', decodeUpdateReport, { kind: 'software', version: '1.2.3.4' }],
  [
    'version is not valid text.',
    decodeUpdateReport,
    { kind: 'software', version: `1.2.3-${'a'.repeat(59)}` },
  ],
  ['version is not valid text.', decodeUpdateReport, { ...activity, availableVersion: undefined }],
  ['Invalid report day.', decodeUpdateReport, { ...activity, day: '2024-1-1' }],
  ['completed is not a valid number.', decodeUpdateReport, { ...activity, completed: 1_000_001 }],
  ['running is not a valid number.', decodeUpdateReport, { ...activity, running: 100_001 }],
  ['Invalid event id.', decodeUpdateReport, { kind: 'approval', eventId: key.slice(1) }],
  ['eventId is not valid text.', decodeUpdateReport, { kind: 'approval', eventId: `${key}0` }],
])('"%s" is what the first bad field says', (message, decode, value) => {
  // Matching the whole message is stricter than passing a string to `toThrow`, which would be
  // content with a part of it.
  expect(() => decode(value)).toThrow(
    expect.objectContaining({ name: 'MailboxWireError', message }),
  );
});
