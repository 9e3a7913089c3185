/*
 * Holds the state of the marketplace's main screen: the search text, the filter and whether the
 * search panel is open. Text and filter go into the catalog read; its listings are then marked
 * with what the target server has installed. That second read is told to wait until the catalog
 * has been drawn once. With a server known, the screen shows either the overview or the filtered
 * list, and a press opens the listing's page with the server in its parameters.
 */
import { useEffect, useState } from 'react';
import { nextFrame } from '#/base/next-frame';
import { ChooseServer } from '#/features/workspace/components/choose-server';
import { serverStatusLabel, showsOnline } from '#/features/workspace/model/servers/server-records';
import { useServer, useServerLeft } from '#/features/workspace/model/servers/use-server';
import { useText } from '#/i18n/text-bundle';
import { haptics } from '#/shared/lib/haptics';
import { openPage } from '#/shared/lib/open-page';
import { useLasting } from '#/shared/lib/use-lasting';
import { useRefreshing } from '#/shared/lib/use-refreshing';
import { Note } from '#/ui/blocks/cards';
import { Header, IconButton, Screen } from '#/ui/blocks/screen-frame';
import { ErrorState } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { useMarketplaceCatalog } from '../api/use-marketplace-catalog';
import { useMarketplaceInstalled } from '../api/use-marketplace-installed';
import {
  isMarketplaceFiltered,
  type MarketplaceListing,
  NO_MARKETPLACE_FILTER,
} from '../model/marketplace-listing';
import { useTargetServerId } from '../model/use-target-server';
import { CategoryChips, SearchPanel } from './marketplace-filters';
import { FilteredList, MarketplaceOverview } from './marketplace-lists';

/** False until there is something to mark, and that has been drawn. */
function useOnceListed(isPending: boolean): boolean {
  // A catalog that is there on the first render counts as listed at once, without waiting a frame.
  const [isListed, setListed] = useState(!isPending);
  // Nothing sets this back to false, so a new search that makes the catalog pending again doesn't
  // switch the marks off. What nextFrame returns is handed to React as the effect's cleanup.
  useEffect(() => (isPending ? undefined : nextFrame(() => setListed(true))), [isPending]);
  return isListed;
}

/** Agents, apps and skills that others have made, and which of them one server has. */
export function MarketplaceScreen() {
  const { t } = useText();
  const serverId = useTargetServerId();
  const server = useServer(serverId);
  const hasLeft = useServerLeft(serverId);
  const [filter, setFilter] = useState(NO_MARKETPLACE_FILTER);
  const [query, setQuery] = useState('');
  const [isSearching, setSearching] = useState(false);
  // The choice of body below goes by the catalog's own search value, not by this query.
  const catalog = useMarketplaceCatalog({ query, filter });
  const { installed, isLoading } = useMarketplaceInstalled(
    serverId,
    useOnceListed(catalog.pending),
  );
  const isAway = useLasting(!showsOnline(server));
  const { refreshing, refresh } = useRefreshing(catalog.refetch);

  // Closing the panel also resets what could only be set in it: text, kind and installed. The
  // category stays, since its chips remain visible. A filter of skill, "design" and installed is
  // left with just "design".
  const toggleSearch = () => {
    haptics.impact('soft');
    if (isSearching) {
      setQuery('');
      setFilter({ ...NO_MARKETPLACE_FILTER, category: filter.category });
    }
    setSearching(!isSearching);
  };
  // Unlike closing the panel, this drops the category as well, and it leaves the panel open if it
  // was.
  const clear = () => {
    haptics.selection();
    setFilter(NO_MARKETPLACE_FILTER);
    setQuery('');
  };
  // The name goes along so the listing page has a title before its detail is read.
  const open = ({ kind, id, name }: MarketplaceListing) =>
    openPage({ pathname: '/marketplace-listing', params: { serverId, kind, id, name } });

  const header = (
    <Header
      title={t('mobile.app.route.marketplace')}
      subtitle={server?.name}
      back
      right={
        server && (
          <IconButton
            glyph={isSearching ? GLYPHS.xmark : GLYPHS.search}
            label={t(
              isSearching
                ? 'mobile.marketplace.search.close'
                : 'mobile.marketplace.search.placeholder',
            )}
            onPress={toggleSearch}
          />
        )
      }
    />
  );
  // Without a server there is nothing to mark or install on. One that has left gets a warning;
  // otherwise the user is asked to choose. This return has to stay below the hooks, which must run
  // in the same order on each render.
  if (!server) {
    return (
      <Screen header={header}>
        {hasLeft ? (
          <Note tone="warn">{t('mobile.server.unavailable')}</Note>
        ) : (
          <ChooseServer glyph={GLYPHS.layers} />
        )}
      </Screen>
    );
  }
  const status = `${server.name}: ${serverStatusLabel(server, t)}`;
  // A server that is away would keep the user waiting.
  const awaitsMarks = filter.installed && isLoading && showsOnline(server);
  // With the installed filter on, listings without marks would all be filtered out, and the list
  // would claim to be empty. Counting the marks as pending shows the skeleton instead.
  const pending = catalog.pending || awaitsMarks;
  // The spread comes first so that the combined pending replaces the catalog's own.
  const lists = { catalog: { ...catalog, pending }, installed, onOpen: open };
  return (
    <Screen hasFields header={header} refreshing={refreshing} onRefresh={refresh}>
      {isSearching && (
        <SearchPanel query={query} onQuery={setQuery} filter={filter} onFilter={setFilter} />
      )}
      <CategoryChips filter={filter} onFilter={setFilter} />
      {isAway && <Note tone="warn">{status}</Note>}
      {catalog.failed && (
        <ErrorState message={t('mobile.marketplace.loadFailed')} onRetry={refresh} />
      )}
      {isMarketplaceFiltered(filter) || catalog.search !== '' ? (
        <FilteredList {...lists} filter={filter} onClear={clear} />
      ) : (
        <MarketplaceOverview
          {...lists}
          onSeeAll={(kind) => {
            haptics.selection();
            // Starts from the empty filter, so "see all" of apps shows every app in the catalog;
            // the kind set here is what switches the screen to the filtered list.
            setFilter({ ...NO_MARKETPLACE_FILTER, kind });
          }}
        />
      )}
    </Screen>
  );
}
