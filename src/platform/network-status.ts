import NetInfo, { type NetInfoState, NetInfoStateType } from '@react-native-community/netinfo';

/** What the phone can't tell is null. */
export type NetworkReading = {
  isConnected: boolean | null;
  isInternetReachable: boolean | null;
  /** Such as "wifi" or "cellular". */
  type: string | null;
};

export type NetworkStatus = {
  current(): Promise<NetworkReading>;
  /** Tells the reading after each change, and on phones once soon after subscribing. */
  subscribe(listener: (reading: NetworkReading) => void): () => void;
};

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

export const networkStatus: NetworkStatus = {
  current: async () => networkReading(await NetInfo.fetch()),
  subscribe: (listener) => NetInfo.addEventListener((state) => listener(networkReading(state))),
};
