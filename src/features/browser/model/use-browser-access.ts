/*
 * Joins the state of the connection, the phone's network, the browser feature and the server's
 * abilities into one result. The obstacle is worked out anew on each render: a message key for the
 * first hindrance that applies, or null when there is none.
 */
import { useServerOnline } from '#/features/workspace/model/servers/use-server';
import { useServerPresence } from '#/features/workspace/model/servers/use-server-presence';
import { useMobileWorkspaceSelector } from '#/features/workspace/model/use-mobile-workspace';
import type { WorkspaceValue } from '#/features/workspace/model/workspace-value-types';
import type { MobileKey } from '#/i18n/mobile-translate';
import { useHasNetwork } from '#/shared/lib/use-has-network';
import { useBrowserFeature } from './use-browser-feature';

type Support = ReturnType<WorkspaceValue['browserViewSupport']>;

const useSupport = (serverId: string, part: keyof Support): boolean =>
  useMobileWorkspaceSelector(({ browserViewSupport }) => browserViewSupport(serverId)[part]);

/** What the server lets the user do with its browser now, and what stands in the way of seeing it. */
export function useBrowserAccess(serverId: string) {
  const isOnline = useServerOnline(serverId);
  const isExpected = useServerPresence(serverId) === 'connecting';
  const hasNetwork = useHasNetwork();
  const isOn = useBrowserFeature();
  const isSupported = useSupport(serverId, 'view');
  const obstacle = (): MobileKey | null => {
    if (isOn === false) return 'mobile.browser.status.off';
    // Comes before the server's own state: without a network the message is about the link, even
    // while the server is expected.
    if (!isOnline && !hasNetwork) return 'mobile.home.link.offline';
    if (!isOnline && !isExpected) return 'mobile.browser.status.offline';
    // An isOn that is neither true nor false also ends here, as false has returned above.
    if (!isOnline || !isOn) return 'mobile.browser.status.connecting';
    return isSupported ? null : 'mobile.browser.status.unsupported';
  };
  // The two abilities are told regardless of the obstacle.
  return {
    isOnline,
    obstacle: obstacle(),
    hasClipboard: useSupport(serverId, 'clipboard'),
    canLoad: useSupport(serverId, 'navigation'),
  };
}
