/*
 * Lets the user walk through the folders of a server and take the one that is open. The browser
 * hook holds the path, the listing and the aim, and the same browser object is passed to the list,
 * its head and the places, so a press in any of them goes through the same open function. The save
 * button in the page's bar then chooses the folder for the agent, with a label that depends on the
 * aim. The head is part of the list and scrolls away with the entries.
 */
import { memo } from 'react';
import {
  AGENT_FOLDER_BROWSE_LIMIT,
  type AgentFolderBrowseEntry,
  agentFolderName,
} from '#/contracts/agents/agent-folders';
import { adminRefusal } from '#/features/pages/model/page-state';
import { useServerChecks } from '#/features/pages/model/use-server-checks';
import { useText } from '#/i18n/text-bundle';
import { useLatestCallback } from '#/platform/use-latest-callback';
import { useRefreshing } from '#/shared/lib/use-refreshing';
import { Footnote, List, Row, SectionLabel } from '#/ui/blocks/list';
import { ListCell } from '#/ui/blocks/list-cell';
import { PulledList } from '#/ui/blocks/pulled-list';
import { SaveAction } from '#/ui/blocks/save-action';
import { Skeleton } from '#/ui/blocks/skeleton';
import { ErrorState, IconTile } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { Box } from '#/ui/primitives/box';
import { Text } from '#/ui/primitives/text';
import { useAgentPage, useAgentPageParams } from '../model/use-agent-page';
import { type FolderAim, useFolderBrowser } from '../model/use-folder-browser';
import { AgentPageScreen } from './agent-page-screen';

/**
 * An estimate for the list. Names may wrap, so a real row can be taller.
 */
const ESTIMATED_ROW = 57;

/**
 * The satisfies clause makes the compiler demand a label for each aim, while as const keeps the
 * exact keys that t needs.
 */
const ACTIONS = {
  add: 'mobile.agent.folders.addHere',
  exclude: 'mobile.agent.folders.excludeHere',
  locate: 'mobile.agent.folders.locateHere',
} as const satisfies Record<FolderAim, string>;

/** Finds a folder on the server. */
export function AgentFolderBrowserScreen() {
  const { t } = useText();
  const { agentId } = useAgentPageParams();
  const { serverId, host, available } = useAgentPage();
  const { canManageAgentFolders } = useServerChecks(serverId, 'canManageAgentFolders');
  const browser = useFolderBrowser({ agentId, serverId, available });
  const { aim, listing, isBusy, canChoose, choose } = browser;
  // The page does not scroll by itself, because the list inside does. Without a connection the
  // list stays on screen if a listing has already been loaded. The action always counts as
  // changed, since an open folder can be taken without editing anything; canChoose alone decides
  // whether it may be pressed.
  return (
    <AgentPageScreen
      title={t('mobile.agent.folders.browseTitle')}
      allowed={canManageAgentFolders}
      texts={{ refused: adminRefusal(host?.role, 'mobile.agent.folders.unsupported') }}
      scroll={false}
      right={({ agent }) => (
        <SaveAction
          isChanged
          canSave={canChoose}
          isBusy={isBusy}
          label={t(ACTIONS[aim])}
          onSave={() => choose(agent)}
        />
      )}
    >
      {(available || listing) && <FolderList browser={browser} available={available} />}
    </AgentPageScreen>
  );
}

type Browser = ReturnType<typeof useFolderBrowser>;
type Props = { browser: Browser; available: boolean };

function FolderList({ browser, available }: Props) {
  const { t } = useText();
  const { listing, isOpening, isBusy, query } = browser;
  // Before the first listing the list is empty, but its head is still drawn, and with it the
  // places, the skeleton or the error.
  const entries = listing?.entries ?? [];
  // Entries also rest while another folder is opening, since they belong to the one being left.
  // The flag goes in as extraData too, because the data alone does not tell the list that its rows
  // have to be redrawn.
  const isOff = !available || isBusy || isOpening;
  // Keeps one function across renders, so the memoised rows are not redrawn for a new callback.
  const open = useLatestCallback(browser.open);
  const { refreshing, refresh } = useRefreshing(query.refetch);
  return (
    <PulledList
      // Each folder begins at its top.
      key={listing?.path}
      data={entries}
      keyExtractor={({ path }) => path}
      extraData={isOff}
      renderItem={({ item, index }) => (
        <FolderEntryRow
          entry={item}
          first={index === 0}
          last={index === entries.length - 1}
          disabled={isOff}
          onOpen={open}
        />
      )}
      recycleItems
      estimatedItemSize={ESTIMATED_ROW}
      refreshing={refreshing}
      onRefresh={refresh}
      header={<FolderHead browser={browser} available={available} />}
      footer={
        listing?.truncated ? (
          <Footnote>
            {t('mobile.agent.folders.browseTruncated', { count: AGENT_FOLDER_BROWSE_LIMIT })}
          </Footnote>
        ) : undefined
      }
    />
  );
}

type EntryProps = {
  entry: AgentFolderBrowseEntry;
  /**
   * Both this and last are true for the single entry of a folder.
   */
  first: boolean;
  last: boolean;
  disabled: boolean;
  /**
   * Takes the path as an argument, so one function can serve all rows.
   */
  onOpen: (path: string) => void;
};

/** A server may have a thousand of them in one folder. */
const FolderEntryRow = memo(function FolderEntryRow({
  entry,
  first,
  last,
  disabled,
  onOpen,
}: EntryProps) {
  return (
    <ListCell first={first} last={last}>
      <Row
        title={entry.name}
        leading={<IconTile glyph={GLYPHS.folder1} />}
        wrap
        chevron
        disabled={disabled}
        onPress={() => onOpen(entry.path)}
      />
    </ListCell>
  );
});

/** Where the user is, and the ways to elsewhere. */
function FolderHead({ browser, available }: Props) {
  const { t } = useText();
  const { path, query, listing, isOpening, isBusy, open } = browser;
  // Leaves out isOpening, unlike the flag for the entries. The parent row adds it again below,
  // whereas the places stay open to presses, so the user can turn elsewhere while a folder is
  // still loading.
  const isOff = !available || isBusy;
  // Null both before a listing has come and for a folder without a parent; the way up is left out
  // in either case.
  const parent = listing?.parentPath ?? null;
  // While a folder opens, the caption already names the new path although the old listing is still
  // there: going from /a to /a/b shows /a/b at once. Without a path, or once opening is over, it
  // shows the path of the listing. The note about an empty folder needs a listing with no entries,
  // so it does not appear before the first one has loaded.
  return (
    <>
      <Places browser={browser} available={available} />
      {query.isLoading && <Skeleton rows={6} />}
      {query.isError && (
        <ErrorState
          message={t('mobile.agent.folders.browseFailed')}
          onRetry={() => query.refetch()}
        />
      )}
      {listing && (
        <Box px="xxl" pt="l" pb="s">
          <Text variant="caption" tone="text3" numberOfLines={3} selectable>
            {(isOpening && path) || listing.path}
          </Text>
        </Box>
      )}
      {parent !== null && (
        <List grouped>
          <Row
            title={t('mobile.agent.folders.parent', { folder: agentFolderName(parent) })}
            leading={<IconTile glyph={GLYPHS.arrowUpward} />}
            wrap
            disabled={isOff || isOpening}
            onPress={() => open(parent)}
          />
        </List>
      )}
      {listing?.entries.length === 0 && (
        <Footnote>{t('mobile.agent.folders.browseEmpty')}</Footnote>
      )}
    </>
  );
}

function Places({ browser, available }: Props) {
  const { t } = useText();
  const { path, places, isBusy, open } = browser;
  // The places may not be known yet, and the head then starts without this section.
  if (!places) return null;
  const { home, volumes } = places;
  // Home comes first, then the volumes in the order given. The path serves as the key of the row,
  // and volumes bring their own name and path.
  const rows = [
    { name: t('mobile.agent.folders.home'), path: home, glyph: GLYPHS.home },
    ...volumes.map((volume) => ({ ...volume, glyph: GLYPHS.hardDisk })),
  ];
  return (
    <>
      <SectionLabel title={t('mobile.agent.folders.places')} />
      <List>
        {rows.map((place) => {
          // Until a path has been set, home counts as the open place. With home at /srv/home and
          // no path, that row is selected. The match is exact, so a folder inside a place marks
          // none, and the open place has no press action, as it would lead to itself.
          const isOpen = place.path === (path ?? home);
          return (
            <Row
              key={place.path}
              title={place.name}
              leading={<IconTile glyph={place.glyph} />}
              wrap
              selected={isOpen}
              disabled={!available || isBusy}
              onPress={isOpen ? undefined : () => open(place.path)}
            />
          );
        })}
      </List>
    </>
  );
}
