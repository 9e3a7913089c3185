/*
 * Turns the parameters of a route into the page of one agent, skill or app. Agents and skills are
 * read from the marketplace by id, with a skeleton or an error in place until the detail is there;
 * apps are looked up in a list built on the spot. The header is made here and handed to each page,
 * so it already stands while the detail loads. Whatever can't be matched ends in a "not found"
 * state.
 */
import type { UseQueryResult } from '@tanstack/react-query';
import { useLocalSearchParams } from 'expo-router';
import type { ReactNode } from 'react';
import { useMobileSession } from '#/features/auth/model/mobile-session';
import { readState } from '#/features/pages/model/page-state';
import { useText } from '#/i18n/text-bundle';
import { firstOf } from '#/shared/lib/route-parameter';
import { Screen } from '#/ui/blocks/screen-frame';
import { Skeleton } from '#/ui/blocks/skeleton';
import { EmptyState, ErrorState } from '#/ui/blocks/states';
import { useMarketplaceAgent, useMarketplaceSkill } from '../api/use-listing-detail';
import { agentListing, appListings, givenName, skillListing } from '../model/marketplace-listing';
import { useTargetServerId } from '../model/use-target-server';
import { AgentPage } from './agent-listing-page';
import { AppPage } from './app-listing-page';
import { ListingHeader } from './listing-intro';
import { SkillPage, type SkillPageProps } from './skill-listing-page';

/**
 * All are optional, because a route may be opened with any of them missing; firstOf brings each
 * down to one value or null.
 */
type Params = {
  kind?: string;
  /** An app is known by its slug. */
  id?: string;
  /** Stands above the page until more is known. */
  name?: string;
  /** The very version that was bought. */
  versionId?: string;
  slug?: string;
  /** "1" where the id is the slug of a skill. */
  bySlug?: string;
};

/** One entry of the marketplace, for one server. */
export function MarketplaceListingScreen() {
  const { t } = useText();
  const params = useLocalSearchParams<Params>();
  const serverId = useTargetServerId();
  const apiUrl = useMobileSession().session?.apiUrl;

  const kind = firstOf(params.kind);
  // A missing id becomes an empty string, which for an app simply has to match a listing's id like
  // any other text.
  const id = firstOf(params.id) ?? '';
  const name = givenName(firstOf(params.name) ?? '');
  // Every kind of listing needs the session's apiUrl to be built, so without a session the code
  // falls through to "not found".
  if (apiUrl !== undefined) {
    const wanted = { serverId, apiUrl, id, name, versionId: firstOf(params.versionId) };
    // Agents and skills get components of their own because each calls a different read hook, and
    // hooks can't be called behind a condition within one component.
    if (kind === 'agent') return <AgentOf {...wanted} />;
    if (kind === 'skill') {
      const bySlug = firstOf(params.bySlug) === '1';
      return <SkillOf {...wanted} slug={firstOf(params.slug)} bySlug={bySlug} />;
    }
    // For any kind but "app" this is false and no list is built; for an app with an unknown id it
    // is undefined. Both fall through to the screen below.
    const app = kind === 'app' && appListings(apiUrl, t).find((listing) => listing.id === id);
    if (app) {
      const header = <ListingHeader title={app.name} serverId={serverId} />;
      return <AppPage serverId={serverId} listing={app} header={header} />;
    }
  }
  return (
    <Screen header={<ListingHeader title={name} serverId={serverId} />}>
      <EmptyState title={t('mobile.marketplace.listing.notFound')} />
    </Screen>
  );
}

type Wanted = {
  serverId: string;
  apiUrl: string;
  id: string;
  name: string;
  versionId: string | null;
};

function AgentOf({ apiUrl, id, name, versionId, ...page }: Wanted) {
  const read = useMarketplaceAgent({ id, versionId });
  const { data: detail } = read;
  // The name from the route serves as title until the detail arrives, then the detail's own name
  // replaces it.
  const title = detail ? givenName(detail.name) : name;
  const header = <ListingHeader title={title} serverId={page.serverId} />;
  // The check is on data rather than on the state of the read, so a detail already held stays on
  // screen if a later read fails.
  if (!detail) return <Unread read={read} header={header} />;
  const listing = agentListing(apiUrl, detail);
  // A version in the route is what pins the page: versionId "v2" gives pinned true, null gives
  // false.
  return <AgentPage {...page} listing={listing} header={header} pinned={versionId !== null} />;
}

function SkillOf({
  apiUrl,
  id,
  name,
  versionId,
  bySlug,
  ...page
}: Wanted & Pick<SkillPageProps, 'slug'> & { bySlug: boolean }) {
  // With bySlug set, the id passed here is the skill's slug; the page then takes the real id from
  // the detail.
  const read = useMarketplaceSkill({ id, versionId, bySlug });
  const { data: detail } = read;
  const title = detail ? givenName(detail.name) : name;
  const header = <ListingHeader title={title} serverId={page.serverId} />;
  if (!detail) return <Unread read={read} header={header} />;
  const listing = skillListing(apiUrl, detail);
  return <SkillPage {...page} listing={listing} header={header} pinned={versionId !== null} />;
}

/** Stands in for a page whose listing is still to come, or can't be read. */
function Unread({ read, header }: { read: UseQueryResult; header: ReactNode }) {
  const { t, errorMessage } = useText();
  return (
    <Screen header={header}>
      {readState(read) === 'failed' ? (
        <ErrorState
          message={errorMessage(read.error, t('mobile.marketplace.loadFailed'))}
          onRetry={() => read.refetch()}
        />
      ) : (
        <Skeleton />
      )}
    </Screen>
  );
}
