/*
 * Defines the route that imports vault entries from CSV text. The answer holds only the numbers of
 * imported and skipped entries, not which ones they were.
 */
import { adminRoute, count, fields, type RouteCodecs, string } from '../route-codecs';

export const VAULT_IMPORT_CAPABILITY = 'vault-import-v1';

export const VAULT_IMPORT_ROUTES = { import: '/v1/admin/vault/import' } as const;

/** The longest CSV text that a host imports. */
export const VAULT_IMPORT_CSV_LIMIT = 262_144;

export const VAULT_IMPORT_CODECS: RouteCodecs = new Map([
  [
    VAULT_IMPORT_ROUTES.import,
    adminRoute(
      fields({ csv: string(VAULT_IMPORT_CSV_LIMIT) }),
      fields({ imported: count, skipped: count }),
    ),
  ],
]);
