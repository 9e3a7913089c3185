import type { ReactNode } from 'react';
import type { MarketplaceSkillDetail } from '#/contracts/marketplace/marketplace-skills';
import { Screen } from '#/ui';
import type { SkillListing } from '../model/marketplace-listing';
import { ListingIntro } from './listing-intro';

export type SkillPageProps = {
  /** Whose agents would get the skill. */
  serverId: string;
  listing: SkillListing;
  detail: MarketplaceSkillDetail;
  header: ReactNode;
  /** It offers this very version, which was bought. */
  pinned: boolean;
  /** As the page's address names it. */
  slug: string | null;
};

export function SkillPage({ listing, detail, header }: SkillPageProps) {
  return (
    <Screen header={header}>
      <ListingIntro listing={listing} description={detail.description} facts={detail} />
    </Screen>
  );
}
