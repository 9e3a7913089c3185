/*
 * Plays user choices against a make-believe server and checks what a message shows meanwhile. The
 * first test lets two phones choose, send, fail and read lists in a random order, and compares
 * both with the server at the end. The second follows one failing choice and one failing removal
 * through to their alerts. The pending choices live in one store for the whole module, so the
 * tests keep their messages apart by serverId and id.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { ConversationReaction } from '#/contracts/conversation/message-reactions';
import { openAlerts } from '#/platform/system-alert.web';
import { seededRandom } from '#/shared/lib/seeded-random';
import {
  LIST_MS,
  pendingReaction,
  type ReactedMessage,
  reactToMessage,
  settleReaction,
  shownReactions,
} from './pending-reactions';

// The timeout of LIST_MS must not run by itself: the tests decide when time passes.
beforeEach(() => vi.useFakeTimers());
afterEach(() => vi.useRealTimers());

const byUser = (emoji?: string): ConversationReaction[] =>
  emoji ? [{ emoji, actor: { kind: 'user' } }] : [];

const shownOn = (message: ReactedMessage) =>
  shownReactions(message.reactions, pendingReaction(message)).map(({ emoji }) => emoji);

/** The same user with two phones. Each step happens as late as chance wants, and some requests fail. */
async function playOnTwoPhones(chance: () => number) {
  // The server's one truth, shared by both phones.
  let held = byUser('🎉');
  // Each phone gets its own serverId, though the server is the same: both use one store, and with
  // equal keys they would see each other's pending choice.
  const phones = ['first', 'second'].map((serverId) => ({
    message: { serverId, id: 'message', reactions: held },
    choice: undefined as { emoji?: string } | undefined,
    /** What the server was asked last. */
    asked: undefined as { emoji?: string } | undefined,
    requests: [] as (() => void)[],
    answers: [] as (() => void)[],
    lists: [] as ConversationReaction[][],
  }));
  type Phone = (typeof phones)[number];

  // Each choice is a new object, so that two choices of the same emoji can still be told apart by
  // identity.
  const choose = (phone: Phone) => {
    const choice = { emoji: ['👍', '❤️', undefined][Math.floor(chance() * 3)] };
    phone.choice = choice;
    const send = (emoji?: string) =>
      new Promise<void>((resolve, reject) => {
        // Arrival and answer are separate steps: the server may already hold the emoji, and its
        // list may be read, before the phone hears that the request got through.
        phone.requests.push(() => {
          phone.asked = choice;
          // A refused request leaves the held reactions as they are and sends out no list.
          if (chance() < 0.3) {
            phone.answers.push(() => reject(new Error('The host is busy.')));
            return;
          }
          held = byUser(emoji);
          for (const { lists } of phones) lists.push(held);
          phone.answers.push(resolve);
        });
      });
    // The promise also resolves after a failure, so this runs either way. A latest choice that the
    // server was never asked for stays set, and fails the check at the end.
    void reactToMessage(phone.message, choice.emoji, send).then(() => {
      if (phone.choice === choice && phone.asked === choice) phone.choice = undefined;
    });
  };
  // Lists are read in the order they were sent. With four waiting and a chance of 0.5, two are
  // taken and the second one counts.
  const readList = (phone: Phone) => {
    // A busy phone reads only the last of several; an equal one changes nothing.
    const latest = phone.lists.splice(0, Math.ceil(chance() * phone.lists.length)).at(-1);
    if (!latest || latest[0]?.emoji === phone.message.reactions[0]?.emoji) return;
    phone.message = { ...phone.message, reactions: latest };
  };
  // The order matters: choose stands last, so that the closing rounds can leave it out with count
  // % 3.
  const steps = [
    (phone: Phone) => phone.requests.shift()?.(),
    (phone: Phone) => phone.answers.shift()?.(),
    readList,
    choose,
  ];
  const take = async (phone: Phone, step = steps[Math.floor(chance() * steps.length)]) => {
    step?.(phone);
    // Lets waiting promises run without moving the clock, so no timeout of LIST_MS fires before
    // the play is over.
    await vi.advanceTimersByTimeAsync(0);
    // Does what the effect in useShownReactions does for a row on the screen.
    settleReaction(phone.message);
    expect(phone.requests.length + phone.answers.length, 'one at a time').toBeLessThan(2);
    if (phone.choice) {
      expect(shownOn(phone.message), 'the latest choice stays').toEqual(
        byUser(phone.choice.emoji).map(({ emoji }) => emoji),
      );
    }
  };

  for (let count = 0; count < 30; count += 1) {
    for (const phone of phones) await take(phone);
  }
  // No new choices from here on: requests, answers and lists take turns until nothing is under
  // way.
  for (let count = 0; count < 30; count += 1) {
    for (const phone of phones) await take(phone, steps[count % 3]);
  }
  // A list equal to the shown one is skipped above, so its choice is not settled by it. The
  // timeout has to clear that one.
  await vi.advanceTimersByTimeAsync(LIST_MS);
  for (const { choice } of phones) expect(choice, 'no choice is left behind').toBeUndefined();
  return { held, phones };
}

test('two phones end with what the server has, however their choices cross', async () => {
  for (let run = 0; run < 300; run += 1) {
    // The seed comes from the run's number, so a failing run can be played again exactly.
    const { held, phones } = await playOnTwoPhones(seededRandom(`reactions ${run}`));
    const emoji = held.map((reaction) => reaction.emoji);
    expect(phones.map(({ message }) => shownOn(message), `run ${run}`)).toEqual([emoji, emoji]);
  }
});

test('a choice leaves the agents’ reactions alone, and a failed one is taken back and told', async () => {
  const byAgent: ConversationReaction = { emoji: '✅', actor: { kind: 'agent', agentId: 'mira' } };
  const message = { serverId: 'host', id: 'message', reactions: [byAgent, ...byUser('👍')] };
  const alertsBefore = openAlerts.current().length;
  const failure = Promise.reject(new Error('The host is busy.'));
  const reaction = reactToMessage(message, '🚀', () => failure);
  // Looked at before the promise is awaited: the choice shows at once, in front of the agent's
  // reaction and in place of the user's old one.
  expect(shownOn(message)).toEqual(['🚀', '✅']);
  expect(shownOn({ ...message, serverId: 'another host' })).toEqual(['✅', '👍']);
  await reaction;
  expect(shownOn(message)).toEqual(['✅', '👍']);
  expect(openAlerts.current().slice(alertsBefore)).toMatchObject([
    { title: 'Could not send your reaction' },
  ]);
  await reactToMessage(message, undefined, () => failure);
  expect(openAlerts.current().slice(alertsBefore + 1)).toMatchObject([
    { title: 'Could not remove your reaction' },
  ]);
});
