import { isDynamicRecord } from '#/contracts/values/value-guards';
import { callAccountService } from '#/features/auth/api/mobile-auth/account-call';

import { isMobileVersion } from '../model/app-version';

export const MOBILE_FEATURES_PATH = '/v1/mobile/features';

export const MOBILE_FEATURES = [
  'cloudServers',
  'browser',
] as const satisfies readonly (keyof MobileFeatureFlags)[];

export type MobileFeature = (typeof MOBILE_FEATURES)[number];

export type MobileOffer = { flags: MobileFeatureFlags; latestVersion: string | null };

export const mobileFeaturesOff = (): MobileFeatureFlags => ({
  cloudServers: false,
  browser: false,
});

/** Only `true` switches a feature on. Null for an answer that tells of no features. */
export function parseMobileFeatureFlags(body: unknown): MobileFeatureFlags | null {
  const features = isDynamicRecord(body) ? body.features : null;
  if (!isDynamicRecord(features)) return null;
  const flags = mobileFeaturesOff();
  for (const name of MOBILE_FEATURES) flags[name] = features[name] === true;
  return flags;
}

export function parseMobileLatestVersion(body: unknown): string | null {
  const version = isDynamicRecord(body) ? body.latestVersion : null;
  return isMobileVersion(version) ? version : null;
}

/**
 * What the account service lets this version of the app offer, and the newest version that it knows. Null
 * when it doesn't say, and a failure when there is no answer. Nothing in the question tells who asks.
 */
export async function fetchMobileOffer(
  apiUrl: string,
  platform: string,
  version: string | null,
): Promise<MobileOffer | null> {
  const query = new URLSearchParams({ platform, ...(version !== null && { version }) });
  const path = `${MOBILE_FEATURES_PATH}?${query}`;
  const { response, body } = await callAccountService({ path, apiUrl });
  const flags = response.ok ? parseMobileFeatureFlags(body) : null;
  return flags && { flags, latestVersion: parseMobileLatestVersion(body) };
}

/** What the account service lets this version of the app offer. */
export type MobileFeatureFlags = {
  /** Servers that the account service runs for the user. */
  cloudServers: boolean;
  /** An agent's live browser. */
  browser: boolean;
};
