/**
 * Names the capability, the single route and the CSV limit of the vault import.
 */
export const VAULT_IMPORT_CAPABILITY = 'vault-import-v1';

export const VAULT_IMPORT_ROUTES = { import: '/v1/admin/vault/import' } as const;

export const VAULT_IMPORT_CSV_LIMIT = 262_144;
