import { create } from 'zustand';
import { phoneSystem } from '#/platform/platform-flags';
import { devFeatureOverride, devLatestAppVersion } from '#/shared/lib/development-overrides';
import { isFresh } from '#/shared/time/is-fresh';
import type { MobileFeatureFlags } from '../api/mobile-features';
import {
  fetchMobileOffer,
  type MobileFeature,
  type MobileOffer,
  mobileFeaturesOff,
} from '../api/mobile-features';
import { currentAppVersion } from './app-version';

const FRESH_MS = 60_000;

type KnownOffer = MobileOffer & {
  /** The account service that it comes from. */
  apiUrl: string | null;
  /** 0 for never. */
  checkedAt: number;
};

const unknownOffer = (apiUrl: string | null): KnownOffer => ({
  apiUrl,
  flags: mobileFeaturesOff(),
  latestVersion: null,
  checkedAt: 0,
});

/** Lives as long as the app: after a start, everything is off until the account service answers. */
const useKnownOffer = create<KnownOffer>()(() => unknownOffer(null));

/** Another account service may have been asked about since. */
function flagsOf(apiUrl: string): MobileFeatureFlags {
  const known = useKnownOffer.getState();
  return known.apiUrl === apiUrl ? known.flags : mobileFeaturesOff();
}

/** Gives what is known when the account service can't be asked. */
export async function refreshMobileFeatures(
  apiUrl: string,
  force = false,
): Promise<MobileFeatureFlags> {
  const known = useKnownOffer.getState();
  if (known.apiUrl !== apiUrl) useKnownOffer.setState(unknownOffer(apiUrl));
  else if (!force && isFresh(known.checkedAt, FRESH_MS)) return known.flags;
  if (phoneSystem === null) return mobileFeaturesOff();

  const offer = await fetchMobileOffer(apiUrl, phoneSystem, currentAppVersion()).catch(() => null);
  if (offer === null) return flagsOf(apiUrl);
  if (useKnownOffer.getState().apiUrl === apiUrl) {
    useKnownOffer.setState({ ...offer, checkedAt: Date.now() });
  }
  return offer.flags;
}

/** Whether the account service offers the feature. Signed out, the address is empty and nothing is. */
export function useMobileFeature(apiUrl: string, name: MobileFeature): boolean {
  const isOn = useKnownOffer((known) => known.apiUrl === apiUrl && known.flags[name]);
  return devFeatureOverride(name) ?? isOn;
}

export function useLatestAppVersion(apiUrl: string): string | null {
  const latest = useKnownOffer((known) => (known.apiUrl === apiUrl ? known.latestVersion : null));
  return devLatestAppVersion() ?? latest;
}
