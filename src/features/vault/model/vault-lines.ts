import type { HostVaultItem } from '#/contracts/hosts/host-vault';
import type { VaultKind } from './vault-items';

type PlainType = 'title' | 'empty' | 'add' | 'footer';

/** One line of the vault's page. */
export type VaultLine = { key: string; kind: VaultKind } & (
  | { type: PlainType }
  | { type: 'item'; item: HostVaultItem; isFirst: boolean }
);

/** All items by their kind, each kind with its title and the row that adds one. */
export const vaultLines = (
  kinds: readonly VaultKind[],
  items: readonly HostVaultItem[],
): VaultLine[] =>
  kinds.flatMap((kind): VaultLine[] => {
    const line = (type: PlainType): VaultLine => ({ key: `${kind} ${type}`, kind, type });
    const shown = items
      .filter((item) => item.kind === kind)
      .map((item, index): VaultLine => {
        return { key: item.id, kind, type: 'item', item, isFirst: index === 0 };
      });
    return [
      line('title'),
      ...(shown.length > 0 ? shown : [line('empty')]),
      line('add'),
      ...(kind === 'apiKey' ? [line('footer')] : []),
    ];
  });
