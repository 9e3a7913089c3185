/*
 * Ties the editing of one vault record to the server. `useEditor` turns the record into a draft
 * and the draft into save input, which the saving object then carries through `store`: its `read`
 * asks the server afresh, its `save` sends the input and hands the answer to `setState`. Deletion
 * goes through the same form's `run`, and its answer reaches the cache only once the page is being
 * left.
 */
import { useState } from 'react';
import type { HostVaultItem, HostVaultState, VaultSaveInput } from '#/contracts/hosts/host-vault';
import { orCheckInput } from '#/features/workspace/api/check-input';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import { currentText } from '#/i18n/text-bundle';
import { goBack } from '#/shared/lib/go-back';
import { WithheldRequestError } from '#/shared/lib/request-fate';
import { useEditor } from '#/shared/lib/use-editor';
import { type VaultDraft, type VaultKind, vaultDraft, vaultSaveInput } from '../model/vault-items';
import { type VaultStore, vaultSaving } from '../model/vault-saving';
import type { ServerVault } from './use-server-vault';

type Options = {
  serverId: string;
  vault: ServerVault;
  /** Null: a new one, of the `kind`. Undefined: not known yet, or gone. */
  record: HostVaultItem | null | undefined;
  kind: VaultKind | null;
  available: boolean;
};

/** The form of one item, and its deletion. */
export function useVaultItemForm({ serverId, vault, record, kind, available }: Options) {
  const { saveVaultItem, deleteVaultItem } = useMobileWorkspaceActions();
  const { readNow, setState } = vault;
  const store: VaultStore = {
    read: readNow,
    async save(input) {
      // Nothing on the way takes such a month.
      if (input.kind === 'card' && (input.expMonth < 1 || input.expMonth > 12)) {
        // Thrown before `saveVaultItem` is called, so a month such as 0 or 13 sends no request.
        throw new WithheldRequestError(currentText().t('uiBlock.form.invalid'));
      }
      return setState(await orCheckInput(saveVaultItem(input, serverId)));
    },
  };
  // Passed uncalled, so React makes one saving object on mount and `save` and `find` share it
  // across renders.
  const [saving] = useState(vaultSaving);
  const form = useEditor<HostVaultItem, VaultDraft, VaultSaveInput>({
    record,
    draftOf: vaultDraft,
    inputOf(draft, known) {
      // A known record's own kind wins over `kind`. With neither, the result is null and there is
      // no input.
      const itsKind = known?.kind ?? kind;
      return itsKind && vaultSaveInput(itsKind, known?.id ?? null, draft);
    },
    available,
    save: (input, known) => saving.save(store, input, known),
    find: (input, known) => saving.find(store, input, known),
    sets: ['fillSites'],
    failed: record === null ? 'mobile.server.vault.addFailed' : 'mobile.server.vault.saveFailed',
    next: goBack,
  });

  return {
    form,
    async remove({ id }: HostVaultItem): Promise<void> {
      // Stays undefined when the item is gone but the deletion's own answer never came; then there
      // is nothing to put.
      let answer: HostVaultState | undefined;
      const isGone = await form.run(
        async () => {
          answer = await deleteVaultItem(id, serverId);
        },
        {
          failed: 'mobile.agent.menu.actionFailed',
          // Judges by a fresh read, not the cached list. `readNow` throws for a closed vault, so
          // one that can't be read doesn't pass for one without the item.
          isGone: async () => !(await readNow()).items.some((item) => item.id === id),
        },
      );
      if (!isGone) return;
      form.leave(() => {
        goBack();
        // Not before: the page would say that its item is gone.
        if (answer) void setState(answer);
      });
    },
  };
}
