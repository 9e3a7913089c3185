import { useMobileWorkspaceSelector } from '#/features/workspace/components/workspace-contexts';
import { useServerOnline } from '#/features/workspace/model/servers/use-server';
import type { WorkspaceValue } from '#/features/workspace/model/workspace-value-types';
import type { MobileKey } from '#/i18n/mobile-translate';
import { useBrowserFeature } from './use-browser-feature';

type Support = ReturnType<WorkspaceValue['browserViewSupport']>;

const useSupport = (serverId: string, part: keyof Support): boolean =>
  useMobileWorkspaceSelector(({ browserViewSupport }) => browserViewSupport(serverId)[part]);

/** What the server lets the user do with its browser now, and what stands in the way of seeing it. */
export function useBrowserAccess(serverId: string) {
  const isOnline = useServerOnline(serverId);
  const isOn = useBrowserFeature();
  const isSupported = useSupport(serverId, 'view');
  const obstacle = (): MobileKey | null => {
    if (!isOn) return 'mobile.browser.status.off';
    if (!isOnline) return 'mobile.browser.status.offline';
    return isSupported ? null : 'mobile.browser.status.unsupported';
  };
  return {
    isOnline,
    obstacle: obstacle(),
    hasClipboard: useSupport(serverId, 'clipboard'),
    canLoad: useSupport(serverId, 'navigation'),
  };
}
