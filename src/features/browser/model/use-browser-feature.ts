import { useEffect, useState } from 'react';
import {
  refreshMobileFeatures,
  useMobileFeature,
} from '#/features/app-update/model/mobile-features';
import { useMobileSession } from '#/features/auth/model/mobile-session';
import { useMobileWorkspaceSelector } from '#/features/workspace/model/use-mobile-workspace';
import { useHasNetwork } from '#/shared/lib/use-has-network';

/** Whether the account service lets this version show the browsers of agents; null until it has been asked. */
export function useBrowserFeature(): boolean | null {
  const apiUrl = useMobileSession().session?.apiUrl ?? '';
  const isOn = useMobileFeature(apiUrl, 'browser');
  const [askedUrl, setAskedUrl] = useState<string | null>(null);
  const hasNetwork = useHasNetwork();
  useEffect(() => {
    if (!apiUrl || !hasNetwork) return;
    void refreshMobileFeatures(apiUrl).then(() => setAskedUrl(apiUrl));
  }, [apiUrl, hasNetwork]);
  return (apiUrl !== '' && isOn) || (askedUrl === apiUrl ? false : null);
}

/** Whether the browsers of that server's agents can be watched. */
export function useBrowserView(serverId: string): boolean {
  const isSupported = useMobileWorkspaceSelector(
    ({ browserViewSupport }) => browserViewSupport(serverId).view,
  );
  return useBrowserFeature() === true && isSupported;
}
