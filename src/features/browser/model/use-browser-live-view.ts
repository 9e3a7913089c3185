/*
 * Ties a live view session to a React component. The session is created once; an effect opens a
 * view through the workspace actions whenever there is a tab and the view is enabled, and the
 * session's store feeds its state back into rendering.
 */
import { useEffect, useState } from 'react';
import { useStore } from 'zustand';
import type { BrowserViewContextMenu } from '#/contracts/team-protocol/features/browser/browser-view-messages';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import { useLatestCallback } from '#/platform/use-latest-callback';
import { decodeLivePicture } from './live-picture';
import {
  createLiveViewSession,
  type LiveViewSession,
  type LiveViewState,
} from './live-view-session';

export type BrowserLiveView = LiveViewState &
  Pick<LiveViewSession, 'image' | 'drawnSequence' | 'send' | 'requestSelection'>;

/**
 * Keeps a view of the tab open while it is enabled. After one has ended, another opens when any of the
 * first three changes, or in a new component.
 */
export function useBrowserLiveView(
  serverId: string,
  tabId: string | null,
  enabled: boolean,
  onContextMenu: (menu: BrowserViewContextMenu) => void,
): BrowserLiveView {
  const { openBrowserView } = useMobileWorkspaceActions();
  const showMenu = useLatestCallback(onContextMenu);
  const [session] = useState(() => createLiveViewSession(decodeLivePicture, showMenu));
  const { image, state, drawnSequence, send, requestSelection } = session;

  useEffect(() => {
    // Runs before the guard, so the session also hears of a null tab or one whose view is
    // disabled.
    session.chooseTab(tabId);
    if (!enabled || tabId === null) return;
    // What `open` returns is the effect's cleanup: it runs before another tab or server is opened.
    return session.open((listener) => openBrowserView(serverId, tabId, listener));
  }, [session, serverId, tabId, enabled, openBrowserView]);
  // Runs on unmount, after the cleanup above.
  useEffect(() => session.release, [session]);

  return { ...useStore(state), image, drawnSequence, send, requestSelection };
}
