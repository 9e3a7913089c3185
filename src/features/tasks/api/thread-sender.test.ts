/*
 * Checks what becomes of uploaded files when sending fails, and when a request without an answer
 * is repeated. The sender gets mocked steps, so that a failure can be placed in the upload or in
 * the request, and the discarded drafts are then compared.
 */
import { expect, test, vi } from 'vitest';
import { referencedError } from '#/features/workspace/api/send-team-request';
import { TransportError } from '#/team-client/links/transport-error';
import { createThreadSender, untilAnswered } from './thread-sender';

const lost = () => new Error('No answer.');
const file = (uri: string) => ({ uri, id: uri, name: uri, mimeType: '', size: 1, sha256: '' });

const refusal = new TransportError('http', 'Too long.', { status: 400 });

// A refusal settles that the message isn't stored, so both drafts go. A lost answer leaves that
// open, and discarding could take files from a stored message.
test.each([
  ['a file can not be sent', 'upload', lost(), ['draft of a']],
  [
    'the server refuses the message',
    'request',
    referencedError('No.', null, refusal),
    ['draft of a', 'draft of b'],
  ],
  ['the answer is lost', 'request', lost(), []],
] as const)('when %s, no file stays at the server in vain', async (_, step, error, discarded) => {
  const upload = vi.fn(async ({ uri }: ReturnType<typeof file>) => ({ id: `draft of ${uri}` }));
  const discard = vi.fn(async (_id: string) => {});
  const request = vi.fn(async () => 'there');
  const send = createThreadSender({ upload, discard, request });
  if (step === 'upload')
    upload.mockResolvedValueOnce({ id: 'draft of a' }).mockRejectedValueOnce(error);
  else request.mockRejectedValueOnce(error);
  const message = { clientMessageId: 'm', text: '', files: [file('a'), file('b')] };
  await expect(send(message)).rejects.toBe(error);
  expect(discard.mock.calls.flat()).toEqual(discarded);
});

test('who gets no answer asks again where that is safe, and no more once there is one', async () => {
  vi.useFakeTimers();
  const never = new Promise<string>(() => {});
  const ask = vi.fn(() => Promise.resolve('there')).mockReturnValueOnce(never);
  let isSafe = false;
  const answer = untilAnswered(ask, () => isSafe);
  // Seven ticks of 8000 ms pass within the minute, and each is skipped while repeating isn't safe.
  await vi.advanceTimersByTimeAsync(60_000);
  expect(ask).toHaveBeenCalledTimes(1);
  isSafe = true;
  // The tick at 64,000 ms asks again; its answer ends the interval, so the count stays at two.
  await vi.advanceTimersByTimeAsync(60_000);
  expect(await answer).toBe('there');
  expect(ask).toHaveBeenCalledTimes(2);
  vi.useRealTimers();
});
