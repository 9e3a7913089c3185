/*
 * Builds the page of one provider, named by the route: its status, sign-in, accounts, program and
 * key. useProviderSignIn holds what the sections share, such as the busy flag, the error and the
 * sign-in under way. useObstacle tells whether the server can be changed now, and isOff carries
 * that down. While a sign-in goes on, its section takes the place of the connect and key sections.
 * A sign-in asked for on an account's page waits in a store until this page is ready, and then
 * starts here.
 */
import { useLocalSearchParams } from 'expo-router';
import { useEffect } from 'react';
import {
  type AgentProvider,
  isAgentProvider,
  isKeyOnlyProvider,
} from '#/contracts/providers/agent-providers';
import { SettingsPage } from '#/features/pages/components/settings-page';
import { adminRefusal, canChange, readState } from '#/features/pages/model/page-state';
import { useObstacle } from '#/features/pages/model/use-obstacle';
import { useSettingsServer } from '#/features/pages/model/use-settings-server';
import { useText } from '#/i18n/text-bundle';
import { useLatestCallback } from '#/platform/use-latest-callback';
import { firstOf } from '#/shared/lib/route-parameter';
import { Note } from '#/ui/blocks/cards';
import { Chip } from '#/ui/blocks/controls';
import { Row } from '#/ui/blocks/list';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import { IconTile } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { useLargeText } from '#/ui/primitives/large-text';
import { type ProviderRow, providerStatusLabel } from '../model/provider-rows';
import { useProviderSignIn } from '../model/use-provider-sign-in';
import { useWantedSignIn } from '../model/wanted-sign-in';
import { FactRow } from './fact-row';
import { ProviderAccountsSection } from './provider-accounts-section';
import { ProviderKeySection } from './provider-key-section';
import { ProviderTile } from './provider-mark';
import { ProviderRuntimeSection } from './provider-runtime-section';
import { ProviderSignInSection } from './provider-sign-in-section';

/** One AI provider of a server: how it stands, and all that connects it. */
export function ServerProviderScreen() {
  const { t } = useText();
  const { serverId, server } = useSettingsServer();
  const named = firstOf(useLocalSearchParams<{ provider?: string }>().provider);
  // A missing or unknown name becomes null. The obstacle is then told that the page is not
  // allowed, and no section is drawn.
  const provider = isAgentProvider(named) ? named : null;
  const page = useProviderSignIn(serverId, provider);
  const { providers, accounts, row, signIn, isBusy } = page;
  const { known, available, status } = providers;

  // The status may load and still lack this provider, so readState also gets a test for its row.
  const state = readState(status, () => row !== undefined);
  const obstacle = useObstacle(serverId, {
    allowed: available && provider !== null,
    // A look that fails now and then is no news while a sign-in goes on.
    data: state === 'failed' && signIn ? 'ready' : state,
  });
  // Says only whether the server can be changed. A change that is still running is told apart as
  // isBusy, which the sections get beside it or joined to it.
  const isOff = !canChange(obstacle);
  // A sign-in asked for elsewhere may begin only if the row is known, the server can be changed,
  // no change is running and no other sign-in is open.
  const isReady = row !== undefined && !isOff && !isBusy && signIn === null;
  useAccountSignIn({ serverId, provider, isReady, start: page.start });

  // A provider without a runtime may connect at once; one with a runtime has to be ready first. In
  // the downloading phase this is false, so the connect section is left out, and the accounts
  // section hides its add row as if a sign-in were going on.
  const mayConnect =
    signIn === null && (row?.runtime === undefined || row.runtime.phase === 'ready');
  // Empty while the list has no data or no entry for this provider, and the accounts section is
  // then left out.
  const ownAccounts =
    accounts.list.data?.providers.find((entry) => entry.provider === provider)?.accounts ?? [];
  // The sections act through the one page object, so a change begun in one of them can disable the
  // controls of the others.
  return (
    <SettingsPage
      title={row?.name ?? t('mobile.server.route.provider')}
      subtitle={server?.name}
      obstacle={obstacle}
      texts={{
        away: 'mobile.server.providers.unavailable',
        refused: adminRefusal(server?.role, 'mobile.server.providers.unsupported'),
        failed: 'mobile.server.providers.loadFailed',
        // Servers list those that came after them no more than they run them.
        gone: 'mobile.server.providers.unsupported',
      }}
      onRefresh={page.refresh}
      form={{ isBusy, error: page.error }}
      hasFields
    >
      {provider && row && status.data && (
        <>
          <StatusSection row={row} told={page.error} />
          {mayConnect && <ConnectSection row={row} isOff={isBusy || isOff} start={page.start} />}
          {signIn && <ProviderSignInSection {...page} signIn={signIn} isOff={isOff} />}
          {ownAccounts.length > 0 && (
            <ProviderAccountsSection
              serverId={serverId}
              provider={provider}
              accounts={ownAccounts}
              canAdd={known?.accounts?.canSignIn(provider) === true}
              isSigningIn={!mayConnect}
              isOff={isBusy || isOff}
              onAdd={() => page.start('relay', null)}
            />
          )}
          <ProviderRuntimeSection {...page} row={row} isOff={isOff} />
          {row.apiKey && !signIn && (
            <ProviderKeySection serverId={serverId} provider={provider} providers={providers} />
          )}
        </>
      )}
    </SettingsPage>
  );
}

type AccountSignInProps = {
  serverId: string;
  provider: AgentProvider | null;
  isReady: boolean;
  /**
   * The id names the account to sign in again. The add row of the accounts section passes null to
   * the same function instead.
   */
  start: (way: 'relay', accountId: string) => void;
};

/** An account's own page leads here to sign it in again, also while this page is open. */
function useAccountSignIn({ serverId, provider, isReady, start }: AccountSignInProps): void {
  // Only a request for this very server and provider counts. One for another page gives null here
  // and starts nothing.
  const accountId = useWantedSignIn(({ account }) =>
    account?.serverId === serverId && account.provider === provider ? account.accountId : null,
  );
  // Kept out of the effect's dependencies, so a new start function on a later render does not run
  // the effect again.
  const signInOnce = useLatestCallback((id: string) => {
    // Cleared before the start. Otherwise isReady turning true again, for instance after a
    // cancelled sign-in, would begin the same one a second time.
    useWantedSignIn.setState({ account: null });
    start('relay', id);
  });
  // If the request comes while isReady is false, nothing happens yet; the effect runs again when
  // isReady turns true, and starts it then.
  useEffect(() => {
    if (accountId !== null && isReady) signInOnce(accountId);
  }, [accountId, isReady]);
  // Else it would begin by itself when the page is next opened.
  useEffect(() => () => useWantedSignIn.setState({ account: null }), []);
}

/**
 * The page already shows the error in told, so a status message with the same words gives way to
 * the general footer.
 */
function StatusSection({ row, told }: { row: ProviderRow; told: string | null }) {
  const text = useText();
  const { t } = text;
  const isLarge = useLargeText();
  const { status, runtime } = row;
  const label = providerStatusLabel(row, text);
  // The version of the runtime goes first; the one in the status stands in when there is no
  // runtime or it names none.
  const version = runtime?.version ?? status?.version;
  // An empty message falls through to checkError too, which ?? would not allow. With neither, the
  // footer shows the general text.
  const message = text.sourceText(status?.message || status?.checkError || '');
  return (
    <ToolsSection
      footer={message && message !== told ? message : t('mobile.server.providers.onHost')}
    >
      <Row
        title={t('mobile.server.providers.statusLabel')}
        // Large text leaves a chip no room beside the title.
        subtitle={isLarge ? label : undefined}
        leading={<ProviderTile provider={row.id} />}
        trailing={
          !isLarge && <Chip tone={status?.state === 'available' ? 'ok' : 'default'} label={label} />
        }
        accessibilityLabel={`${t('mobile.server.providers.statusLabel')}, ${label}`}
      />
      {status?.email ? (
        <FactRow
          title={t('mobile.server.providers.account')}
          value={status.email}
          leading={<IconTile glyph={GLYPHS.user4} />}
        />
      ) : null}
      {version ? (
        <FactRow
          title={t('mobile.server.providers.version')}
          value={version}
          leading={<IconTile glyph={GLYPHS.code} />}
        />
      ) : null}
    </ToolsSection>
  );
}

type ConnectSectionProps = {
  row: ProviderRow;
  isOff: boolean;
  start: (way: 'relay' | 'code') => void;
};

/**
 * Offers the way of signing in that the row names. Without one there is only a note that points to
 * the computer, and not even that once the provider is connected.
 */
function ConnectSection({ row, isOff, start }: ConnectSectionProps) {
  const { t } = useText();
  const { signIn } = row;
  const isConnected = row.status?.state === 'available';
  if (signIn === null) {
    // Such a provider is connected by its key, further down on the page, so the note about the
    // computer would mislead.
    const takesKeyOnly = row.apiKey && isKeyOnlyProvider(row.id);
    return isConnected || takesKeyOnly ? null : (
      <Note>{t('mobile.server.providers.connectOnComputer')}</Note>
    );
  }
  // A connected provider keeps this row, so that it can be signed in anew; only the title and the
  // glyph change.
  return (
    <ToolsSection
      footer={t(
        signIn === 'relay'
          ? 'mobile.server.providers.relayHint'
          : 'mobile.server.providers.connectHint',
      )}
    >
      <Row
        title={t(
          isConnected ? 'mobile.server.providers.reconnect' : 'mobile.server.providers.connect',
        )}
        leading={<IconTile glyph={isConnected ? GLYPHS.refresh : GLYPHS.link} tone="run" />}
        disabled={isOff}
        onPress={() => start(signIn)}
      />
    </ToolsSection>
  );
}
