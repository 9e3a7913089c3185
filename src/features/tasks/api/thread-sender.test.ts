import { expect, test, vi } from 'vitest';
import { referencedError } from '#/features/workspace/api/send-team-request';
import { TransportError } from '#/team-client/links/transport-error';
import { createThreadSender, untilAnswered } from './thread-sender';

const lost = () => new Error('No answer.');

const file = (uri: string, sha256 = '') => ({ uri, sha256 });

function startSender() {
  let count = 0;
  const upload = vi.fn(async ({ uri }: ReturnType<typeof file>) => ({ id: `draft of ${uri}` }));
  const discard = vi.fn(async (_id: string) => {});
  const request = vi.fn(async (_message: { clientMessageId: string }) => 'there');
  const randomId = () => `message ${++count}`;
  return {
    send: createThreadSender({ upload, discard, request, randomId }),
    upload,
    discard,
    request,
    ids: () => request.mock.calls.map(([{ clientMessageId }]) => clientMessageId.slice(-1)).join(),
  };
}

test('a message that is sent again after a lost answer is the same one until it has arrived', async () => {
  const { send, request, ids } = startSender();
  request.mockRejectedValueOnce(lost());
  await expect(send('Go', [file('a', 'abc')])).rejects.toThrow();
  await send('Go', []);
  await send('Go', [file('a', 'def')]);
  await send('Go', [file('chosen again', 'abc')]);
  await send('Go', [file('a', 'abc')]);
  expect(ids()).toBe('1,2,3,1,4');
});

test('the same words sent twice on purpose are two messages, also when both fail', async () => {
  const { send, request, ids } = startSender();
  request.mockRejectedValueOnce(lost()).mockRejectedValueOnce(lost());
  await Promise.allSettled([send('Go', []), send('Go', [])]);
  await Promise.all([send('Go', []), send('Go', [])]);
  expect(ids()).toBe('1,2,1,2');
});

test('a message that turned out to be there does not swallow the next one like it', async () => {
  const { send, request, ids } = startSender();
  request.mockRejectedValueOnce(lost());
  await expect(send('Go', [])).rejects.toThrow();
  send.forget('Go', []);
  await send('Go', []);
  expect(ids()).toBe('1,2');
});

const refusal = new TransportError('http', 'Too long.', { status: 400 });

test.each([
  ['a file can not be sent', 'upload', lost(), ['draft of a']],
  [
    'the host refuses the message',
    'request',
    referencedError('No.', null, refusal),
    ['draft of a', 'draft of b'],
  ],
  ['the answer is lost', 'request', lost(), []],
] as const)('when %s, no file stays at the host in vain', async (_, step, error, discarded) => {
  const { send, upload, discard, request } = startSender();
  if (step === 'upload')
    upload.mockResolvedValueOnce({ id: 'draft of a' }).mockRejectedValueOnce(error);
  else request.mockRejectedValueOnce(error);
  await expect(send('', [file('a'), file('b')])).rejects.toBe(error);
  expect(discard.mock.calls.flat()).toEqual(discarded);
});

test('who gets no answer asks again where that is safe, and no more once there is one', async () => {
  vi.useFakeTimers();
  const never = new Promise<string>(() => {});
  const ask = vi.fn(() => Promise.resolve('there')).mockReturnValueOnce(never);
  let isSafe = false;
  const answer = untilAnswered(ask, () => isSafe);
  await vi.advanceTimersByTimeAsync(60_000);
  expect(ask).toHaveBeenCalledTimes(1);
  isSafe = true;
  await vi.advanceTimersByTimeAsync(60_000);
  expect(await answer).toBe('there');
  expect(ask).toHaveBeenCalledTimes(2);
  vi.useRealTimers();
});
