import { useEffect } from 'react';
import type { HostGitHubConnectorStatus } from '#/contracts/hosts/github-connector';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import { useText } from '#/i18n/text-bundle';
import { clipboard } from '#/platform/clipboard';
import { useLatestCallback } from '#/platform/use-latest-callback';
import { appForeground } from '#/shared/lib/app-foreground';
import { askFirst } from '#/shared/lib/ask-first';
import { LinkRow } from '#/ui/blocks/link-row';
import { Row } from '#/ui/blocks/list';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import { IconTile, Spinning } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { Box } from '#/ui/primitives/box';
import { Icon } from '#/ui/primitives/icon';
import { Text } from '#/ui/primitives/text';
import { openGitHub } from '../api/open-connector-page';
import type { ConnectorPageProps } from '../api/use-connector-change';
import { useGitHubRepositories } from '../api/use-server-connectors';
import { ConnectorHeader } from './connector-page-parts';

type State = HostGitHubConnectorStatus['state'];

const STATUS_KEYS = {
  disconnected: 'mobile.server.connectors.statusNotSetUp',
  pending: 'mobile.server.connectors.statusConnecting',
  connected: 'mobile.server.connectors.statusConnected',
  expired: 'mobile.server.connectors.statusExpired',
} as const satisfies Record<State, string>;

/** Signs the server in to GitHub with a code that the user enters there. */
export function GitHubConnectorPage({
  server,
  status,
  readNow,
  change: { run, isBusy, error },
  isOff,
}: ConnectorPageProps<HostGitHubConnectorStatus>) {
  const { t } = useText();
  const { githubConnector } = useMobileWorkspaceActions();
  const { state, available, userCode, verificationUri } = status;
  const login = status.login ?? '';
  const host = server.name;
  const isDisabled = isBusy || isOff;

  const isNow =
    (...wanted: State[]) =>
    async () =>
      wanted.includes((await readNow()).state);
  const connect = () =>
    run(() => githubConnector('githubConnect', server.id), {
      // Whoever is quick has entered the code by then.
      hasHappened: isNow('pending', 'connected'),
    });
  const cancel = () =>
    run(() => githubConnector('githubCancel', server.id), {
      // What was to be renewed may still be there, expired as before.
      hasHappened: isNow('disconnected', 'expired'),
    });
  const copyAndOpen = () =>
    run(async () => {
      if (userCode) await clipboard.write(userCode);
      await openGitHub(verificationUri);
    });

  async function disconnect() {
    const question = {
      title: t('mobile.server.connectors.github.disconnectTitle'),
      body: t('mobile.server.connectors.github.disconnectBody', { login, host }),
      yes: t('mobile.server.connectors.disconnect'),
    };
    if (!(await askFirst(question))) return;
    let revokeUrl: string | null = null;
    const isDisconnected = await run(
      async () => {
        ({ revokeUrl } = await githubConnector('githubDisconnect', server.id));
      },
      { isGone: isNow('disconnected') },
    );
    // The user may stay on that page for long, which is no lost answer.
    if (isDisconnected && revokeUrl) await run(() => openGitHub(revokeUrl));
  }

  return (
    <>
      <ConnectorHeader
        id="github"
        status={t(STATUS_KEYS[state])}
        attention={state === 'expired'}
        description={t('mobile.server.connectors.github.description', { host })}
        error={error ? null : status.error}
      />
      {state === 'disconnected' && (
        <ToolsSection
          footer={available ? undefined : t('mobile.server.connectors.github.unavailable')}
        >
          <Row
            title={t('mobile.server.connectors.github.connect')}
            wrap
            leading={<IconTile glyph={GLYPHS.link} tone="run" />}
            trailing={isBusy && <Spinning />}
            disabled={isDisabled || !available}
            onPress={connect}
          />
        </ToolsSection>
      )}
      {state === 'pending' && (
        <ToolsSection
          title={t('mobile.server.connectors.github.codeTitle')}
          footer={t('mobile.server.connectors.github.codeFooter')}
        >
          <Box align="center" py="l" px="l">
            <Text variant="stat" mono selectable align="center">
              {userCode ?? '…'}
            </Text>
          </Box>
          <Row
            title={t('mobile.server.connectors.github.copyAndOpen')}
            wrap
            leading={<IconTile glyph={GLYPHS.clipboard} tone="run" />}
            disabled={isBusy || !userCode}
            onPress={copyAndOpen}
          />
          <Row
            title={t('common.cancel')}
            leading={<IconTile glyph={GLYPHS.xmark} />}
            disabled={isOff}
            onPress={cancel}
          />
        </ToolsSection>
      )}
      {state === 'connected' && (
        <>
          <ToolsSection title={t('mobile.server.connectors.github.accountTitle')}>
            <Row
              title={t('mobile.server.connectors.github.connectedAs', { login })}
              wrap
              leading={<IconTile glyph={GLYPHS.key} tone="ok" />}
            />
          </ToolsSection>
          <RepositoriesSection
            serverId={server.id}
            installUrl={status.installUrl}
            isBusy={isBusy}
            onChoose={(address) => run(() => openGitHub(address))}
          />
        </>
      )}
      {state === 'expired' && (
        <ToolsSection
          title={t('mobile.server.connectors.github.expired')}
          footer={t('mobile.server.connectors.github.expiredBody', { login })}
        >
          <Row
            title={t('mobile.server.connectors.reconnect')}
            leading={<IconTile glyph={GLYPHS.refresh} tone="warn" />}
            disabled={isDisabled || !available}
            onPress={connect}
          />
        </ToolsSection>
      )}
      {(state === 'connected' || state === 'expired') && (
        <ToolsSection>
          <Row
            title={t('mobile.server.connectors.github.disconnect')}
            destructive
            wrap
            leading={<IconTile glyph={GLYPHS.signOut} tone="bad" />}
            disabled={isDisabled}
            onPress={disconnect}
          />
        </ToolsSection>
      )}
    </>
  );
}

type RepositoriesSectionProps = {
  serverId: string;
  installUrl: string | null;
  isBusy: boolean;
  /** Resolves when the browser gives the app back, where it tells. */
  onChoose: (address: string) => Promise<unknown>;
};

function RepositoriesSection({ serverId, installUrl, isBusy, onChoose }: RepositoriesSectionProps) {
  const { t, format } = useText();
  const { data, state, readNow } = useGitHubRepositories(serverId, true);
  // The row tells when this fails.
  const readAgain = useLatestCallback(() => void readNow().catch(() => {}));
  // On Android and in a browser, nothing else tells that the user has chosen.
  useEffect(() => appForeground.subscribe(() => appForeground.current() && readAgain()), []);
  const hint =
    state === 'failed'
      ? t('mobile.server.connectors.github.repositoriesFailed')
      : t('mobile.server.connectors.github.repositoriesLoading');
  return (
    <ToolsSection footer={t('mobile.server.connectors.github.repositoriesFooter')}>
      <LinkRow
        title={t('mobile.server.connectors.github.repositoriesTitle')}
        glyph={GLYPHS.book}
        subtitle={data ? undefined : hint}
        meta={data && format.number(data.total)}
        href={{ pathname: '/server-settings/github-repositories', params: { serverId } }}
      />
      {installUrl !== null && (
        <Row
          title={t('mobile.server.connectors.github.chooseRepositories')}
          wrap
          leading={<IconTile glyph={GLYPHS.globe} />}
          trailing={<Icon glyph={GLYPHS.arrowUpRight} tone="text3" />}
          disabled={isBusy}
          onPress={async () => {
            await onChoose(installUrl);
            readAgain();
          }}
        />
      )}
    </ToolsSection>
  );
}
