import { useEffect } from 'react';
import {
  refreshMobileFeatures,
  useMobileFeature,
  useMobileFeaturesKnown,
} from '#/features/app-update/model/mobile-features';
import { useMobileSession } from '#/features/auth/model/mobile-session';
import { useMobileWorkspaceSelector } from '#/features/workspace/components/workspace-contexts';

const ASK_AGAIN_MS = 10_000;

/** Whether the account service lets this version show the browsers of agents; null until it has said so. */
export function useBrowserFeature(): boolean | null {
  const apiUrl = useMobileSession().session?.apiUrl ?? '';
  const isOn = useMobileFeature(apiUrl, 'browser');
  const isKnown = useMobileFeaturesKnown(apiUrl);
  useEffect(() => {
    if (apiUrl) void refreshMobileFeatures(apiUrl);
  }, [apiUrl]);
  // One call that got lost may not cost the agent its help.
  useEffect(() => {
    if (!apiUrl || isKnown) return;
    const timer = setInterval(() => void refreshMobileFeatures(apiUrl), ASK_AGAIN_MS);
    return () => clearInterval(timer);
  }, [apiUrl, isKnown]);
  return (apiUrl !== '' && isOn) || (isKnown ? false : null);
}

/** Whether the browsers of that server's agents can be watched. */
export function useBrowserView(serverId: string): boolean {
  const isSupported = useMobileWorkspaceSelector(
    ({ browserViewSupport }) => browserViewSupport(serverId).view,
  );
  return useBrowserFeature() === true && isSupported;
}
