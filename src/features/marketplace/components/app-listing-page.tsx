import type { ReactNode } from 'react';
import type { MobilePlugin } from '#/features/providers/model/plugin-types';
import { Screen } from '#/ui';
import type { AppListing } from '../model/marketplace-listing';
import { ListingIntro } from './listing-intro';

export type AppPageProps = {
  /** Where the app would be connected. */
  serverId: string;
  listing: AppListing;
  plugin: MobilePlugin;
  header: ReactNode;
  /** The page stays open as long as it is busy. */
  onBusy: (isBusy: boolean) => void;
};

export function AppPage({ listing, plugin, header }: AppPageProps) {
  return (
    <Screen header={header}>
      <ListingIntro listing={listing} description={plugin.description} />
    </Screen>
  );
}
