import NetInfo, { type NetInfoState, NetInfoStateType } from '@react-native-community/netinfo';
import type { NetworkReading, NetworkSource } from '../team-client/links/network-monitor';

// iOS has no answer of its own, so the package asks a web page. The page that it asks by default
// is blocked in some countries, where a phone would then seem to be offline for ever.
NetInfo.configure({
  reachabilityUrl: 'https://www.apple.com/library/test/success.html',
  reachabilityTest: async (response) => response.ok,
});

function networkReading(state: NetInfoState): NetworkReading {
  return {
    isConnected: state.isConnected,
    isInternetReachable: state.isInternetReachable,
    type: state.type === NetInfoStateType.unknown ? null : state.type,
  };
}

export const networkStatus: NetworkSource = {
  // `fetch` would repeat what was heard last, and an app that was away may have missed a change.
  current: async () => networkReading(await NetInfo.refresh()),
  subscribe: (listener) => NetInfo.addEventListener((state) => listener(networkReading(state))),
};
