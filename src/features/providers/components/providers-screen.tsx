/*
 * Lists the providers of a server in two groups, the connected ones and the rest, with the default
 * provider above and custom providers, agents and the update check below. useServerProviders
 * supplies the rows, the queries behind them and the admin that changes go through. The default
 * provider has a query of its own and is changed through useSetting. The update check covers the
 * providers together and words its result from the snapshot it gets back, not from the rows on the
 * screen.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import {
  type AgentProviderRef,
  isAgentProvider,
  providerDisplayName,
} from '#/contracts/providers/agent-providers';
import { useQueryScope } from '#/features/auth/model/mobile-session';
import { SettingsPage } from '#/features/pages/components/settings-page';
import { adminRefusal, canChange, readState } from '#/features/pages/model/page-state';
import { useObstacle } from '#/features/pages/model/use-obstacle';
import { useSettingsServer } from '#/features/pages/model/use-settings-server';
import type { ProviderAdmin } from '#/features/workspace/api/provider-admin';
import { queryKeys } from '#/features/workspace/model/query-keys';
import { currentText, useText } from '#/i18n/text-bundle';
import { putAnswer } from '#/shared/lib/query-client';
import { useChange } from '#/shared/lib/use-change';
import { useSetting } from '#/shared/lib/use-setting';
import { LinkRow } from '#/ui/blocks/link-row';
import { Row } from '#/ui/blocks/list';
import { PickerRow } from '#/ui/blocks/picker-row';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import { emailLabel } from '#/ui/blocks/short-label';
import { IconTile, Spinning } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { useLargeText } from '#/ui/primitives/large-text';
import { UPDATE_CHECK, useServerProviders } from '../model/provider-queries';
import { type ProviderRow, providerRows, providerStatusLabel } from '../model/provider-rows';
import { reachable } from '../model/reachable';
import { CustomAgentsSection, CustomProvidersSection } from './custom-provider-sections';
import { ProviderTile } from './provider-mark';

/** What runs the agents of a server. */
export function ServerProvidersScreen() {
  const { t, errorMessage } = useText();
  const { serverId, server } = useSettingsServer();
  const providers = useServerProviders(serverId);
  const { available, admin, known, status, runtimes, rows } = providers;
  // Only the status decides whether the page can be shown. If the runtimes fail to load, the rows
  // stay and the error goes under the last group.
  const obstacle = useObstacle(serverId, { allowed: available, data: readState(status) });
  const isOff = !canChange(obstacle);

  // Available is the one state that counts as connected, so a row without a status lands in the
  // other group.
  const isConnected = (row: ProviderRow) => row.status?.state === 'available';
  // A group without rows is dropped together with its title: if each provider is connected, only
  // the first group remains.
  const groups = [
    { title: t('mobile.server.providers.connectedTitle'), rows: rows.filter(isConnected) },
    {
      title: t('mobile.server.providers.otherTitle'),
      rows: rows.filter((row) => !isConnected(row)),
    },
  ].filter((group) => group.rows.length > 0);
  // Spread into whichever group comes last: index 1 when both are there, index 0 when one was
  // dropped.
  const notes = {
    footer: t('mobile.server.providers.description'),
    error: runtimes.isError
      ? errorMessage(runtimes.error, t('mobile.server.providers.runtimesFailed'))
      : undefined,
  };
  // known tells what the server offers, and admin is what it is asked through. While admin is null
  // the default section therefore stays where it is and merely gets a null setting.
  return (
    <SettingsPage
      title={t('mobile.server.route.providers')}
      subtitle={server?.name}
      obstacle={obstacle}
      texts={{
        away: 'mobile.server.providers.unavailable',
        refused: adminRefusal(server?.role, 'mobile.server.providers.unsupported'),
        failed: 'mobile.server.providers.loadFailed',
      }}
      onRefresh={() => Promise.all([status.refetch(), runtimes.refetch()])}
    >
      {known && status.data && (
        <>
          {known.defaultProvider && (
            <DefaultProviderSection
              serverId={serverId}
              setting={admin?.defaultProvider ?? null}
              rows={rows}
            />
          )}
          {groups.map(({ title, rows: shown }, index) => (
            <ToolsSection key={title} title={title} {...(index === groups.length - 1 && notes)}>
              {shown.map((row) => (
                <ProviderLinkRow key={row.id} serverId={serverId} row={row} />
              ))}
            </ToolsSection>
          ))}
          <CustomProvidersSection serverId={serverId} admin={admin} isOff={isOff} />
          {(known.registry || known.customAgents) && (
            <CustomAgentsSection serverId={serverId} admin={admin} known={known} isOff={isOff} />
          )}
          {runtimes.data && <UpdatesSection providers={providers} isOff={isOff} />}
        </>
      )}
    </SettingsPage>
  );
}

function ProviderLinkRow({ serverId, row }: { serverId: string; row: ProviderRow }) {
  const text = useText();
  const label = providerStatusLabel(row, text);
  // useLargeText has to come before the email in the test below: behind a short circuit the hook
  // would not run on each render.
  const email = row.status?.email ? emailLabel(row.status.email) : undefined;
  // Large text leaves the status no room beside the name.
  const isBelow = useLargeText() && !email;
  return (
    <LinkRow
      title={row.name}
      subtitle={isBelow ? label : email}
      meta={isBelow ? undefined : label}
      leading={<ProviderTile provider={row.id} />}
      href={{ pathname: '/server-settings/provider', params: { serverId, provider: row.id } }}
    />
  );
}

type DefaultProviderSectionProps = {
  serverId: string;
  /** Null while the server can't be asked. */
  setting: ProviderAdmin['defaultProvider'];
  rows: readonly ProviderRow[];
};

function DefaultProviderSection({ serverId, setting, rows }: DefaultProviderSectionProps) {
  const { t, errorMessage } = useText();
  // Shared by the query and putAnswer, so the answer to a change goes under the key that this row
  // reads from.
  const queryKey = queryKeys.providerDefault(useQueryScope(), serverId);
  const query = useQuery({
    queryKey,
    // Does not run by itself without a setting, but the refetch in read ignores enabled, so
    // setting can still be null here.
    queryFn: () => reachable(setting).read(),
    enabled: setting !== null,
    retry: false,
    staleTime: 0,
  });
  const { value, set, isBusy, error } = useSetting(
    query.data,
    async ({ provider }) => {
      // The picker can still be used with a null setting, because an earlier answer keeps
      // isSuccess true. Throwing makes such a choice a failed change instead of one that is
      // silently dropped.
      if (!setting || !provider) throw new Error('The server can’t be asked.');
      await putAnswer(queryKey, setting.set(provider));
    },
    {
      failed: 'mobile.server.providers.actionFailed',
      page: 'mobile.server.providers.defaultProvider',
      // With throwOnError a failed read rejects, so older data is not taken for what the server
      // holds now.
      read: async () => (await query.refetch({ throwOnError: true })).data,
    },
  );
  // An absent default becomes an empty string, as it is before the first answer, and
  // defaultOptions adds an entry for that.
  const current = value?.provider ?? '';
  const loadError =
    query.isError && errorMessage(query.error, t('mobile.server.providers.loadFailed'));
  return (
    <ToolsSection
      footer={t('mobile.server.providers.defaultProviderHint')}
      error={(error ?? loadError) || undefined}
    >
      <PickerRow
        title={t('mobile.server.providers.defaultProvider')}
        value={current}
        options={defaultOptions(rows, current, t('mobile.agent.runtime.unavailable'))}
        disabled={!query.isSuccess || isBusy}
        leading={
          isAgentProvider(current) ? (
            <ProviderTile provider={current} />
          ) : (
            <IconTile glyph={GLYPHS.nodes} />
          )
        }
        onChange={(provider) => {
          // The list can hold an entry for no default, or for a provider this app doesn't know.
          // Choosing one of those sends nothing.
          if (isAgentProvider(provider)) void set({ provider });
        }}
      />
    </ToolsSection>
  );
}

/** The current one is among them, whether or not it can be chosen now, or this app knows it. */
function defaultOptions(rows: readonly ProviderRow[], current: AgentProviderRef, none: string) {
  // A provider that is available but has off set is not offered, unless it is the current one.
  const isOffered = ({ id, status }: ProviderRow) =>
    id === current || (status?.state === 'available' && status.off !== true);
  // Plain strings, because the current value may be empty or an id that is no AgentProvider.
  const options: { value: string; label: string }[] = rows
    .filter(isOffered)
    .map(({ id, name }) => ({ value: id, label: name }));
  // With claude as the only available provider and no default set, the list is the none text
  // followed by claude. With claude as the default it is found among the options, and nothing is
  // added.
  return options.some(({ value }) => value === current)
    ? options
    : [{ value: current, label: current ? providerDisplayName(current) : none }, ...options];
}

type UpdatesSectionProps = { providers: ReturnType<typeof useServerProviders>; isOff: boolean };

function UpdatesSection({ providers, isOff }: UpdatesSectionProps) {
  const { t } = useText();
  const { admin, status, applyRuntimes } = providers;
  const { run, isBusy, error } = useChange();
  // Holds the finished sentence for the footer, and stays undefined until a check has gone
  // through.
  const [found, setFound] = useState<string>();
  // Takes the admin as an argument, so one check uses the same one from the request to the
  // capabilities, even if the prop changes in between.
  const check = (by: ProviderAdmin) =>
    run(
      async () => {
        // The old result goes first. Otherwise a check that fails would leave it standing beside
        // the error.
        setFound(undefined);
        const snapshot = await applyRuntimes(await by.checkUpdates());
        // The rows of this render were made before the check, so they are worked out again from
        // the snapshot that applyRuntimes returns.
        const names = providerRows(status.data, snapshot, by.capabilities)
          .filter(({ updatable }) => updatable)
          .map(({ name }) => name);
        // The t of the hook belongs to the render in which the check began; this takes the texts
        // as they are when it ends.
        const { t: now, format } = currentText();
        // Two programs with updates are named in one sentence as a list; none at all gives the
        // text that everything is up to date.
        setFound(
          names.length > 0
            ? now('mobile.server.providers.updatesFound', { names: format.list(names) })
            : now('mobile.server.providers.allUpToDate'),
        );
      },
      { ...UPDATE_CHECK, failed: 'mobile.server.providers.checkFailed' },
    );
  // A press does nothing while admin is null, and isBusy keeps a second check from starting during
  // the first.
  return (
    <ToolsSection footer={found} error={error ?? undefined}>
      <Row
        title={t(
          isBusy ? 'mobile.server.providers.checking' : 'mobile.server.providers.checkUpdates',
        )}
        wrap
        leading={<IconTile glyph={GLYPHS.cloudDownload} tone={isBusy ? 'run' : 'default'} />}
        trailing={isBusy && <Spinning />}
        disabled={isBusy || isOff}
        onPress={() => admin && check(admin)}
      />
    </ToolsSection>
  );
}
