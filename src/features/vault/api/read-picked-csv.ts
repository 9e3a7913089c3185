import { VAULT_IMPORT_CSV_LIMIT } from '#/contracts/team-protocol/features/hosts/vault-import-v1';
import { textError } from '#/i18n/text-error';
import { documentPicker } from '#/platform/document-picker';
import { files } from '#/platform/files';
import { deleteQuietly } from '#/shared/lib/delete-quietly';

const CSV_TYPES = ['text/csv', 'text/comma-separated-values', 'text/plain'];
/** A character takes three bytes at most, and there may be a byte order mark. */
const MAX_BYTES = 3 * VAULT_IMPORT_CSV_LIMIT + 3;
const BYTE_ORDER_MARK = '\uFEFF';
/** Stands for each letter of a file that is written in another way, such as by Excel for its plain "CSV". */
const UNREADABLE_LETTER = '\uFFFD';

/**
 * Lets the user pick a CSV file, and gives its text; null after a change of mind. What can't be read or is too
 * large for the server fails with a sentence for the user.
 */
export async function readPickedCsv(serverName: string): Promise<string | null> {
  const unreadable = () => {
    throw textError('mobile.server.vault.importReadFailed');
  };
  const [picked] = await documentPicker
    .pick({ multiple: false, types: CSV_TYPES })
    .catch(unreadable);
  if (!picked) return null;
  const { uri } = picked;
  const tooLarge = () => textError('mobile.server.vault.importTooLarge', { host: serverName });
  try {
    if ((picked.size ?? files.size(uri) ?? 0) > MAX_BYTES) throw tooLarge();
    const text = await files.readTextAsync(uri).catch(unreadable);
    // Passwords with a wrong letter would go unnoticed: nobody sees them again.
    if (text.includes(UNREADABLE_LETTER)) throw textError('mobile.server.vault.importNotUtf8');
    const csv = text.startsWith(BYTE_ORDER_MARK) ? text.slice(1) : text;
    if (csv.length > VAULT_IMPORT_CSV_LIMIT) throw tooLarge();
    return csv;
  } finally {
    // It holds passwords in the clear.
    deleteQuietly(uri);
  }
}
