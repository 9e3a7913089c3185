/*
 * Draws two sections of a server's settings: the model servers and the agents that people have
 * added. Each section reads its list through a query hook and hands it to `AddedSection`, which
 * takes care of the title, hint, loading row and error text around the rows. The rows open a saved
 * entry, and the add row opens the same route without an entry's id, which is how the page there
 * knows that something new is wanted.
 */
import type { UseQueryResult } from '@tanstack/react-query';
import type { ReactNode } from 'react';
import type { ProviderAdmin } from '#/features/workspace/api/provider-admin';
import type { MobileKey } from '#/i18n/mobile-translate';
import { useText } from '#/i18n/text-bundle';
import { openPage } from '#/shared/lib/open-page';
import { LinkRow } from '#/ui/blocks/link-row';
import { Row } from '#/ui/blocks/list';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import { IconTile, Spinning } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { useServerCustomAgents, useServerCustomProviders } from '../model/provider-queries';

type SectionProps = {
  serverId: string;
  /** Null while the server can't be asked. */
  admin: ProviderAdmin | null;
  /**
   * Holds back the loading row and disables the retry row; links to entries already loaded stay
   * usable.
   */
  isOff: boolean;
};

/** The model servers that people have added to a server. */
export function CustomProvidersSection({ serverId, admin, isOff }: SectionProps) {
  const { t } = useText();
  const { list } = useServerCustomProviders(serverId, admin);
  // `as const` keeps the path as a literal type, so it still fits a typed route after being spread
  // into the two links below.
  const page = { pathname: '/server-settings/custom-provider' } as const;
  // Entries loaded earlier stay listed when a later fetch fails, because the query keeps its data.
  // In that case the retry row takes the place of the add row.
  return (
    <AddedSection
      title="mobile.server.customProviders.title"
      hint="mobile.server.customProviders.description"
      loading="mobile.server.customProviders.loading"
      failed="mobile.server.customProviders.loadFailed"
      list={list}
      isOff={isOff}
    >
      {list.data?.map(({ id, name, baseUrl, models }) => (
        <LinkRow
          key={id}
          title={name}
          subtitle={baseUrl}
          glyph={GLYPHS.hardDisk}
          meta={t('mobile.server.customProviders.modelCount', { count: models.length })}
          href={{ ...page, params: { serverId, customProviderId: id } }}
        />
      ))}
      {list.isError ? (
        <RetryRow list={list} isOff={isOff} />
      ) : (
        <AddRow
          title={t('mobile.server.customProviders.add')}
          onPress={() => openPage({ ...page, params: { serverId } })}
        />
      )}
    </AddedSection>
  );
}

/** The agents that people have added by their commands, and the registry that has more of them. */
export function CustomAgentsSection({
  serverId,
  admin,
  known,
  isOff,
}: SectionProps & { known: ProviderAdmin }) {
  const { t } = useText();
  // The hook has to run on each render, even for a server without custom agents, so the cases are
  // told apart below and not here.
  const { list } = useServerCustomAgents(serverId, admin);
  const page = { pathname: '/server-settings/custom-agent' } as const;
  // Passing null for the list turns off the loading row and the error text on a server that has
  // only the registry, where they would speak of a list that doesn't exist. Unlike the section for
  // model servers, the add row stays after a failure, and the retry row stands first. The subtitle
  // is the command line joined by spaces: `my-agent` with the argument `acp` reads "my-agent acp".
  return (
    <AddedSection
      title="mobile.server.customProviders.agents"
      hint={
        known.customAgents
          ? 'mobile.server.customProviders.agentsCustomHint'
          : 'mobile.server.customProviders.agentsRegistryHint'
      }
      loading="mobile.server.customAgents.loading"
      failed="mobile.server.customAgents.loadFailed"
      list={known.customAgents ? list : null}
      isOff={isOff}
    >
      {known.customAgents && list.isError && <RetryRow list={list} isOff={isOff} />}
      {list.data?.map(({ id, name, command, args }) => (
        <LinkRow
          key={id}
          title={name}
          subtitle={[command, ...args].join(' ')}
          glyph={GLYPHS.monitorCode}
          href={{ ...page, params: { serverId, customAgentId: id } }}
        />
      ))}
      {known.registry && (
        <LinkRow
          title={t('mobile.server.route.acpRegistry')}
          subtitle={t('mobile.server.acpRegistry.rowDescription')}
          glyph={GLYPHS.nodes}
          href={{ pathname: '/server-settings/acp-registry', params: { serverId } }}
        />
      )}
      {known.customAgents && (
        <AddRow
          title={t('mobile.server.customAgents.addTitle')}
          onPress={() => openPage({ ...page, params: { serverId } })}
        />
      )}
    </AddedSection>
  );
}

type AddedSectionProps = {
  title: MobileKey;
  hint: MobileKey;
  loading: MobileKey;
  failed: MobileKey;
  /** Null where the server has no such list. */
  list: UseQueryResult | null;
  isOff: boolean;
  children: ReactNode;
};

/**
 * The common frame of both sections. It puts a loading row above the children but doesn't hide
 * them, so links that need no list can be used while it loads.
 */
function AddedSection({ title, hint, loading, failed, list, isOff, children }: AddedSectionProps) {
  const { t, errorMessage } = useText();
  // A query counts as pending for as long as it has no data, even if it isn't fetching at all. The
  // `isOff` test keeps the spinner from turning endlessly in that state. The `failed` text is
  // handed to `errorMessage` along with the error itself.
  return (
    <ToolsSection
      title={t(title)}
      footer={t(hint)}
      error={list?.isError ? errorMessage(list.error, t(failed)) : undefined}
    >
      {list?.isPending && !isOff && <Row title={t(loading)} wrap trailing={<Spinning />} />}
      {children}
    </ToolsSection>
  );
}

/**
 * Fetches the list again. It is disabled during a fetch, so repeated taps don't start over what is
 * already running.
 */
function RetryRow({ list, isOff }: { list: UseQueryResult; isOff: boolean }) {
  const { t } = useText();
  return (
    <Row
      title={t('mobile.server.providers.retry')}
      leading={<IconTile glyph={GLYPHS.cloudDownload} />}
      disabled={isOff || list.isFetching}
      onPress={() => list.refetch()}
    />
  );
}

const AddRow = ({ title, onPress }: { title: string; onPress: () => void }) => (
  <Row title={title} wrap leading={<IconTile glyph={GLYPHS.plus} tone="run" />} onPress={onPress} />
);
