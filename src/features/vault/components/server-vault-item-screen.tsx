/*
 * Shows one vault item for editing, or an empty form for a new one, as the route parameters ask.
 * Permissions, the vault query and a closed vault are combined into one obstacle, which decides
 * both what the page shows and whether the form may change anything. The form hook is given the
 * matching record from the query, and the record it hands back sets the title, the kind and
 * whether there is a row for deletion.
 */
import { useLocalSearchParams } from 'expo-router';
import type { HostVaultItem } from '#/contracts/hosts/host-vault';
import { SettingsPage } from '#/features/pages/components/settings-page';
import { canChange, readState } from '#/features/pages/model/page-state';
import { useObstacle } from '#/features/pages/model/use-obstacle';
import { useSettingsServer } from '#/features/pages/model/use-settings-server';
import { useText } from '#/i18n/text-bundle';
import { askFirst } from '#/shared/lib/ask-first';
import { firstOf } from '#/shared/lib/route-parameter';
import { DestructiveRow } from '#/ui/blocks/destructive-row';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import { useServerVault } from '../api/use-server-vault';
import { useVaultItemForm } from '../api/use-vault-item-form';
import { isVaultKind, type VaultKind, vaultItemTitle } from '../model/vault-items';
import { VaultItemForm } from './vault-item-form';

/** Adds a login, card, contact or API key to the vault of a server, or changes one. */
export function ServerVaultItemScreen() {
  const params = useLocalSearchParams<{ itemId?: string; kind?: string }>();
  // An empty parameter becomes null as well, so it means a new item and not an id that matches
  // nothing.
  const itemId = firstOf(params.itemId) || null;
  const kind = firstOf(params.kind);
  // An unknown kind becomes null, which ends as `gone` below when there is no id either.
  const newKind = isVaultKind(kind) ? kind : null;
  // Going to another item or kind changes the key and mounts a new page, so the draft of one item
  // can't carry over to the next.
  return <VaultItemPage key={itemId ?? newKind} itemId={itemId} newKind={newKind} />;
}

const NEW_TITLES = {
  login: 'mobile.server.vault.newLogin',
  card: 'mobile.server.vault.newCard',
  contact: 'mobile.server.vault.newContact',
  apiKey: 'mobile.server.vault.newApiKey',
} as const satisfies Record<VaultKind, string>;

type PageProps = { itemId: string | null; newKind: VaultKind | null };

function VaultItemPage({ itemId, newKind }: PageProps) {
  const { t } = useText();
  const { serverId, serverName: host } = useSettingsServer();
  const vault = useServerVault(serverId);
  const { canManage, canManageApiKeys, query, closed, texts } = vault;
  const isIt = ({ id }: HostVaultItem) => id === itemId;
  const isNew = itemId === null;
  // API keys need a right of their own, on top of the `canManage` that the obstacle checks for all
  // kinds.
  const canAdd = newKind !== null && (newKind !== 'apiKey' || canManageApiKeys);
  // `closed` comes first: such a vault did answer, so the search of its items could otherwise
  // report this one as gone when the server merely can't look.
  const itemState = closed ? 'failed' : readState(query, ({ items }) => items.some(isIt));
  const newState = canAdd ? 'ready' : 'gone';
  const obstacle = useObstacle(serverId, {
    allowed: canManage,
    data: isNew ? newState : itemState,
  });
  const isOpen = canChange(obstacle);
  const { form, remove } = useVaultItemForm({
    serverId,
    vault,
    record: isNew ? null : query.data?.items.find(isIt),
    kind: newKind,
    available: isOpen,
  });
  const saved = form.record;
  // The route to a saved item carries no kind, so the kind has to come from the record.
  const kind = saved?.kind ?? newKind;

  const askToRemove = async (item: HostVaultItem) => {
    const question = {
      title: t('mobile.server.vault.deleteTitle'),
      body: t('mobile.server.vault.deleteBody', { host }),
      yes: t('mobile.server.vault.deleteConfirm'),
    };
    // Nothing is sent unless the question is answered with yes.
    if (await askFirst(question)) await remove(item);
  };
  const title = () => {
    if (saved && !isNew) return vaultItemTitle(saved, t);
    // The vault's own title stands in while a saved item is not known yet, since `newKind` is null
    // then.
    return t(newKind ? NEW_TITLES[newKind] : 'mobile.server.route.vault');
  };
  return (
    <SettingsPage
      title={title()}
      subtitle={host}
      // The server may tell of the deletion before it answers.
      obstacle={obstacle === 'gone' && form.isBusy ? null : obstacle}
      texts={texts}
      cause={closed}
      onRetry={query.refetch}
      form={{ ...form, error: form.error ?? closed?.message ?? null }}
      saveLabel={isNew ? t('mobile.server.vault.addConfirm') : undefined}
    >
      {form.isKnown && kind && (
        <>
          <VaultItemForm
            kind={kind}
            draft={form.draft}
            isSaved={!isNew}
            contacts={query.data?.items.filter((item) => item.kind === 'contact') ?? []}
            host={host}
            disabled={form.isBusy}
            onEdit={form.edit}
          />
          {saved && !isNew && (
            <ToolsSection>
              <DestructiveRow
                title={t('mobile.server.vault.delete')}
                disabled={form.isBusy || !isOpen}
                onPress={() => askToRemove(saved)}
              />
            </ToolsSection>
          )}
        </>
      )}
    </SettingsPage>
  );
}
