import type { MobileFeatureFlags } from '#/features/app-update/api/mobile-features';

/** What the account service tells every phone that asks. */
export type AppOffer = { features: MobileFeatureFlags; latestVersion: string };

/** Until a switch says otherwise, the app that asks is the newest. */
export const firstOffer = (): AppOffer => ({
  features: { cloudServers: true, browser: true },
  latestVersion: '1.0.0',
});
