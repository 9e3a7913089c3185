/*
 * Runs the browser actions against a small fake server and a real live store. The fake keeps its
 * own list of tabs and answers reads late, so a test can tell the change made locally from the
 * list that the server sends afterwards.
 */
import { expect, test, vi } from 'vitest';
import { LiveWorkspaceStore } from '../model/live/live-workspace-store';
import type { HostRequest } from '../model/workspace-types';
import { createBrowserActions } from './browser-actions';

const tab = (id: string) => ({
  id,
  title: id,
  url: `https://${id}.example`,
  ownerAgentId: 'mira',
  ownerThreadId: null,
});
const nobody = { onFrame() {}, onMessage() {}, onEnded() {} };

function startBrowser(...offered: string[]) {
  const open = [tab('mail')];
  const request: HostRequest = async (method, route, decode, body) => {
    if (method === 'GET') {
      // Puts the answer off to a later turn. Without it, the server's list could arrive before a
      // test has looked at the local change.
      await new Promise((resolve) => setTimeout(resolve));
      return decode([...open]);
    }
    // `push` gives the new length, so with `mail` already there it returns 2, and index 1 is the
    // new tab.
    if (route.endsWith('/open')) return decode(open[open.push(tab('tea')) - 1]);
    const { tabId } = body as { tabId: string };
    open.splice(
      open.findIndex(({ id }) => id === tabId),
      1,
    );
    return decode(null);
  };
  const liveState = new LiveWorkspaceStore();
  const openBrowserView = vi.fn(() => null);
  const actions = createBrowserActions({
    request,
    liveState,
    manager: { openBrowserView },
    capabilities: new Map([['s1', offered]]),
  });
  // Undefined until the store has an entry for the server, hence the `?.` in the wait below.
  const tabs = () =>
    liveState
      .get()
      .browserTabs.get('s1')
      ?.tabs.map(({ id }) => id);
  return { actions, tabs, openBrowserView };
}

test('tabs that the user opens and closes are in step at once, and then as the server has them', async () => {
  const { actions, tabs } = startBrowser();
  const address = { url: 'https://tea.example', ownerAgentId: 'mira', ownerThreadId: null };
  const opened = await actions.controlBrowserTab('s1', { type: 'open', ...address });
  // Just `tea` at first: nothing has read the tabs yet, so the store doesn't know of `mail`. The
  // refresh that follows the opening brings both.
  expect([opened?.id, tabs()]).toEqual(['tea', ['tea']]);
  await vi.waitUntil(() => tabs()?.length === 2);
  const closing = actions.controlBrowserTab('s1', { type: 'close', tabId: 'mail' });
  expect([await closing, tabs()]).toEqual([null, ['tea']]);
});

test('a server shows its browser only with both features, and then says how', () => {
  // Offers the view and its clipboard but not `browser-control`, so even the clipboard has to come
  // out as false.
  const older = startBrowser('browser-view', 'browser-view-clipboard');
  expect(Object.values(older.actions.browserViewSupport('s1'))).not.toContain(true);
  older.actions.openBrowserView('s1', 'mail', nobody);
  expect(older.openBrowserView).not.toHaveBeenCalled();

  const host = startBrowser('browser-control', 'browser-view', 'browser-view-cursor');
  host.actions.openBrowserView('s1', 'mail', nobody);
  // `cursor` is true because the server offers it, `namesFrames` false because it doesn't.
  const options = { tabId: 'mail', namesFrames: false, cursor: true, width: 1280, height: 800 };
  expect(host.openBrowserView).toHaveBeenCalledWith('s1', options, nobody);
});
