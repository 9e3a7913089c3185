import type { ReactNode } from 'react';
import type { MarketplaceAgentDetail } from '#/contracts/marketplace/marketplace-agents';
import { Screen } from '#/ui';
import type { AgentListing } from '../model/marketplace-listing';
import { ListingIntro } from './listing-intro';

export type AgentPageProps = {
  /** Where the agent would be added. */
  serverId: string;
  listing: AgentListing;
  detail: MarketplaceAgentDetail;
  header: ReactNode;
  /** The page stays open as long as it is busy. */
  onBusy: (isBusy: boolean) => void;
  /** It offers this very version, which was bought. */
  pinned: boolean;
};

export function AgentPage({ listing, detail, header }: AgentPageProps) {
  return (
    <Screen header={header}>
      <ListingIntro listing={listing} description={detail.description} facts={detail} />
    </Screen>
  );
}
