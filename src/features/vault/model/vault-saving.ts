import type { HostVaultItem, HostVaultState, VaultSaveInput } from '#/contracts/hosts/host-vault';
import { isSame } from '#/shared/lib/form-rules';

/** The vault as the server has it. */
export type VaultStore = {
  read(): Promise<HostVaultState>;
  /** Gives the whole vault as it is then. */
  save(input: VaultSaveInput): Promise<HostVaultState>;
};

/** No server tells the secrets of an item, and a new one has got its id there. */
const UNTOLD: readonly string[] = ['id', 'password', 'number', 'securityCode', 'key'];

const isSavedAs = (item: HostVaultItem, input: VaultSaveInput): boolean =>
  Object.entries(input).every(
    ([name, value]) => UNTOLD.includes(name) || isSame(item[name as keyof HostVaultItem], value),
  );

/** Saves what one form holds, and finds a new item again when the answer got lost. */
export function vaultSaving() {
  /** What was there before this form sent anything; null until then. */
  let others: ReadonlySet<string> | null = null;

  const ownIn = (
    { items }: HostVaultState,
    input: VaultSaveInput,
    record: HostVaultItem | null,
  ): HostVaultItem | null => {
    const isNew = (id: string) => others !== null && !others.has(id);
    const isOwn = (item: HostVaultItem) =>
      record ? item.id === record.id : isNew(item.id) && isSavedAs(item, input);
    return items.find(isOwn) ?? null;
  };
  return {
    async save(vault: VaultStore, input: VaultSaveInput, record: HostVaultItem | null) {
      if (!record) others ??= new Set((await vault.read()).items.map(({ id }) => id));
      return ownIn(await vault.save(input), input, record);
    },
    find: async (vault: VaultStore, input: VaultSaveInput, record: HostVaultItem | null) =>
      ownIn(await vault.read(), input, record),
  };
}
