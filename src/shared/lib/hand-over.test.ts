/*
 * Checks when a text goes out again after its first hand-over was taken, refused or failed.
 * `start` records each call of `give` that got through and leaves its promise open; the test then
 * settles it by its index, in any order.
 */
import { expect, test } from 'vitest';
import { createHandOver } from './hand-over';

type Answer = 'taken' | 'refused' | 'failed';

/** Hands over texts whose answers come in the order that the test gives. */
function start() {
  const handOver = createHandOver('Not saved');
  const given: { text: string; answer(answer: Answer): Promise<void> }[] = [];
  const update = (text: string) => {
    const done = handOver.update(
      text,
      () =>
        new Promise((resolve, reject) => {
          const answer = (answer: Answer) => {
            if (answer === 'failed') reject(new Error('No room'));
            else resolve(answer === 'taken');
            // Read only when the test answers, as `update` calls `give` before it has returned
            // this promise. Awaiting it lets the answer take effect before the next `update`.
            return done;
          };
          given.push({ text, answer });
        }),
    );
  };
  return { update, given, texts: () => given.map(({ text }) => text) };
}

test.each<[Answer, string[]]>([
  ['taken', ['a']],
  ['refused', ['a', 'a']],
  ['failed', ['a', 'a']],
])('a text that was %s goes out %j', async (answer, expected) => {
  const { update, given, texts } = start();
  update('a');
  await given[0]?.answer(answer);
  update('a');
  expect(texts()).toEqual(expected);
});

test('a late failure leaves what was handed over since, even the same text', async () => {
  const { update, given, texts } = start();
  update('a');
  update('b');
  update('a');
  await given[2]?.answer('taken');
  // The newest "a" has the same text but is another object, so this failure clears nothing. Were
  // texts compared, the next "a" would go out as a fourth entry.
  await given[0]?.answer('failed');
  update('a');
  expect(texts()).toEqual(['a', 'b', 'a']);
});
