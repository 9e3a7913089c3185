/*
 * Keeps a host's vault in memory as two structures joined by item id: a list of items as they may
 * be shown, and a map of their secret values. Saving checks the input and then splits it between
 * both, and a single secret is read back through the id of its item. Changes after construction
 * are announced with an event that names no item, so it says only that something is different.
 */
import { randomUUID } from 'node:crypto';
import {
  API_KEY_NAME_PATTERN,
  cardBrand,
  type HostVaultImportResult,
  type HostVaultItem,
  type HostVaultState,
  type VaultSaveInput,
} from '#/contracts/hosts/host-vault';
import type { HostState } from '../../host-state';
import { existing, Refusal } from '../../refusal';
import { VAULT } from '../../sample/vault';
import { readCsv } from './read-csv';

/**
 * Decides which input fields go into the secret map. shownOf removes the same fields by name on
 * its own, so a new secret has to be added in both places or it appears in the list.
 */
const SECRETS = ['password', 'number', 'securityCode', 'key'] as const;
export type VaultSecret = (typeof SECRETS)[number];
type Secrets = Partial<Record<VaultSecret, string>>;
type Login = Pick<Extract<HostVaultItem, { kind: 'login' }>, 'website' | 'username'>;

/** What agents may fill in for people. The secrets are apart from what every list shows. */
export class Vault {
  readonly #items: HostVaultItem[] = [];
  readonly #secrets = new Map<string, Secrets>();
  #status: HostVaultState['status'] = 'ready';

  constructor(private readonly host: HostState) {
    // Sample items go straight to #put, without the checks of save and without an event.
    for (const { addedBy, ...item } of VAULT[host.content.name] ?? []) this.#put(item, addedBy);
  }

  set status(status: HostVaultState['status']) {
    this.#status = status;
    this.#tell();
  }

  /** Older phones know no API keys. */
  list(withApiKeys: boolean): HostVaultState {
    // The items stay stored while the status is something else; they are only held back until it
    // is ready again.
    if (this.#status !== 'ready') return { status: this.#status, items: [] };
    const items = this.#items.filter(({ kind }) => withApiKeys || kind !== 'apiKey');
    return { status: 'ready', items };
  }

  save(input: VaultSaveInput, addedBy: string): void {
    // A given id must belong to an item, because #put would otherwise append a new item under that
    // id.
    if (input.id !== null) this.#find(input.id);
    const problem = problemOf(input, this.#items);
    if (problem) throw new Refusal(400, problem);
    this.#put(input, addedBy);
    this.#tell();
  }

  delete(id: string): void {
    // #find has to refuse an unknown id first: indexOf would give -1, and splice would then remove
    // the last item.
    this.#items.splice(this.#items.indexOf(this.#find(id)), 1);
    this.#secrets.delete(id);
    this.#tell();
  }

  reveal(id: string, field: VaultSecret): string {
    return existing(this.#secrets.get(this.#find(id).id)?.[field], 'The item has no such secret.');
  }

  reset(): void {
    this.#items.length = 0;
    this.#secrets.clear();
    this.#tell();
  }

  /** Takes what browsers and password managers write. Logins that are here already are left out. */
  import(csv: string, addedBy: string): HostVaultImportResult {
    const rows = readCsv(csv);
    const before = this.#items.length;
    for (const row of rows) {
      // The first column with text wins. An empty url is passed over just like a missing one, so
      // login_uri can still supply the website.
      const read = (...names: string[]) => names.map((name) => row[name]).find(Boolean) ?? '';
      const website = read('url', 'website', 'login_uri');
      const username = read('username', 'login_username');
      const password = read('password', 'login_password');
      // Rows taken earlier in this loop count too, so of two rows with the same website and
      // username the first one's password stays.
      if (!website || !password || this.#hasLogin({ website, username })) continue;
      const notes = read('notes', 'note');
      this.#put({ id: null, kind: 'login', website, username, notes, password }, addedBy);
    }
    // Each row that is taken appends one item. Of 5 rows with 2 known logins and 1 without a
    // password, 2 are imported and 3 skipped.
    const imported = this.#items.length - before;
    if (imported > 0) this.#tell();
    return { imported, skipped: rows.length - imported };
  }

  #put(input: VaultSaveInput, addedBy?: string): void {
    const id = input.id ?? randomUUID();
    const known = this.#items.find((item) => item.id === id);
    // Null means that the stored secret stays. An empty string is not null and replaces it.
    const given = Object.entries(input).filter(
      ([name, value]) => SECRETS.some((secret) => secret === name) && value !== null,
    );
    const secrets: Secrets = { ...this.#secrets.get(id), ...Object.fromEntries(given) };
    this.#secrets.set(id, secrets);
    // Whoever added the item first remains its author after later edits.
    const author = known?.addedBy ?? addedBy;
    // The id comes after the spread because shownOf fills in an empty one for new items.
    const item = { ...shownOf(input, secrets, known), id, ...(author && { addedBy: author }) };
    if (known) this.#items.splice(this.#items.indexOf(known), 1, item);
    else this.#items.push(item);
  }

  #hasLogin({ website, username }: Login): boolean {
    return this.#items.some(
      (item) => item.kind === 'login' && item.website === website && item.username === username,
    );
  }

  #find(id: string): HostVaultItem {
    return existing(
      this.#items.find((item) => item.id === id),
      'The item is no longer there.',
    );
  }

  #tell(): void {
    this.host.tell({ type: 'vault-changed' });
  }
}

/** The item without its secrets. */
function shownOf(
  input: VaultSaveInput,
  secrets: Secrets,
  known: HostVaultItem | undefined,
): HostVaultItem {
  const id = input.id ?? '';
  switch (input.kind) {
    case 'login': {
      const { password: _, ...login } = input;
      // Judged by the merged secrets, so an edit that sends no password still shows that there is
      // one.
      return { ...login, id, hasPassword: secrets.password !== undefined };
    }
    case 'card': {
      const { number: _, securityCode: __, fillSites, ...card } = input;
      // For '1234 5678 9012 3456' the last four are '3456'. Without a number they are empty.
      const number = secrets.number?.replaceAll(' ', '') ?? '';
      const kept = known?.kind === 'card' ? known.fillSites : [];
      const sites = { fillSites: fillSites ?? kept };
      return { ...card, id, brand: cardBrand(number), last4: number.slice(-4), ...sites };
    }
    case 'apiKey': {
      const { key: _, ...apiKey } = input;
      return { ...apiKey, id, hasKey: secrets.key !== undefined };
    }
    case 'contact':
      return { ...input, id };
  }
}

function problemOf(input: VaultSaveInput, items: readonly HostVaultItem[]): string | null {
  switch (input.kind) {
    case 'login':
      return input.website.trim() ? null : 'Enter the website.';
    case 'card':
      if (input.id === null && input.number === null) return 'Enter the number of the card.';
      // Takes 12 to 19 digits, each followed by at most one space. Two spaces in a row are
      // refused.
      return input.number === null || /^(?:\d ?){12,19}$/.test(input.number)
        ? null
        : 'This is no number of a card.';
    case 'apiKey': {
      if (!API_KEY_NAME_PATTERN.test(input.name)) return 'Use capital letters for the name.';
      // The item's own id is left out, so a key can be saved again under its present name.
      const isTaken = items.some(
        (item) => item.kind === 'apiKey' && item.name === input.name && item.id !== input.id,
      );
      return isTaken ? 'Another key has this name.' : null;
    }
    case 'contact': {
      const { label, fullName, address, phone, email } = input;
      return label || fullName || address || phone || email ? null : 'Enter a name.';
    }
  }
}
