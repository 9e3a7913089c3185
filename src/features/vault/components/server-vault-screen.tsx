/*
 * Lists a server's vault by kind, with links to open or add an item and, where allowed, a section
 * that imports a CSV file. `vaultLines` flattens the items of the query into lines, and `Line`
 * draws each according to its type. Links carry just ids and kinds; the item page reads the vault
 * through the same hook. An import refetches that query before it shows its result below the list.
 * A closed vault still gets its page, with the reason in place of the items.
 */
import type { LegendListRef } from '@legendapp/list/react-native';
import { memo, useEffect, useRef, useState } from 'react';
import type { HostVaultImportResult, HostVaultItem } from '#/contracts/hosts/host-vault';
import { SettingsPage } from '#/features/pages/components/settings-page';
import { canChange, readState } from '#/features/pages/model/page-state';
import { useObstacle } from '#/features/pages/model/use-obstacle';
import { useSettingsServer } from '#/features/pages/model/use-settings-server';
import { hasLostConnection } from '#/features/workspace/api/send-team-request';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import { type TextBundle, useText } from '#/i18n/text-bundle';
import { textError } from '#/i18n/text-error';
import { useLatestCallback } from '#/platform/use-latest-callback';
import { requestFate } from '#/shared/lib/request-fate';
import { useChange } from '#/shared/lib/use-change';
import { useRefreshing } from '#/shared/lib/use-refreshing';
import { Note } from '#/ui/blocks/cards';
import { LinkRow } from '#/ui/blocks/link-row';
import { Footnote, Row, SectionLabel } from '#/ui/blocks/list';
import { ListCell } from '#/ui/blocks/list-cell';
import { PulledList } from '#/ui/blocks/pulled-list';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import { IconTile, Spinning } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { readPickedCsv } from '../api/read-picked-csv';
import { type ServerVault, useServerVault } from '../api/use-server-vault';
import { VAULT_KINDS, type VaultKind, vaultItemTitle } from '../model/vault-items';
import { type VaultLine, vaultLines } from '../model/vault-lines';

/** A few screens, so that a quick thumb meets no gaps. */
const DRAWN_AHEAD = 2500;
/**
 * Stands in for the height of rows that the list has not measured yet; titles may wrap, so real
 * rows differ.
 */
const ESTIMATED_ROW = 60;

/** What a server keeps for its agents: to sign in, to pay, to fill in forms. */
export function ServerVaultScreen() {
  const { t } = useText();
  const { serverId, server } = useSettingsServer();
  const vault = useServerVault(serverId);
  const { canManage, canImport, canManageApiKeys, query, closed, texts } = vault;
  // `closed` plays no part in the obstacle here, unlike on the item page: this screen has room to
  // tell the reason in its header.
  const obstacle = useObstacle(serverId, { allowed: canManage, data: readState(query) });
  const list = useRef<LegendListRef>(null);
  const isAway = obstacle === 'away';
  // While the server is away, a pull ends at once without a request, and the list below shows no
  // spinner for it.
  const { refreshing, refresh } = useRefreshing(async () => isAway || query.refetch());
  const host = server?.name ?? '';
  // Filtered before the lines are built, so that without the right to API keys their kind is not
  // handed to `vaultLines` at all.
  const kinds = VAULT_KINDS.filter((kind) => kind !== 'apiKey' || canManageApiKeys);
  return (
    <SettingsPage
      title={t('mobile.server.route.vault')}
      subtitle={server?.name}
      obstacle={obstacle}
      texts={texts}
      onRetry={query.refetch}
      scroll={false}
    >
      {query.data && (
        <PulledList
          ref={list}
          // A browser's logins may be many hundreds.
          data={closed ? [] : vaultLines(kinds, query.data.items)}
          keyExtractor={({ key }) => key}
          getItemType={({ type }) => type}
          extraData={[serverId, host]}
          renderItem={({ item: line }) => <Line line={line} serverId={serverId} host={host} />}
          recycleItems
          estimatedItemSize={ESTIMATED_ROW}
          drawDistance={DRAWN_AHEAD}
          refreshing={refreshing && !isAway}
          onRefresh={refresh}
          header={
            closed ? (
              <Note tone="warn">{closed.message}</Note>
            ) : (
              <Note>{t('mobile.server.vault.description', { host })}</Note>
            )
          }
          footer={
            canImport && !closed ? (
              <ImportSection
                vault={vault}
                serverId={serverId}
                host={host}
                disabled={!canChange(obstacle)}
                onResult={() => list.current?.scrollToEnd({ animated: false })}
              />
            ) : undefined
          }
        />
      )}
    </SettingsPage>
  );
}

/**
 * `satisfies` makes the compiler demand an entry for each kind, so a new `VaultKind` can't be
 * forgotten here.
 */
const KINDS = {
  login: {
    title: 'mobile.server.vault.logins',
    add: 'mobile.server.vault.addLogin',
    glyph: GLYPHS.key,
  },
  card: {
    title: 'mobile.server.vault.cards',
    add: 'mobile.server.vault.addCard',
    glyph: GLYPHS.creditCards,
  },
  contact: {
    title: 'mobile.server.vault.contacts',
    add: 'mobile.server.vault.addContact',
    glyph: GLYPHS.user4,
  },
  apiKey: {
    title: 'mobile.server.vault.apiKeys',
    add: 'mobile.server.vault.addApiKey',
    glyph: GLYPHS.code,
  },
} as const satisfies Record<VaultKind, object>;

/**
 * Both sorts of link lead here: `itemId` opens a saved item, `kind` starts a new one.
 */
const PATH = '/server-settings/vault-item';

type LineProps = { line: VaultLine; serverId: string; host: string };

/**
 * The list recycles its rows, so one instance may be given a different line later. It takes what
 * it shows from its props and keeps no state that could leak from one line into the next.
 */
const Line = memo(function Line({ line, serverId, host }: LineProps) {
  const { t } = useText();
  const { kind } = line;
  const { title, add, glyph } = KINDS[kind];
  switch (line.type) {
    case 'title':
      return <SectionLabel title={t(title)} />;
    // Opens the group as a first item would; the `add` line closes it.
    case 'empty':
      return (
        <ListCell first last={false}>
          <Row title={t('mobile.server.vault.empty')} wrap />
        </ListCell>
      );
    // Is not the last of its group even at the end of the items, because `last` is left to the
    // `add` line.
    case 'item':
      return (
        <ListCell first={line.isFirst} last={false}>
          <LinkRow
            glyph={glyph}
            title={vaultItemTitle(line.item, t)}
            subtitle={subtitleOf(line.item, t)}
            // Notes may be long.
            wrap={2}
            href={{ pathname: PATH, params: { serverId, itemId: line.item.id } }}
          />
        </ListCell>
      );
    case 'add':
      return (
        <ListCell first={false} last>
          <LinkRow
            leading={<IconTile glyph={GLYPHS.plus} tone="run" />}
            title={t(add)}
            chevron={false}
            href={{ pathname: PATH, params: { serverId, kind } }}
          />
        </ListCell>
      );
    case 'footer':
      return <Footnote>{t('mobile.server.vault.apiKeysFooter', { host })}</Footnote>;
  }
});

/**
 * The second line of a row. Empty strings count as missing, hence `||` and not `??`: a login with
 * an empty username tells who added it, if that is known, and a contact tries email, then phone,
 * then that.
 */
function subtitleOf(item: HostVaultItem, t: TextBundle['t']): string | undefined {
  const addedBy = item.addedBy && t('mobile.server.vault.addedBy', { name: item.addedBy });
  switch (item.kind) {
    case 'login':
      return item.username || addedBy;
    case 'card': {
      // Month 3 of 2029 reads 03/2029.
      const date = `${String(item.expMonth).padStart(2, '0')}/${item.expYear}`;
      return t('mobile.server.vault.cardSummary', { last4: item.last4, date });
    }
    case 'contact':
      return item.email || item.phone || addedBy;
    case 'apiKey':
      // Empty notes become undefined, so the row gets no blank second line.
      return item.notes || undefined;
  }
}

type ImportSectionProps = {
  vault: ServerVault;
  serverId: string;
  host: string;
  disabled: boolean;
  /** What was imported has pushed the result out of sight. */
  onResult: () => void;
};

/** Also says how the last import went, until the next one. */
function ImportSection({ vault, serverId, host, disabled, onResult }: ImportSectionProps) {
  const { t } = useText();
  const { importVaultCsv } = useMobileWorkspaceActions();
  const { run, isBusy, isBusyWith, error } = useChange();
  const [result, setResult] = useState<HostVaultImportResult | null>(null);
  const isSending = isBusyWith('import');
  // The screen passes a new arrow on each render. Through this the effect can call the latest one
  // and still depend on `result` alone, so it scrolls once for a result and not after each render.
  const showResult = useLatestCallback(onResult);
  // An effect, because the result has to be rendered before the list can scroll to it. The null
  // set at the start of an import does not scroll.
  useEffect(() => {
    if (result) showResult();
  }, [result]);

  // Reads the file and sends it in two separate runs, so each has its own message on failure, and
  // only the second is the `import` that turns on the spinner.
  const importFile = async () => {
    setResult(null);
    // An object, because TypeScript would take a plain variable assigned inside the callback to be
    // still null after the run.
    const picked: { csv: string | null } = { csv: null };
    await run(
      async () => {
        picked.csv = await readPickedCsv(host);
      },
      {
        failed: 'mobile.server.vault.importReadFailed',
        about: 'file',
        isFelt: (end) => end === 'error',
      },
    );
    const { csv } = picked;
    // Still null when the read failed, as nothing was assigned then. An empty text is not null and
    // goes on to the server.
    if (csv === null) return;
    const isImported = await run(
      async () => {
        // Only a lost connection whose request has an unknown fate gets the special message; other
        // errors pass through unchanged.
        const answer = await importVaultCsv(csv, serverId).catch((error) => {
          // Told that nothing was imported, the user would import it all again.
          const isCut = hasLostConnection(error) && requestFate(error) === 'unknown';
          throw isCut ? textError('mobile.server.vault.importCut') : error;
        });
        // Before the result is set: the new rows have to be in the list by the time the effect
        // scrolls to its end, or they would push the result out of view again.
        await vault.query.refetch();
        setResult(answer);
      },
      { failed: 'mobile.server.vault.importFailed', about: 'import' },
    );
    // Some of it may have arrived.
    if (!isImported) await vault.query.refetch();
  };
  return (
    <ToolsSection
      error={error ?? undefined}
      footer={
        result
          ? t('mobile.server.vault.importResult', result)
          : t('mobile.server.vault.importFooter', { host })
      }
    >
      <Row
        title={t(`mobile.server.vault.${isSending ? 'importing' : 'import'}`)}
        wrap
        leading={<IconTile glyph={GLYPHS.download} tone={isSending ? 'run' : 'default'} />}
        trailing={isSending && <Spinning />}
        disabled={disabled || isBusy}
        onPress={importFile}
      />
    </ToolsSection>
  );
}
