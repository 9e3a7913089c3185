/*
 * Lists the repositories that a server reports for its GitHub connection, with a filter and a pull
 * to refresh. Two reads follow each other: first how GitHub stands, then the repositories, which
 * are requested for an administrator of a connected server. The obstacle, its texts and the retry
 * follow whichever of the two is the current one. Once there is data, Repositories takes over; it
 * filters on the device and keeps the filter text to itself.
 */
import { memo, useState } from 'react';
import type { GitHubConnectorRepositories } from '#/contracts/hosts/github-connector';
import { SettingsPage } from '#/features/pages/components/settings-page';
import { useObstacle } from '#/features/pages/model/use-obstacle';
import { useSettingsServer } from '#/features/pages/model/use-settings-server';
import { useText } from '#/i18n/text-bundle';
import { useRefreshing } from '#/shared/lib/use-refreshing';
import { Chip } from '#/ui/blocks/controls';
import { Footnote, Row } from '#/ui/blocks/list';
import { ListCell } from '#/ui/blocks/list-cell';
import { PulledList } from '#/ui/blocks/pulled-list';
import { SearchField } from '#/ui/blocks/search-field';
import { EmptyState, IconTile } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { useLargeText } from '#/ui/primitives/large-text';
import { useGitHubRepositories, useServerConnectors } from '../api/use-server-connectors';
import { connectorRefusal } from '../model/connector-texts';

/**
 * Handed to the list as an estimate. Real rows may differ, as large text moves the label below the
 * name.
 */
const ESTIMATED_ROW = 57;

/** The repositories that the agents of a server reach. They are chosen on GitHub. */
export function ServerGitHubRepositoriesScreen() {
  const { t } = useText();
  const { serverId, server } = useSettingsServer();
  const { canManage, reads } = useServerConnectors(serverId, null);
  const github = reads.github.data;
  const isConnected = github?.state === 'connected';
  const isAdmin = canManage('github');
  // The second argument holds this read back until the first one has said that GitHub is
  // connected.
  const { data, state, readNow } = useGitHubRepositories(serverId, isAdmin && isConnected);
  // Until the server has told how GitHub stands, nobody has asked it for the repositories.
  const isAsked = github !== undefined || data !== undefined;

  // While the status of GitHub is unknown, the page counts as allowed and shows the state of that
  // first read. If it then says "disconnected" and no repositories were loaded before, the page is
  // refused as not connected.
  const obstacle = useObstacle(serverId, {
    // What is known already stays when the sign-in ends.
    allowed: isAdmin && (isConnected || !github || data !== undefined),
    data: isAsked ? state : reads.github.state,
  });
  // A retry must repeat the read whose state is shown, so it switches on isAsked just as the
  // obstacle does.
  return (
    <SettingsPage
      title={t('mobile.server.connectors.github.repositoriesTitle')}
      subtitle={server?.name}
      obstacle={obstacle}
      texts={{
        refused: isAdmin
          ? 'mobile.server.connectors.github.notConnected'
          : connectorRefusal(server?.role),
        failed: 'mobile.server.connectors.github.repositoriesFailed',
      }}
      onRetry={isAsked ? readNow : reads.github.readNow}
      hasFields
      scroll={false}
    >
      {data && <Repositories list={data} readNow={readNow} />}
    </SettingsPage>
  );
}

type RepositoriesProps = { list: GitHubConnectorRepositories; readNow: () => Promise<unknown> };

/**
 * The list may be shorter than the total that the server gives, so the filter finds nothing beyond
 * the repositories that were sent.
 */
function Repositories({ list: { repositories, total }, readNow }: RepositoriesProps) {
  const { t } = useText();
  const [filter, setFilter] = useState('');
  const { refreshing, refresh } = useRefreshing(readNow);
  // Spaces alone count as no filter: the query is then empty, matches each name and leaves the
  // footnote in place.
  const query = filter.trim();
  const shown = repositories.filter(({ fullName }) =>
    fullName.toLowerCase().includes(query.toLowerCase()),
  );
  // With a total of 120 and 100 repositories in the list, the footnote speaks of 20 more. At zero
  // or below there is none.
  const unlisted = total - repositories.length;
  // Both empty states sit in the header of the list, so it is there to be pulled even without
  // rows. The footnote goes while a filter is set, because its number says nothing about how many
  // of the unlisted ones would match.
  return (
    <>
      {repositories.length > 0 && (
        <SearchField
          label={t('mobile.server.connectors.github.filterLabel')}
          value={filter}
          onChangeText={setFilter}
        />
      )}
      <PulledList
        data={shown}
        keyExtractor={({ fullName }) => fullName}
        renderItem={({ item, index }) => (
          <RepositoryRow
            name={item.fullName}
            isPrivate={item.private}
            first={index === 0}
            last={index === shown.length - 1}
          />
        )}
        recycleItems
        estimatedItemSize={ESTIMATED_ROW}
        refreshing={refreshing}
        onRefresh={refresh}
        header={
          <>
            {repositories.length === 0 && (
              <EmptyState
                glyph={GLYPHS.book}
                title={t('mobile.server.connectors.github.noRepositories')}
              />
            )}
            {repositories.length > 0 && shown.length === 0 && (
              <EmptyState title={t('mobile.server.connectors.github.noMatch', { query })} />
            )}
          </>
        }
        footer={
          query === '' && unlisted > 0 ? (
            <Footnote>
              {t('mobile.server.connectors.github.moreRepositories', { count: unlisted })}
            </Footnote>
          ) : undefined
        }
      />
    </>
  );
}

/**
 * All plain values, so the shallow comparison of memo can skip a row while the user types. A row
 * is drawn again when it becomes the first or last one shown, or stops being so.
 */
type RepositoryRowProps = { name: string; isPrivate: boolean; first: boolean; last: boolean };

/** There may be thousands. */
const RepositoryRow = memo(function RepositoryRow({
  name,
  isPrivate,
  first,
  last,
}: RepositoryRowProps) {
  const { t } = useText();
  // False for a public repository, which then has neither subtitle nor chip.
  const label = isPrivate && t('mobile.server.connectors.github.private');
  // Large text leaves it no room beside the name.
  const isBelow = useLargeText();
  // The label appears in one place at most: as the subtitle with large text, otherwise as a chip.
  return (
    <ListCell first={first} last={last}>
      <Row
        title={name}
        subtitle={isBelow && label}
        wrap
        leading={<IconTile glyph={isPrivate ? GLYPHS.lock : GLYPHS.book} />}
        trailing={!isBelow && label && <Chip label={label} />}
      />
    </ListCell>
  );
});
