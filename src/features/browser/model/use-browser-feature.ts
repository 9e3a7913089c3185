import { useEffect } from 'react';
import {
  refreshMobileFeatures,
  useMobileFeature,
} from '#/features/app-update/model/mobile-features';
import { useMobileSession } from '#/features/auth/model/mobile-session';
import { useMobileWorkspaceSelector } from '#/features/workspace/components/workspace-contexts';

/** Whether the account service lets this version show the browsers of agents. */
export function useBrowserFeature(): boolean {
  const apiUrl = useMobileSession().session?.apiUrl ?? '';
  const isOn = useMobileFeature(apiUrl, 'browser');
  useEffect(() => {
    if (apiUrl) void refreshMobileFeatures(apiUrl);
  }, [apiUrl]);
  return apiUrl !== '' && isOn;
}

/** Whether the browsers of that server's agents can be watched. */
export function useBrowserView(serverId: string): boolean {
  const isSupported = useMobileWorkspaceSelector(
    ({ browserViewSupport }) => browserViewSupport(serverId).view,
  );
  return useBrowserFeature() && isSupported;
}
