/*
 * Checks the browser of a host from the side of a phone and from the inside. One platform and one
 * signed-in phone serve all the tests, which also share the host's `Browser`, so tabs and sign-ins
 * outlive the test that made them. The first test goes through the real stream between phone and
 * host, the second puts a `ViewStream` on a tab with callbacks of its own, and the third compares
 * pages opened for different agents.
 */
import { loadImage } from '@napi-rs/canvas';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { BROWSER_PROFILES_ROUTES } from '#/contracts/team-protocol/features/browser/browser-profiles-v1';
import type { BrowserViewHostMessage } from '#/contracts/team-protocol/features/browser/browser-view-messages';
import {
  createBrowserViewHost,
  type LiveViewFrame,
} from '#/team-client/browser-view/browser-view-host';
import {
  namedKeyInputs,
  selectAllInputs,
  typedTextInputs,
} from '#/team-client/browser-view/live-view-keys';
import { type DevelopmentPlatform, startPlatform } from '../../platform';
import { HOSTS } from '../../sample/hosts';
import { AppPhone } from '../app-phone';
import { sampleFile } from '../sample/files';
import { Browser } from './browser';
import { ViewStream } from './view-stream';

let platform: DevelopmentPlatform;
let phone: AppPhone;
let capabilities: string[];

beforeAll(async () => {
  platform = await startPlatform({});
  phone = await AppPhone.signIn(platform.accountOrigin, HOSTS.studio.hostId);
  // Connecting is tried again until it succeeds, as the host may not be reachable at once.
  capabilities = await vi.waitFor(async () => (await phone.connect()).capabilities);
});

afterAll(async () => {
  await phone.peer.dispose();
  await platform.close();
});

const still = { deltaX: 0, deltaY: 0, modifiers: 0, clickCount: 1, button: 'left' } as const;

const browser = () => {
  const host = platform.hosts.get(HOSTS.studio.hostId);
  if (!host) throw new Error('The host does not run.');
  return host.state.of(Browser);
};

/** A click in the middle of something, as a phone sends it. */
async function clickOn(tabId: string, selector: string) {
  const page = await browser().tab(tabId).page();
  const box = await page.locator(selector).boundingBox();
  const size = page.viewportSize();
  if (!box || !size) throw new Error(`There is no ${selector}.`);
  // Positions travel as fractions of the viewport, so they hold whatever size the phone shows. A
  // box at x 100 with a width of 200 in a viewport 800 wide gives 200 / 800 = 0.25.
  const x = (box.x + box.width / 2) / size.width;
  const y = (box.y + box.height / 2) / size.height;
  // The move comes first, so the pointer is already over the element when the button goes down.
  return (['move', 'down', 'up'] as const).map(
    (action) => ({ type: 'pointer', action, x, y, ...still }) as const,
  );
}

test('a person sees a tab and types into it', async () => {
  const views = createBrowserViewHost({
    send: (data) => phone.peer.sendHostStreamData(data),
    request: (method, path, body = {}) => phone.call(method, path, { body }),
    capabilities: () => capabilities,
  });
  // Set before the view opens, so that its first data already finds a receiver.
  phone.onStreamData = (data) => views.receive(data);

  const frames: LiveViewFrame[] = [];
  const messages: BrowserViewHostMessage[] = [];
  const ended = vi.fn();
  const options = { tabId: 'tab-trains', namesFrames: true, cursor: true, width: 800, height: 600 };
  const view = views.open(options, {
    onFrame(frame) {
      frames.push(frame);
      // Every frame is acknowledged as it arrives. `view` gets its value only when `open` returns,
      // so this relies on frames coming later than that.
      view.frameDone(frame.sequence, true);
    },
    onMessage: (message) => messages.push(message),
    onEnded: ended,
  });
  await vi.waitFor(() => expect(frames.at(-1)).toMatchObject({ width: 800, height: 600 }));
  // Decodes the picture itself, as the size checked above is only what the message says.
  expect(await loadImage(Buffer.from(frames.at(-1)?.jpeg ?? []))).toMatchObject({ width: 800 });

  const shown = frames.length;
  // The field goes from "ahoj" to "aho" by Backspace and to "ahoi ⚓️" by the next text, which the
  // first copy returns. The cut empties the field, the paste fills it with "ahoi, ahoi", and the
  // second copy returns that.
  view.input([
    ...(await clickOn('tab-trains', 'input')),
    ...typedTextInputs('ahoj'),
    ...namedKeyInputs('Backspace'),
    ...typedTextInputs('i ⚓️'),
    ...selectAllInputs(),
    { type: 'copy' },
    { type: 'cut', text: 'ahoi ⚓️' },
    { type: 'paste', text: 'ahoi, ahoi' },
    ...selectAllInputs(),
    { type: 'copy' },
  ]);
  // The whole list is compared, so the cut and the paste must not send messages of their own.
  await vi.waitFor(() =>
    expect(messages).toEqual([
      { type: 'cursor', cursor: 'text' },
      { type: 'copied', text: 'ahoi ⚓️' },
      { type: 'copied', text: 'ahoi, ahoi' },
    ]),
  );
  // Typing has to bring new pictures, not just answers about the text.
  await vi.waitFor(() => expect(frames.length).toBeGreaterThan(shown));

  view.input(await clickOn('tab-trains', '#item-2'));
  await vi.waitFor(() => expect(browser().tab('tab-trains').url).toMatch(/#item-2$/));
  // Closed by a request rather than through the view, which must still learn the reason.
  await phone.call('POST', '/v1/browser/close', { body: { tabId: 'tab-trains' } });
  await vi.waitFor(() => expect(ended).toHaveBeenCalledWith('The tab was closed.'));
});

test('a page gets the files that it asked for, once', async () => {
  const told: BrowserViewHostMessage[] = [];
  const tab = browser().open({ url: 'https://antrag.example/', ownerAgentId: null }, false);
  const view = new ViewStream(tab, new URL('http://host/view?files=1'), {
    sendFrame: async () => true,
    sendMessage: (message) => told.push(message),
    // Knows a single id, the one that the answer below names.
    findFile: (id) => (id === 'plan' ? sampleFile('launch-plan.pdf') : null),
    // Nothing in this test should end the view, so an end counts as a failure.
    end: (reason) => expect.fail(reason),
  });
  for (const input of await clickOn(tab.id, 'input')) view.receive(JSON.stringify(input));
  // Throwing makes `waitFor` try again until the page has asked for a file.
  const chooser = await vi.waitFor(() => {
    const [first] = told;
    if (first?.type !== 'file-chooser') throw new Error('The page asks for nothing.');
    return first;
  });
  const files = { type: 'files', id: chooser.id, attachmentIds: ['plan'] };
  view.receive(JSON.stringify(files));
  // The same answer again: a chooser takes files once, so the first gets `ok: true` and the repeat
  // `ok: false`. The request itself is the first message and is left out of the comparison.
  view.receive(JSON.stringify(files));
  await vi.waitFor(() => expect(told.slice(1)).toMatchObject([{ ok: true }, { ok: false }]));
  const page = await tab.page();
  // Browsers put a made-up folder before the name in a file input, hence `toContain` rather than
  // equality.
  expect(await page.locator('input').inputValue()).toContain('launch-plan.pdf');
  view.close();
});

test('agents that share a profile share its sign-ins, until it is cleared', async () => {
  const greeting = async (ownerAgentId: string) => {
    const tab = browser().open({ url: 'https://venues.example/', ownerAgentId }, false);
    // A locator searches the page anew at each use, so one greeting can be read both before and
    // after the profile is cleared.
    return (await tab.page()).locator('header a');
  };
  const ottos = await greeting('otto');
  const page = ottos.page();
  await ottos.click();
  await page.getByLabel('Name').fill('Otto');
  await page.getByLabel('Password').fill('umbrella');
  await page.getByRole('button').click();
  // Opened only after Otto has signed in, so these pages load with whatever cookies their profiles
  // hold by then.
  const priyas = await greeting('priya');
  const finns = await greeting('finn');
  expect(await priyas.textContent()).toBe('Hello, Otto');
  expect(await finns.textContent()).toBe('Sign in');

  const profileId = '20e5b7c4d1f64a0c8e937f1b6a2d5c09';
  await phone.call('POST', BROWSER_PROFILES_ROUTES.clear, { body: { profileId } });
  // Priya's page is not reloaded by the test; it has to change by itself once the profile is
  // cleared.
  await vi.waitFor(async () => expect(await priyas.textContent()).toBe('Sign in'));
});
