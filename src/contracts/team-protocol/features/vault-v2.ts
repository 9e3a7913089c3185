/**
 * Repeats the vault contract for version 2 under paths with a v2 segment; action names and both
 * limits equal version 1.
 */
export const VAULT_V2_CAPABILITY = 'vault-v2';

export const VAULT_V2_ROUTES = {
  list: '/v1/admin/vault/v2/list',
  save: '/v1/admin/vault/v2/save',
  delete: '/v1/admin/vault/v2/delete',
  reveal: '/v1/admin/vault/v2/reveal',
  reset: '/v1/admin/vault/v2/reset',
} as const;

export const VAULT_V2_WIRE_ITEM_LIMIT = 5000;
export const VAULT_V2_WIRE_NAME_LIMIT = 512;
