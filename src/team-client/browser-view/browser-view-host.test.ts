/*
 * Runs the browser view host against a fake host that records, in order, the requests and channel
 * messages it gets. Each test opens a view, lets the session request settle, then plays the host's
 * side by feeding encoded messages into `receive`. What the screen was told is collected for each
 * view by name, so a test can compare both ends of the line. The shared state is rebuilt before
 * each test, and tests change it to withdraw capabilities, delay an answer or break the channel.
 */
import { beforeEach, expect, test } from 'vitest';
import {
  decodeRemoteDesktopSignalControl,
  encodeRemoteDesktopSignalBinary,
  encodeRemoteDesktopSignalControl,
  type RemoteDesktopSignalControl,
} from '#/contracts/desktop/desktop-channel';
import { encodeBrowserViewFrame } from '#/contracts/team-protocol/features/browser/browser-view';
import { sourceText } from '#/source-texts/source-text';
import {
  type BrowserViewHandle,
  type BrowserViewHost,
  createBrowserViewHost,
} from './browser-view-host';

/**
 * The reason expected whenever a view fails and the host has given no text of its own.
 */
const FAILED = sourceText('error.backend.browserViewFailed');
/**
 * The fractional width is deliberate input: the stream path must carry whole pixels, so 390.4
 * becomes 390.
 */
const options = { tabId: 'tab', namesFrames: true, cursor: true, width: 390.4, height: 700 };
/**
 * A timer runs after the pending promise callbacks, so the fake host's request and the sends that
 * follow it are done when this resolves.
 */
const settled = () => new Promise<void>((resolve) => setTimeout(resolve));

type Control = RemoteDesktopSignalControl;

/** The host's end of the line: all that it was asked, in order. */
let asked: string[];
/** What each view's screen was told. */
let told: Record<string, unknown[]>;
/**
 * Read through a function each time it is needed, so a test can replace the list before it opens a
 * view.
 */
let capabilities: string[];
/** The tab that the next answer names. */
let answeredTab: string;
/**
 * While this promise is pending, a session request stays unanswered; null lets the answer come at
 * once.
 */
let answersWait: Promise<void> | null;
/**
 * Makes `send` fail but not `request`, so a session can still be deleted over a broken channel.
 */
let channelBroken: boolean;
/**
 * Stream ids in the order they were opened. A position plus one stands for the id in `asked`,
 * which keeps expectations readable although the ids differ between runs.
 */
let streamIds: string[];
let view: BrowserViewHost;

beforeEach(() => {
  asked = [];
  told = {};
  capabilities = ['browser-view-clipboard', 'browser-view-viewport'];
  answeredTab = 'tab';
  answersWait = null;
  channelBroken = false;
  streamIds = [];
  let sessions = 0;
  view = createBrowserViewHost({
    async send(text) {
      // Thrown before anything is recorded, so a message that failed to go out never shows up in
      // `asked`.
      if (channelBroken) throw new Error('The channel is closed.');
      const { streamId, ...control } = decodeRemoteDesktopSignalControl(text);
      if (control.type === 'open') streamIds.push(streamId);
      const detail =
        control.type === 'open' ? control.path : control.type === 'text' && control.data;
      // Gives entries such as `close 1` or `text 1 {"type":"ack","sequence":1}`; `trim` removes
      // the space left when there is no detail.
      asked.push([control.type, streamIds.indexOf(streamId) + 1, detail || ''].join(' ').trim());
    },
    async request(method, path) {
      asked.push(`${method} ${path}`);
      // Only a POST creates a session. A DELETE is already recorded above and needs no answer.
      if (method !== 'POST') return null;
      sessions += 1;
      // Taken before the wait, so the number follows the order of the requests and not that of the
      // answers.
      const id = `s${sessions}`;
      await answersWait;
      return { id, tabId: answeredTab, streamPath: `${path}/${id}/stream?x=1` };
    },
    capabilities: () => capabilities,
    // Never calls back, so a queued pointer move stays put until something else flushes the queue.
    nextFrame: () => () => {},
  });
});

/**
 * Records a frame as its bare sequence number, a message as the object itself and an end as `{
 * ended: reason }`, all in one list, so their relative order is checked too.
 */
function openView(name: string, changes: object = {}): BrowserViewHandle {
  const events: unknown[] = [];
  told[name] = events;
  return view.open(
    { ...options, ...changes },
    {
      onFrame: ({ sequence }) => events.push(sequence),
      onMessage: (message) => events.push(message),
      onEnded: (reason) => events.push({ ended: reason }),
    },
  );
}

/**
 * Removes `streamId` from each member of the union separately. A plain `Omit` on the whole union
 * would keep just the properties common to all members and lose `data`, `code` and `reason`.
 */
type Answer = Control extends infer Each
  ? Each extends Control
    ? Omit<Each, 'streamId'>
    : never
  : never;

/**
 * Speaks for the stream opened last unless another id is given.
 */
function answer(control: Answer, streamId = streamIds.at(-1) ?? ''): void {
  view.receive(encodeRemoteDesktopSignalControl({ ...control, streamId } as Control));
}

/**
 * `change` runs on the encoded bytes, so a test can spoil a frame that was valid when it was
 * built.
 */
function showFrame(sequence: number, change: (bytes: Uint8Array) => void = () => {}): void {
  const frame = encodeBrowserViewFrame({ sequence, width: 9, height: 9, image: Uint8Array.of(1) });
  change(frame);
  view.receive(encodeRemoteDesktopSignalBinary(streamIds.at(-1) ?? '', frame).buffer);
}

/**
 * The wait must come before the answer: the stream id is known only once the session request has
 * returned and the `open` message has gone out.
 */
async function openReadyView(name = 'view', changes: object = {}): Promise<BrowserViewHandle> {
  const handle = openView(name, changes);
  await settled();
  answer({ type: 'opened' });
  return handle;
}

test('a view asks for what the host offers and the screen wants', async () => {
  const handle = openView('view');
  await settled();
  // Comes while the view has no remote handle yet, so the copy must not reach the channel.
  handle.input([{ type: 'copy' }]);
  answer({ type: 'text', data: '{"type":"copyTooLarge"}' });
  // `frameAck=1` comes from `namesFrames`, `cursor=1` from the options, and `viewport` from the
  // size together with the host's capability. The context menu capability is absent from the list,
  // and so nothing about it is in the path.
  expect(asked, 'nothing goes before the host has confirmed').toEqual([
    'POST /v1/browser/view/sessions',
    'open 1 /v1/browser/view/sessions/s1/stream?x=1&frameAck=1&cursor=1&viewport=390x700',
  ]);
  // The message that arrived before `opened` was not passed on either.
  expect(told.view).toEqual([]);

  answer({ type: 'opened' });
  answer({ type: 'text', data: '{"type":"copied","text":"a"}' });
  answer({ type: 'text', data: '{"type":"cursor","cursor":"text"}' });
  // A message of an unknown type is skipped without ending the view, whereas a known type with
  // missing fields ends it, as a later test shows.
  answer({ type: 'text', data: '{"type":"news"}' });
  expect(told.view).toEqual([
    { type: 'copied', text: 'a' },
    { type: 'cursor', cursor: 'text' },
  ]);
});

// Frame 1 goes to the screen; 2 waits and is overwritten by 3. Finishing 1 acknowledges it and
// shows 3. Finishing 3 undrawn sends no acknowledgement and leaves the screen free, so 4 is shown
// as soon as it arrives.
test('the screen gets one frame at a time, and the newest next', async () => {
  const handle = await openReadyView();
  for (const sequence of [1, 2, 3]) showFrame(sequence);
  expect(told.view).toEqual([1]);
  handle.frameDone(1, true);
  handle.frameDone(3, false);
  showFrame(4);
  expect(told.view).toEqual([1, 3, 4]);
  expect(asked.filter((step) => step.includes('ack'))).toEqual([
    'text 1 {"type":"ack","sequence":1}',
  ]);
});

test('what the person did goes out before the next frame is asked for', async () => {
  const handle = await openReadyView();
  const move = { type: 'pointer', action: 'move', button: 'left', x: 0.5, y: 0.5 } as const;
  asked = [];
  handle.input([{ ...move, clickCount: 1, deltaX: 0, deltaY: 0, modifiers: 0 }]);
  // A move only waits in the queue, since the fake display frame never comes.
  expect(asked).toEqual([]);
  // `frameDone` flushes the queue before it acknowledges. In the opposite order the host could
  // send its next frame without having seen the move.
  handle.frameDone(1, true);
  expect(asked).toEqual([
    expect.stringContaining('"action":"move"'),
    'text 1 {"type":"ack","sequence":1}',
  ]);
});

test('the host gets only the input that it understands', async () => {
  capabilities = [];
  const handle = await openReadyView('view', { namesFrames: false });
  asked = [];
  const click = { type: 'pointer', action: 'down', button: 'left', x: 0.5, y: 0.5 } as const;
  const rest = { clickCount: 1, deltaX: 0, deltaY: 0, modifiers: 0 };
  // The paste is dropped because the host lacks the clipboard capability, and the second input
  // because 1.5 lies outside the page. The third goes out without its `sequence`, as this view
  // does not name frames.
  handle.input([
    { type: 'paste', text: 'secret' },
    { ...click, ...rest, x: 1.5 },
    { ...click, ...rest, sequence: 7 },
  ]);
  // Flushes the queue but adds no acknowledgement, because `namesFrames` is false; the click
  // therefore remains the single entry.
  handle.frameDone(1, true);
  expect(asked).toHaveLength(1);
  expect(JSON.parse(asked[0]?.slice('text 1 '.length) ?? '')).toEqual({ ...click, ...rest });
});

test('a second view takes the place of the first', async () => {
  const first = await openReadyView('first');
  asked = [];
  const second = await openReadyView('second');
  // The handle of a replaced view does nothing any more: neither this copy nor the `close` below
  // may touch the second view.
  first.input([{ type: 'copy' }]);
  first.close();
  showFrame(1);
  // The replaced view hears of its end once, with null because there is no failure to report. The
  // frame reaches the second view alone.
  expect(told).toEqual({ first: [{ ended: null }], second: [1] });
  expect(asked.filter((step) => /^(close|DELETE)/.test(step))).toEqual([
    'close 1',
    'DELETE /v1/browser/view/sessions/s1',
  ]);

  // A view closed by its own screen gets no `onEnded`, so `told.second` still holds just the
  // frame.
  second.close();
  await settled();
  expect(asked.slice(-2)).toEqual(['close 2', 'DELETE /v1/browser/view/sessions/s2']);
  expect([told.second, view.isOpen()]).toEqual([[1], false]);
});

// Code 1000 is a normal close and gives null, 1006 an abnormal one and gives the general failure;
// a reason from the host is passed on unchanged. Anything that cannot be decoded ends the view as
// a failure. In every row the session must still be deleted.
test.each<[string, () => void, string | null]>([
  ['the host closes it', () => answer({ type: 'close', code: 1000 }), null],
  ['the host goes away', () => answer({ type: 'close', code: 1006 }), FAILED],
  ['the host says why', () => answer({ type: 'close', reason: 'Tab closed.' }), 'Tab closed.'],
  ['the host fails', () => answer({ type: 'error' }), FAILED],
  ['a frame is none', () => showFrame(1, (bytes) => bytes.fill(0, 0, 4)), FAILED],
  ['a message is none', () => answer({ type: 'text', data: '{"type":"copied"}' }), FAILED],
  ['the channel carries something else', () => view.receive('{}'), FAILED],
])('a view ends and leaves no session when %s', async (_, happen, reason) => {
  await openReadyView();
  asked = [];
  happen();
  await settled();
  expect(told.view).toEqual([{ ended: reason }]);
  expect(asked.at(-1)).toBe('DELETE /v1/browser/view/sessions/s1');
  expect(view.isOpen()).toBe(false);
});

test('messages of another stream change nothing', async () => {
  await openReadyView();
  // An id that no view has opened: the close must not end the view that is running.
  answer({ type: 'close' }, '0'.repeat(32));
  expect(told.view).toEqual([]);
});

test('an input that cannot be sent ends the view', async () => {
  const handle = await openReadyView();
  // Only the channel is broken, so the failed send ends the view while the DELETE still goes
  // through.
  channelBroken = true;
  handle.input([{ type: 'copy' }]);
  await settled();
  expect(told.view).toEqual([{ ended: FAILED }]);
  expect(asked.at(-1)).toBe('DELETE /v1/browser/view/sessions/s1');
});

test('a lost connection ends the view, and the host is left alone', async () => {
  const handle = await openReadyView();
  asked = [];
  channelBroken = true;
  handle.input([{ type: 'copy' }]);
  // Called before the failed send has been handled, so this reason is the one the listener hears;
  // the later failure finds the view already ended. No DELETE is sent because the connection
  // itself is gone.
  view.disconnect('The server is gone.');
  await settled();
  expect([told.view, asked]).toEqual([[{ ended: 'The server is gone.' }], []]);
});

test.each<[string, (handle: BrowserViewHandle) => void, unknown[]]>([
  ['the screen has closed it', (handle) => handle.close(), []],
  ['the connection was lost', () => view.disconnect(null), [{ ended: null }]],
])('a session that comes after %s is given back', async (_, happen, expected) => {
  let comes = () => {};
  // Holds back the session until `comes` is called, so that the view ends while its request is
  // still under way.
  answersWait = new Promise((resolve) => {
    comes = resolve;
  });
  happen(openView('view'));
  comes();
  await settled();
  // No `open` stands between the two: a session that arrives too late is deleted without a stream
  // ever being started.
  expect(asked).toEqual(['POST /v1/browser/view/sessions', 'DELETE /v1/browser/view/sessions/s1']);
  // The screen's own close stays silent, while a lost connection is reported even though the view
  // had never become ready.
  expect(told.view).toEqual(expected);
});

test('a session of another tab is given back', async () => {
  // The host answers with a session for a tab that was not asked for; the view has to end and
  // return it instead of showing the wrong page.
  answeredTab = 'other';
  openView('view');
  await settled();
  expect(told.view).toEqual([{ ended: sourceText('error.remote.browserViewChanged') }]);
  expect(asked.at(-1)).toBe('DELETE /v1/browser/view/sessions/s1');
});
