import { loadImage } from '@napi-rs/canvas';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import type { BrowserViewHostMessage } from '#/contracts/team-protocol/features/browser/browser-view-messages';
import {
  createBrowserViewHost,
  type LiveViewFrame,
} from '#/team-client/browser-view/browser-view-host';
import { type DevelopmentPlatform, startPlatform } from '../../platform';
import { HOSTS } from '../../sample/hosts';
import { AppPhone } from '../app-phone';
import { BrowserTab } from './tab';
import { ViewStream } from './view-stream';

let platform: DevelopmentPlatform;
let phone: AppPhone;
let capabilities: string[];

beforeAll(async () => {
  platform = await startPlatform({});
  phone = await AppPhone.signIn(platform.accountOrigin, HOSTS.studio.hostId);
  capabilities = await vi.waitFor(async () => (await phone.connect()).capabilities);
});

afterAll(async () => {
  await phone.peer.dispose();
  await platform.close();
});

test('a person sees a tab and types into it', async () => {
  const views = createBrowserViewHost({
    send: (data) => phone.peer.sendHostStreamData(data),
    request: (method, path, body = {}) => phone.call(method, path, { body }),
    capabilities: () => capabilities,
  });
  phone.onStreamData = (data) => views.receive(data);

  const frames: LiveViewFrame[] = [];
  const messages: BrowserViewHostMessage[] = [];
  const options = { tabId: 'tab-trains', namesFrames: true, cursor: true, width: 800, height: 600 };
  const view = views.open(options, {
    onFrame(frame) {
      frames.push(frame);
      view.frameDone(frame.sequence, true);
    },
    onMessage: (message) => messages.push(message),
    onEnded: (reason) => messages.push({ type: 'copied', text: `ended: ${reason}` }),
  });
  await vi.waitFor(() => expect(frames).not.toEqual([]));
  expect(frames[0]).toMatchObject({ sequence: 1, width: 800, height: 600 });
  expect(await loadImage(Buffer.from(frames[0]?.jpeg ?? []))).toMatchObject({ width: 800 });

  const still = { deltaX: 0, deltaY: 0, modifiers: 0, clickCount: 1, button: 'left' } as const;
  const inField = { type: 'pointer', x: 0.2, y: 0.38, ...still } as const;
  const typed = {
    type: 'key',
    action: 'char',
    key: '',
    code: '',
    text: 'ahoi',
    modifiers: 0,
  } as const;
  view.input([
    { ...inField, action: 'down' },
    { ...inField, action: 'up' },
    typed,
    { type: 'copy' },
    { type: 'cut', text: 'ahoi' },
    typed,
    { type: 'copy' },
  ]);
  await vi.waitFor(() =>
    expect(messages).toEqual([
      { type: 'cursor', cursor: 'text' },
      { type: 'copied', text: 'ahoi' },
      { type: 'copied', text: 'ahoi' },
    ]),
  );
  await vi.waitFor(() => expect(frames.length).toBeGreaterThan(1));
  expect(frames.at(-1)?.jpeg).not.toEqual(frames[0]?.jpeg);
  view.close();
});

test('a page gets the files that it asked for, once', async () => {
  const told: BrowserViewHostMessage[] = [];
  const tab = new BrowserTab({ id: 'tab', url: 'https://antrag.example/', ownerAgentId: null });
  const view = new ViewStream(tab, new URL('http://host/view?files=1'), {
    sendFrame: async () => true,
    sendMessage: (message) => told.push(message),
    fileName: (id) => (id === 'plan' ? 'Finanzplan.pdf' : null),
  });
  const onButton = { type: 'pointer', x: 0.6, y: 0.3, deltaX: 0, deltaY: 0, modifiers: 0 } as const;
  const click = { ...onButton, action: 'up', button: 'left', clickCount: 1 } as const;
  view.receive(JSON.stringify(click));
  const [chooser] = told;
  if (chooser?.type !== 'file-chooser') throw new Error('The page asks for nothing.');
  const files = { type: 'files', id: chooser.id, attachmentIds: ['plan'] };
  view.receive(JSON.stringify(files));
  view.receive(JSON.stringify(files));
  expect(told.slice(1)).toMatchObject([{ ok: true }, { ok: false }]);
  expect(tab.page.typed).toBe('Finanzplan.pdf');
  view.close();
});
