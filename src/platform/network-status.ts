import NetInfo, { type NetInfoState, NetInfoStateType } from '@react-native-community/netinfo';
import type { NetworkReading, NetworkSource } from '#/team-client/links/network-monitor';

// iOS has no answer of its own, so the package asks a web page. The page that it asks by default
// is blocked in some countries, where a phone would then seem to be offline for ever.
NetInfo.configure({
  reachabilityUrl: 'https://www.apple.com/library/test/success.html',
  reachabilityTest: async (response) => response.ok,
});

function networkReading({ type, isConnected, isInternetReachable }: NetInfoState): NetworkReading {
  // A phone that has not looked yet, as when the app starts, says "not connected" with it.
  if (type === NetInfoStateType.unknown) {
    return { isConnected: null, isInternetReachable: null, type: null };
  }
  return { isConnected, isInternetReachable, type };
}

export const networkStatus: NetworkSource = {
  // `fetch` would repeat what was heard last, and an app that was away may have missed a change.
  current: async () => networkReading(await NetInfo.refresh()),
  subscribe: (listener) => NetInfo.addEventListener((state) => listener(networkReading(state))),
};
