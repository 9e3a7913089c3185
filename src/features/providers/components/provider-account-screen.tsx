/*
 * Shows one provider account of a server, where it can be renamed, signed in again or removed. The
 * route parameters name the account, and AccountPage looks it up in the server's list, which feeds
 * the obstacle, the editor and the title. Renaming goes through the editor's save, and removal
 * through its run. Both ways off the page go through form.leave, which wraps the navigation.
 */
import { router, useLocalSearchParams } from 'expo-router';
import {
  DEFAULT_PROVIDER_ACCOUNT_ID,
  PROVIDER_ACCOUNT_LABEL_MAX_LENGTH,
  type ProviderAccountStatus,
} from '#/contracts/agents/agent-status';
import { type AgentProvider, isAgentProvider } from '#/contracts/providers/agent-providers';
import { CLAUDE_API_KEY_ACCOUNT_ID } from '#/contracts/team-protocol/features/providers/claude-api-key-v1';
import { useProviderAccountName } from '#/features/agents/model/use-provider-accounts';
import { SettingsPage } from '#/features/pages/components/settings-page';
import { adminRefusal, canChange, readState } from '#/features/pages/model/page-state';
import { useObstacle } from '#/features/pages/model/use-obstacle';
import { useSettingsServer } from '#/features/pages/model/use-settings-server';
import { useText } from '#/i18n/text-bundle';
import { askFirst } from '#/shared/lib/ask-first';
import { goBack } from '#/shared/lib/go-back';
import { haptics } from '#/shared/lib/haptics';
import { firstOf } from '#/shared/lib/route-parameter';
import { useEditor } from '#/shared/lib/use-editor';
import { DestructiveRow } from '#/ui/blocks/destructive-row';
import { Field } from '#/ui/blocks/field';
import { Row } from '#/ui/blocks/list';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import { IconTile } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { useProviderAdmin, useServerProviderAccounts } from '../model/provider-queries';
import { providerAccountStateKey } from '../model/provider-rows';
import { useWantedSignIn } from '../model/wanted-sign-in';
import { FactRow } from './fact-row';
import { ProviderTile } from './provider-mark';

/**
 * Shared by renaming and removing, so both failures read the same.
 */
const FAILED = 'mobile.server.providers.accountFailed';

/** One of a server's accounts with an AI provider. */
export function ServerProviderAccountScreen() {
  const params = useLocalSearchParams<{ provider?: string; accountId?: string }>();
  const named = firstOf(params.provider);
  // The parameter is free text, so an unknown provider becomes null. The page then counts as not
  // allowed, since a provider is one of the conditions there.
  const provider = isAgentProvider(named) ? named : null;
  // A missing ID becomes an empty string, which is then looked up in the list like any other.
  const accountId = firstOf(params.accountId) ?? '';
  // The key mounts a new page for another account ID, so an unsaved label does not move to the
  // next account.
  return <AccountPage key={accountId} provider={provider} accountId={accountId} />;
}

type AccountPageProps = { provider: AgentProvider | null; accountId: string };

function AccountPage({ provider, accountId }: AccountPageProps) {
  const { t } = useText();
  const { serverId, server } = useSettingsServer();
  const { available, admin, known } = useProviderAdmin(serverId);
  const { list, refresh } = useServerProviderAccounts(serverId, admin);

  // Takes the data as an argument because it serves the current list, a refetched one and the
  // check in readState. Missing data or an unlisted provider gives an empty array.
  const accountsIn = (data: typeof list.data) =>
    data?.providers.find((entry) => entry.provider === provider)?.accounts ?? [];
  const isIt = ({ id }: ProviderAccountStatus) => id === accountId;
  const accounts = accountsIn(list.data);
  // Asks the server anew and gives null if the account is no longer listed. With throwOnError a
  // failed refetch rejects; otherwise it would resolve with older data, which could pass for a
  // current answer.
  const findAgain = async () =>
    accountsIn((await list.refetch({ throwOnError: true })).data).find(isIt) ?? null;

  // Needs access to provider settings, an admin that can manage accounts, and a known provider;
  // failing one of them, the page is not allowed.
  const obstacle = useObstacle(serverId, {
    allowed: available && !!admin?.accounts && provider !== null,
    data: readState(list, (data) => accountsIn(data).some(isIt)),
  });
  const isOpen = canChange(obstacle);
  const form = useEditor({
    record: accounts.find(isIt),
    draftOf: (account) => ({ label: account?.label ?? '' }),
    // Blanks around the label are cut, and an empty one becomes null: " Work " is saved as "Work",
    // "   " as null. draftOf goes the other way and shows null as an empty field.
    inputOf: ({ label }) => ({ label: label.trim() || null }),
    available: isOpen,
    async save({ label }, account) {
      // Throws instead of returning, so that the editor can't take a rename that was never sent
      // for a success.
      if (!admin?.accounts || !provider || !account) throw new Error('The server can’t be asked.');
      await admin.accounts.rename(provider, account.id, label);
      // Waits for the list before the save ends, because the names on this page are worked out
      // from it. The returned copy with the new label is the saved record.
      await refresh();
      return { ...account, label };
    },
    find: findAgain,
    failed: FAILED,
  });
  const account = form.record;
  const accountName = useProviderAccountName();
  // findIndex gives -1 for an account that isn't in the list, and this turns it into 0. The
  // placeholder counts from one, so an account at index 1 without an e-mail address is shown as
  // number 2.
  const position = Math.max(0, accounts.findIndex(isIt));
  const name = account && accountName(account, position);

  const remove = async () => {
    // Picked up before the question is asked, so the removal uses the same admin even if the page
    // renders again in the meantime.
    const by = admin?.accounts;
    if (!account || !provider || !by) return;
    haptics.notification('warning');
    const question = {
      title: t('mobile.server.providers.removeAccountTitle', { name: name ?? '' }),
      body: t('mobile.server.providers.removeAccountBody'),
      yes: t('mobile.server.providers.removeAccount'),
    };
    if (!(await askFirst(question))) return;
    const isGone = await form.run(() => by.remove(provider, account.id), {
      failed: FAILED,
      // Whether the account is gone is read from a fresh list, not from the one on screen, which
      // may still contain it.
      isGone: async () => (await findAgain()) === null,
    });
    if (!isGone) return;
    // Goes back first and refreshes after. The fresh list no longer has the account, and this page
    // would otherwise find it missing while still in view. Nothing waits for the refresh.
    form.leave(() => {
      goBack();
      void refresh();
    });
  };
  const signInAgain = () => {
    if (!account || !provider) return;
    const params = { serverId, provider };
    // Returns to the provider's page and leaves the wish to sign in there in a shared store,
    // instead of signing in here. The account ID travels only in the store, not in the route.
    form.leave(() => {
      router.dismissTo({ pathname: '/server-settings/provider', params });
      useWantedSignIn.setState({ account: { ...params, accountId: account.id } });
    });
  };
  return (
    <SettingsPage
      title={name ?? t('mobile.server.route.provider')}
      subtitle={server?.name}
      obstacle={obstacle}
      texts={{
        away: 'mobile.server.providers.unavailable',
        refused: adminRefusal(server?.role, 'mobile.server.providers.unsupported'),
        failed: 'mobile.server.providers.loadFailed',
        gone: 'mobile.server.providers.accountGone',
      }}
      onRefresh={refresh}
      form={form}
    >
      {account && provider && (
        <>
          <Field
            label={t('mobile.server.providers.accountName')}
            hint={t('mobile.server.providers.accountNameHint')}
            placeholder={
              account.email ?? t('mobile.agent.runtime.accountNumbered', { number: position + 1 })
            }
            value={form.draft.label}
            maxLength={PROVIDER_ACCOUNT_LABEL_MAX_LENGTH}
            onChangeText={(label) => form.edit({ label })}
          />
          <AccountStatus provider={provider} account={account} />
          {known?.accounts?.canSignIn(provider) && (
            <ToolsSection footer={t('mobile.server.providers.relayHint')}>
              <Row
                title={t('mobile.server.providers.accountSignInAgain')}
                wrap
                leading={<IconTile glyph={GLYPHS.refresh} tone="run" />}
                disabled={form.isBusy || !isOpen}
                onPress={signInAgain}
              />
            </ToolsSection>
          )}
          {canRemove(provider, account) && (
            <ToolsSection>
              <DestructiveRow
                title={t('mobile.server.providers.removeAccount')}
                disabled={form.isBusy || !isOpen}
                onPress={remove}
              />
            </ToolsSection>
          )}
        </>
      )}
    </SettingsPage>
  );
}

/** The server needs its own account; that of the API key goes with the key. */
const canRemove = (provider: AgentProvider, { id }: ProviderAccountStatus): boolean =>
  id !== DEFAULT_PROVIDER_ACCOUNT_ID &&
  !(provider === 'claude' && id === CLAUDE_API_KEY_ACCOUNT_ID);

type AccountStatusProps = { provider: AgentProvider; account: ProviderAccountStatus };

/**
 * The state comes from a fixed set of text keys, while a message from the server is passed through
 * sourceText. The e-mail row is left out when the address is missing or empty.
 */
function AccountStatus({ provider, account }: AccountStatusProps) {
  const { t, sourceText } = useText();
  return (
    <ToolsSection footer={account.message ? sourceText(account.message) : undefined}>
      <FactRow
        title={t('mobile.server.providers.statusLabel')}
        value={t(providerAccountStateKey(account.state))}
        leading={<ProviderTile provider={provider} />}
      />
      {account.email ? (
        <FactRow
          title={t('mobile.server.providers.account')}
          value={account.email}
          leading={<IconTile glyph={GLYPHS.envelope} />}
        />
      ) : null}
    </ToolsSection>
  );
}
