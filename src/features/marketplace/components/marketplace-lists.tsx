/*
 * Draws the two bodies of the marketplace: an overview by kind and a flat list that obeys the
 * filter. Both take the same catalog, the same test for installed listings and the same open
 * handler, and pass the last two on to a shared list of rows. The overview puts one agent on a
 * card and cuts each section short, leaving the rest to onSeeAll. Both show a skeleton only while
 * the catalog is pending and they have nothing of their own to show.
 */
import { Fragment } from 'react';
import { useText } from '#/i18n/text-bundle';
import { AfterFirstFrame } from '#/ui/after-first-frame';
import { FeatureCard } from '#/ui/blocks/cards';
import { List, SectionLabel } from '#/ui/blocks/list';
import { Skeleton } from '#/ui/blocks/skeleton';
import { EmptyState } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import type { useMarketplaceCatalog } from '../api/use-marketplace-catalog';
import type { MarketplaceInstalled } from '../api/use-marketplace-installed';
import {
  type AgentListing,
  byPopularity,
  CATEGORY_LABELS,
  KIND_LABELS,
  type MarketplaceFilter,
  type MarketplaceKind,
  type MarketplaceListing,
  matchesFilter,
} from '../model/marketplace-listing';
import { ListingRow } from './listing-row';

/** As many rows as a part of the overview shows. */
const FIRST_ROWS = 8;

/**
 * Just the three fields the lists read, so the caller can pass the catalog with its pending flag
 * replaced.
 */
type ListsProps = {
  catalog: Pick<ReturnType<typeof useMarketplaceCatalog>, 'listings' | 'pending' | 'failed'>;
  installed: MarketplaceInstalled['installed'];
  onOpen: (listing: MarketplaceListing) => void;
};

function Rows({
  listings,
  installed,
  onOpen,
}: Omit<ListsProps, 'catalog'> & { listings: readonly MarketplaceListing[] }) {
  // The key joins kind and id, since an app's id is a slug and ids of different kinds could
  // otherwise meet in one list.
  return (
    <List>
      {listings.map((listing) => (
        <ListingRow
          key={`${listing.kind}:${listing.id}`}
          listing={listing}
          installed={installed(listing)}
          onOpen={onOpen}
        />
      ))}
    </List>
  );
}

type OverviewProps = ListsProps & { onSeeAll: (kind: MarketplaceKind) => void };

/** The most popular of each kind. */
export function MarketplaceOverview({ catalog, onSeeAll, ...rows }: OverviewProps) {
  const { t } = useText();
  // Copied first because sort works in place and would reorder the catalog's own array.
  const sorted = [...catalog.listings].sort(byPopularity);
  const agents = sorted.filter((listing) => listing.kind === 'agent');
  const skills = sorted.filter(({ kind }) => kind === 'skill');
  // Judged by installs alone, whatever order the sort gave. With installs of 5, 9 and 9 the second
  // agent wins, as an equal count doesn't displace the one before it; with no agents it is
  // undefined and the card is left out.
  const top = mostInstalled(agents);
  // The card's agent is taken out of the agents section so it doesn't appear twice. Comparing by
  // identity works because filter and reduce pass on the same objects.
  const kinds = [
    {
      kind: 'agent',
      title: 'mobile.more.market.popular',
      listings: agents.filter((agent) => agent !== top),
    },
    {
      kind: 'app',
      title: 'mobile.marketplace.overview.apps',
      listings: sorted.filter(({ kind }) => kind === 'app'),
    },
    { kind: 'skill', title: 'mobile.marketplace.overview.skills', listings: skills },
  ] as const;
  // A kind without listings loses its heading too; a lone agent, for instance, shows on the card
  // and leaves no agents section.
  const sections = kinds.filter(({ listings }) => listings.length > 0);
  // Apps aren't counted, so the skeleton can stand above an apps section while agents and skills
  // are still on their way.
  const isEmpty = agents.length + skills.length === 0;
  return (
    <>
      {top && (
        <FeatureCard
          eyebrow={t('mobile.marketplace.overview.mostInstalled')}
          title={top.name}
          body={top.description}
          action={t(
            rows.installed(top) ? 'mobile.marketplace.installed' : 'mobile.marketplace.agent.add',
          )}
          onPress={() => rows.onOpen(top)}
        />
      )}
      {catalog.pending && isEmpty && <Skeleton leading="icon" />}
      {sections.length > 0 && (
        <AfterFirstFrame>
          {sections.map(({ kind, title, listings }) => (
            <Fragment key={kind}>
              <SectionLabel
                title={t(title)}
                right={t('mobile.marketplace.overview.seeAll')}
                onPressRight={() => onSeeAll(kind)}
              />
              <Rows {...rows} listings={listings.slice(0, FIRST_ROWS)} />
            </Fragment>
          ))}
        </AfterFirstFrame>
      )}
    </>
  );
}

/** Of several, the first. */
const mostInstalled = (agents: readonly AgentListing[]): AgentListing | undefined =>
  agents.reduce<AgentListing | undefined>(
    (top, agent) => (top && top.installs >= agent.installs ? top : agent),
    undefined,
  );

type FilteredListProps = ListsProps & { filter: MarketplaceFilter; onClear: () => void };

export function FilteredList({ catalog, filter, onClear, ...rows }: FilteredListProps) {
  const { t } = useText();
  const { kind, category, installed } = filter;
  // The installed test goes along because being installed depends on the server and isn't part of
  // the listing.
  const listings = catalog.listings.filter((one) => matchesFilter(one, filter, rows.installed));
  // Unset filters give null or false and are dropped. A skill filter with "coding" yields two
  // labels joined by a dot; with none left, the heading falls back to "all", as in a search by
  // text only.
  const parts = [
    kind && t(KIND_LABELS[kind]),
    category && t(CATEGORY_LABELS[category]),
    installed && t('mobile.marketplace.installed'),
  ].filter(Boolean);
  // With no rows there are three cases: a skeleton while pending, the empty state once done, and
  // nothing after a failure, where "nothing found" would be untrue.
  return (
    <>
      <SectionLabel
        title={parts.join(' · ') || t('mobile.more.market.all')}
        right={t('mobile.marketplace.filter.clear')}
        onPressRight={onClear}
      />
      {listings.length > 0 && <Rows {...rows} listings={listings} />}
      {listings.length === 0 && catalog.pending && <Skeleton leading="icon" />}
      {listings.length === 0 && !catalog.pending && !catalog.failed && (
        <EmptyState glyph={GLYPHS.search} title={t('mobile.marketplace.empty')} />
      )}
    </>
  );
}
