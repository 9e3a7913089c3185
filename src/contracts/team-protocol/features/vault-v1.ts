/**
 * Holds the first vault contract: its capability name, five route paths, and the item and name
 * limits.
 */
export const VAULT_CAPABILITY = 'vault-v1';

export const VAULT_ROUTES = {
  list: '/v1/admin/vault/list',
  save: '/v1/admin/vault/save',
  delete: '/v1/admin/vault/delete',
  reveal: '/v1/admin/vault/reveal',
  reset: '/v1/admin/vault/reset',
} as const;

export const VAULT_WIRE_ITEM_LIMIT = 5000;
export const VAULT_WIRE_NAME_LIMIT = 512;
