/*
 * Lists the agents that a registry offers for a server and turns a press on one into an install,
 * update, removal or stop. `useAgentRegistry` supplies the entries, the search and the running
 * install, and the screen hands that one object down to each row. A row derives its state from its
 * entry and the registry, and its press leads to one of three questions. The registry is told to
 * install, remove or cancel only after the answer.
 */
import { useState } from 'react';
import type { RegistryEntry } from '#/contracts/providers/agent-registry';
import { SettingsPage } from '#/features/pages/components/settings-page';
import { adminRefusal, canChange } from '#/features/pages/model/page-state';
import { useObstacle } from '#/features/pages/model/use-obstacle';
import { useSettingsServer } from '#/features/pages/model/use-settings-server';
import { currentText, useText } from '#/i18n/text-bundle';
import { askFirst, askWhich } from '#/shared/lib/ask-first';
import { haptics } from '#/shared/lib/haptics';
import type { ChipTone } from '#/ui/blocks/controls';
import { Chip } from '#/ui/blocks/controls';
import { Row } from '#/ui/blocks/list';
import { SearchField } from '#/ui/blocks/search-field';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import { EmptyState, IconTile, Spinning } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { Box } from '#/ui/primitives/box';
import { Text } from '#/ui/primitives/text';
import { type RegistryEntryState, registryEntryState } from '../model/agent-registry';
import { useProviderAdmin } from '../model/provider-queries';
import { type AgentRegistry, useAgentRegistry } from '../model/use-agent-registry';

const LONGEST_SEARCH = 256;

/** Finds agents for a server, and installs them there. */
export function ServerAcpRegistryScreen() {
  const { t } = useText();
  const { serverId, server } = useSettingsServer();
  const { available, admin } = useProviderAdmin(serverId);
  const registry = useAgentRegistry(serverId, admin);
  const { entries } = registry;
  // An `admin` that has not arrived gives undefined, which is not null, so the page is not refused
  // too early. Only a `registry` of null refuses, and as `available` is then true, the text blames
  // the registry and not the role.
  const obstacle = useObstacle(serverId, {
    allowed: available && admin?.registry !== null,
    data: registry.data,
  });
  // `hasFields` keeps the page's fieldset enabled so that the search can be typed in, which is why
  // each row has to be switched off by itself. After a failed read the rows stay usable.
  const isOff = !canChange(obstacle);
  // Both lists are empty until entries arrive. Null alone marks an agent that is not installed, so
  // an entry lands in exactly one of them.
  const installed = entries?.filter(({ installedVersion }) => installedVersion !== null) ?? [];
  const others = entries?.filter(({ installedVersion }) => installedVersion === null) ?? [];
  const rows = (shown: readonly RegistryEntry[]) =>
    shown.map((entry) => (
      <RegistryRow key={entry.id} entry={entry} registry={registry} isOff={isOff} />
    ));
  // The `form` has no `isChanged`, so the page takes it for a change in place: it shows the error
  // but adds no save action.
  return (
    <SettingsPage
      title={t('mobile.server.route.acpRegistry')}
      subtitle={server?.name}
      obstacle={obstacle}
      texts={{
        refused: available
          ? 'mobile.server.acpRegistry.unsupported'
          : adminRefusal(server?.role, 'mobile.server.providers.unsupported'),
        failed: 'mobile.server.acpRegistry.searchFailed',
      }}
      form={{ isBusy: false, error: registry.error }}
      hasFields
      right={registry.isSearching && <Spinning label={t('common.loading')} />}
      onRefresh={registry.reload}
    >
      {entries && (
        <>
          <RegistrySearch onSearch={registry.search} />
          {installed.length > 0 && (
            <ToolsSection title={t('mobile.server.acpRegistry.installedTitle')}>
              {rows(installed)}
            </ToolsSection>
          )}
          {others.length > 0 ? (
            <ToolsSection
              title={t('mobile.server.acpRegistry.agents')}
              footer={t('mobile.server.acpRegistry.description')}
            >
              {rows(others)}
            </ToolsSection>
          ) : (
            <EmptyState
              glyph={GLYPHS.monitorCode}
              title={t(
                `mobile.server.acpRegistry.${installed.length > 0 ? 'emptyOthers' : 'empty'}`,
              )}
              body={t('mobile.server.acpRegistry.description')}
            />
          )}
        </>
      )}
    </SettingsPage>
  );
}

/**
 * Keeps the typed text to itself and searches on submit, not with each letter: " abc " is sent as
 * "abc".
 */
function RegistrySearch({ onSearch }: { onSearch: (query: string) => void }) {
  const { t } = useText();
  const [text, setText] = useState('');
  return (
    <SearchField
      label={t('mobile.server.acpRegistry.search')}
      placeholder={t('mobile.server.acpRegistry.searchPlaceholder')}
      maxLength={LONGEST_SEARCH}
      value={text}
      onChangeText={(next) => {
        setText(next);
        // Cleared, it looks for nothing any more.
        if (next === '') onSearch('');
      }}
      onSubmitEditing={() => onSearch(text.trim())}
    />
  );
}

/**
 * Leaves out "installing", for which the row shows a spinner; that check also narrows the state
 * before the lookup.
 */
const CHIP_TONES: Record<Exclude<RegistryEntryState, 'installing'>, ChipTone> = {
  notAvailable: 'default',
  install: 'pri',
  update: 'pri',
  installed: 'ok',
};

type RegistryRowProps = { entry: RegistryEntry; registry: AgentRegistry; isOff: boolean };

function RegistryRow({ entry, registry, isOff }: RegistryRowProps) {
  const { t } = useText();
  const { id, name, description, version, installedVersion, distributions } = entry;
  const isInstalling = registry.installing === id;
  const isBusy = registry.isBusyWith(id);
  const state = registryEntryState(entry, isInstalling);
  // The state is the last part of the text key, so a new state needs a text of the same name.
  const status = t(`mobile.server.acpRegistry.${state}`);
  // Nothing begins while any install runs. An entry with no distributions can be pressed only if
  // it is installed, as it can still be removed. The row being installed fails this test, so
  // `disabled` lets it through separately to be stopped.
  const canBegin =
    registry.installing === null &&
    !isBusy &&
    (distributions.length > 0 || installedVersion !== null);

  // The running install is checked first: an agent being updated has an installed version too, and
  // would otherwise get the question about changing it.
  const press = () => {
    haptics.selection();
    if (isInstalling) void askToStop(registry, entry);
    else if (installedVersion === null) void askToInstall(registry, entry);
    else void askToChange(registry, entry);
  };
  // Installed "1.2.0" beside "1.3.0" shows both versions; equal ones, or none installed, show just
  // the registry's.
  const isOld = installedVersion !== null && installedVersion !== version;
  return (
    <Row
      title={name}
      subtitle={
        <Box gap="xxs">
          <Text variant="caption" tone="text2" align="left" numberOfLines={2}>
            {description}
          </Text>
          <Text variant="caption" tone="text3" align="left">
            {isOld
              ? t('mobile.server.acpRegistry.versions', {
                  installed: installedVersion,
                  latest: version,
                })
              : version}
          </Text>
        </Box>
      }
      wrap
      stacks
      leading={
        <IconTile glyph={GLYPHS.monitorCode} tone={installedVersion === null ? 'default' : 'ok'} />
      }
      trailing={
        state === 'installing' || isBusy ? (
          <Spinning />
        ) : (
          <Chip tone={CHIP_TONES[state]} label={status} />
        )
      }
      accessibilityLabel={t('mobile.server.acpRegistry.rowLabel', { name, status })}
      disabled={isOff || !(isInstalling || canBegin)}
      onPress={press}
    />
  );
}

/**
 * Runs from a press, outside rendering, where hooks can't be called, so the texts come from
 * `currentText`.
 */
async function askToStop(registry: AgentRegistry, entry: RegistryEntry): Promise<void> {
  const { t } = currentText();
  const question = {
    title: t('mobile.server.acpRegistry.cancelTitle', { name: entry.name }),
    no: t('mobile.server.acpRegistry.keepInstalling'),
    yes: t('mobile.server.acpRegistry.cancelInstall'),
  };
  if (await askFirst(question)) await registry.cancel(entry);
}

async function askToInstall(registry: AgentRegistry, entry: RegistryEntry): Promise<void> {
  const { t } = currentText();
  // Asked for before the question, as its body names the id. Null ends it here, with no question
  // and no install.
  const id = await registry.proposedAgentId(entry);
  if (id === null) return;
  const question = {
    title: t('mobile.server.acpRegistry.installTitle', { name: entry.name }),
    body: t('mobile.server.acpRegistry.installBody', { id }),
    yes: t('mobile.server.acpRegistry.install'),
    isHarmless: true,
  };
  if (await askFirst(question)) {
    await registry.install(entry, 'mobile.server.acpRegistry.installFailed');
  }
}

async function askToChange(registry: AgentRegistry, entry: RegistryEntry): Promise<void> {
  const { t } = currentText();
  const update = {
    text: t('mobile.server.acpRegistry.update'),
    way: 'update',
    isHarmless: true,
  } as const;
  const remove = { text: t('mobile.server.acpRegistry.remove'), way: 'remove' } as const;
  // With equal versions there is nothing to update to, and removal is the only way offered.
  const isLatest = entry.installedVersion === entry.version;
  const way = await askWhich<'update' | 'remove'>({
    title: entry.name,
    body: t('mobile.server.acpRegistry.removeBody'),
    ways: isLatest ? [remove] : [update, remove],
  });
  // An update is an install under another failure text. An answer that is neither way changes
  // nothing.
  if (way === 'update') {
    await registry.install(entry, 'mobile.server.acpRegistry.updateFailed');
  } else if (way === 'remove') await registry.remove(entry);
}
