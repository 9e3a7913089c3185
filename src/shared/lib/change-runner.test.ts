/*
 * Puts the change runner through lost, late and refused answers, and checks that a change still
 * happens once. Two small fake servers, one that makes things and one with a switch, carry out a
 * request before they lose its answer, so the runner has to find out what became of it. The other
 * tests hand it bare functions as requests and looks. Time is faked throughout, so a wait passes
 * only when a test moves the clock.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { TransportError } from '#/team-client/links/transport-error';
import { type ChangeRules, createChangeRunner, isInTheWay, type Running } from './change-runner';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());
/**
 * The async variant lets promise callbacks run between timers; the runner needs them to get from a
 * timeout to its look.
 */
const pass = (seconds = 0) => vi.advanceTimersByTimeAsync(seconds * 1000);

const FAILURES = {
  lost: new TransportError('disconnected', 'Gone.'),
  refused: new TransportError('http', 'No.', { status: 400 }),
  unsent: new TransportError('disconnected', 'Not there.', { unsent: true }),
};
const never = new Promise<never>(() => {});

type Request = 'answered' | 'silent' | keyof typeof FAILURES;
type Look = 'answered' | 'silent' | 'lost';

/** A server on which the user makes one thing. What is not scripted works. */
function startServer(requests: Request[], looks: Look[]) {
  const things: string[] = [];
  let running: Running = new Set();
  const runner = createChangeRunner((next) => {
    running = next;
  });

  // "refused" and "unsent" throw before anything is made, "silent" and "lost" act after it: those
  // two leave a thing behind that the user has not heard of.
  const make = (text: string) => async () => {
    const fate = requests.shift() ?? 'answered';
    if (fate === 'refused' || fate === 'unsent') throw FAILURES[fate];
    things.push(text);
    if (fate === 'silent') await never;
    if (fate === 'lost') throw FAILURES.lost;
  };
  const hasHappened = async () => {
    const fate = looks.shift() ?? 'answered';
    if (fate === 'silent') await never;
    if (fate === 'lost') throw FAILURES.lost;
    return things.length > 0;
  };
  const press = async (text: string) => {
    const amend = async () => {
      things[0] = text;
    };
    const outcome = runner.run(make(text), { hasHappened, amend });
    // 20 seconds for the answer and 10 for the look are the longest that a press takes in these
    // scripts, so the outcome is there before it is awaited.
    await pass(30);
    return outcome;
  };
  return { things, press, isBusy: () => isInTheWay(running) };
}

test.each([
  ['has the time for it', 70, 70],
  ['is found though its answer is lost', null, 40],
])('what may take a server longer %s', async (_, answeredAfter, seconds) => {
  const answer =
    answeredAfter === null
      ? never
      : new Promise((resolve) => setTimeout(resolve, answeredAfter * 1000));
  // A mock records a call before it runs its body, so the second look already counts 2. Without an
  // answer, the looks at 20 and 40 seconds say false and true, which ends it at 40; otherwise they
  // say false, and the answer ends it at 70.
  const hasHappened = vi.fn(() => answer === never && hasHappened.mock.calls.length === 2);
  const ended = vi.fn();
  createChangeRunner(() => {})
    .run(() => answer, { hasHappened, answerMs: 120_000 })
    .then(ended);
  await pass(seconds - 1);
  expect(ended).not.toHaveBeenCalled();
  await pass(1);
  expect(ended).toHaveBeenCalledWith('done');
});

// The number is the press that works. In "nobody can tell for a while", press 1 makes draft 1 and
// loses both answer and look, presses 2 and 3 fail at their look and keep the doubt, and press 4
// finds the thing and amends it to draft 4.
test.each<[string, Request[], Look[], number]>([
  ['the answer comes', ['answered'], [], 1],
  ['only the answer gets lost', ['lost'], [], 1],
  ['the answer never comes', ['silent'], [], 1],
  ['the look fails as well', ['lost'], ['lost'], 2],
  ['the look never ends', ['silent'], ['silent'], 2],
  ['nobody can tell for a while', ['lost'], ['lost', 'silent', 'lost'], 4],
  ['the server refuses', ['refused'], [], 2],
  ['the request never leaves', ['unsent', 'unsent'], [], 3],
  ['it is refused, and then its answer gets lost', ['refused', 'lost'], ['lost'], 3],
])('pressed until it worked, a thing is there once: %s', async (_, requests, looks, presses) => {
  const { things, press, isBusy } = startServer(requests, looks);
  for (let number = 1; number < presses; number += 1) {
    expect(await press(`draft ${number}`)).toHaveProperty('error');
    expect(isBusy()).toBe(false);
  }
  const last = `draft ${presses}`;
  expect(await press(last)).toBe('done');
  expect(things).toEqual([last]);
});

/** One change after another of a switch on a server that can be away. */
function startSwitch() {
  const server = { isOn: false, isAway: false };
  const runner = createChangeRunner(() => {});
  const turn = async (isOn: boolean) => {
    const send = vi.fn(async () => {
      server.isOn = isOn;
      if (server.isAway) throw FAILURES.lost;
    });
    const hasHappened = async () => {
      if (server.isAway) throw FAILURES.lost;
      return server.isOn === isOn;
    };
    return [await runner.run(send, { hasHappened }), send.mock.calls.length];
  };
  return { server, turn };
}

test('after a lost answer, the same is not sent again, and the opposite is', async () => {
  const { server, turn } = startSwitch();
  server.isAway = true;
  await turn(true);
  server.isAway = false;
  // The look of the earlier press finds the switch on, and so does the look of this one, so
  // nothing is sent.
  expect(await turn(true)).toEqual(['done', 0]);

  server.isAway = true;
  await turn(false);
  server.isAway = false;
  // The lost change to off is found as well, but this press's own look says no, so it goes out.
  expect(await turn(true)).toEqual(['done', 1]);
  expect(server.isOn).toBe(true);
});

test('an answer that comes too late still counts for the next press', async () => {
  const runner = createChangeRunner(() => {});
  // The look says no throughout, so only the answer at 25 seconds, five after the timeout, can
  // tell the second press that the change was made.
  const rules: ChangeRules = { hasHappened: () => false, amend: vi.fn() };
  const send = vi.fn(() => new Promise((answer) => setTimeout(answer, 25_000)));
  const first = runner.run(send, rules);
  await pass(20);
  expect(await first).toMatchObject({ error: { name: 'TimeoutError' } });
  await pass(5);
  expect(await runner.run(send, rules)).toBe('done');
  expect(send).toHaveBeenCalledOnce();
  expect(rules.amend).toHaveBeenCalledOnce();
});

test('what a server makes after the connection has gone is not made again', async () => {
  const runner = createChangeRunner(() => {});
  let isThere = false;
  const send = vi.fn(() => Promise.reject(FAILURES.lost));
  // With the usual 20 seconds, a lost answer and a look that says no would settle that nothing was
  // made. The 120 keep the request in doubt, so the next press looks before it sends.
  const rules = { hasHappened: () => isThere, answerMs: 120_000 };
  expect(await runner.run(send, rules)).toHaveProperty('error');
  isThere = true;
  expect(await runner.run(send, rules)).toBe('done');
  expect(send).toHaveBeenCalledOnce();
});

test.each([
  ['what somebody else was first to take away is gone', true, 'done'],
  ['what the server keeps is not', false, { error: FAILURES.refused }],
])('%s', async (_, isGone, outcome) => {
  const runner = createChangeRunner(() => {});
  // A refusal is put to `isGone`: true turns it into a success, false hands on the same error.
  const refuse = () => Promise.reject(FAILURES.refused);
  expect(await runner.run(refuse, { isGone: () => isGone })).toEqual(outcome);
});

test('what is slow by nature has all the time it needs', async () => {
  const runner = createChangeRunner(() => {});
  const outcome = runner.run(() => new Promise((answer) => setTimeout(answer, 300_000)));
  await pass(300);
  expect(await outcome).toBe('done');
});

test('things are changed side by side, and each of them once at a time', async () => {
  let running: Running = new Set();
  const runner = createChangeRunner((next) => {
    running = next;
  });
  const send = vi.fn(() => pass(1));
  const press = (about?: string) => runner.run(send, { about });
  // Only the first "a" and "b" go out: the second "a" meets the first, and the press without
  // `about` meets both.
  const presses = [press('a'), press('a'), press('b'), press()];
  // Within the press, or a browser opens no page.
  expect(send).toHaveBeenCalledTimes(2);
  expect([isInTheWay(running, 'b'), isInTheWay(running, 'c'), isInTheWay(running)]).toEqual([
    true,
    false,
    true,
  ]);
  expect(await Promise.all(presses)).toEqual(['done', 'dropped', 'done', 'dropped']);

  const alone = press();
  expect(isInTheWay(running, 'a')).toBe(true);
  expect(await press('a')).toBe('dropped');
  expect(await alone).toBe('done');
  expect(isInTheWay(running)).toBe(false);
});

test('a second tap makes no second copy, and a failed one can be tried again at once', async () => {
  const runner = createChangeRunner(() => {});
  const send = vi.fn(() => Promise.resolve());
  const copy = () => runner.run(send, { about: 'mira', addsOne: true });
  send.mockRejectedValueOnce(FAILURES.refused);
  expect(await copy()).toEqual({ error: FAILURES.refused });
  expect(await copy()).toBe('done');
  // The clock has not moved since the last copy, so this falls within the second of a double tap.
  expect(await copy()).toBe('dropped');
  await pass(2);
  expect(await copy()).toBe('done');
});

test.each([
  ['soon after a lost answer, the copy that is there is the one', 50, 1],
  ['later on, it takes one more', 70, 2],
])('%s', async (_, seconds, copies) => {
  const runner = createChangeRunner(() => {});
  const looks = vi.fn(() => true).mockReturnValueOnce(false);
  const send = vi.fn(() => Promise.resolve()).mockRejectedValueOnce(FAILURES.lost);
  // The first press fails with a look that says no, and the long `answerMs` keeps the doubt. After
  // 50 seconds the next look says yes and the empty `amend` runs; after 70 the doubt is too old,
  // and `send` goes out again.
  const copy = () =>
    runner.run(send, { hasHappened: looks, amend() {}, addsOne: true, answerMs: 120_000 });
  expect(await copy()).toHaveProperty('error');
  await pass(seconds);
  expect(await copy()).toBe('done');
  expect(send).toHaveBeenCalledTimes(copies);
});
