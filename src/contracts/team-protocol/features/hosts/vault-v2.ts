/*
 * Builds the codecs of a vault that keeps one more kind of item, apiKey, by spreading the first
 * version's items, inputs and secrets and adding to each. A listed item tells only through hasKey
 * whether there is a key. The key itself goes in with a save and counts among the secrets, with
 * the same length limit in both places.
 */
import {
  VAULT_API_KEY_LIMIT,
  type VaultApiKey,
  type VaultSaveInput,
} from '../../../hosts/host-vault';
import { boolean, type CodecsOf, fields, nullable, oneOf, string } from '../route-codecs';
import {
  ADDED_BY,
  VAULT_INPUTS,
  VAULT_ITEMS,
  VAULT_SECRETS,
  VAULT_WIRE_ITEM_LIMIT,
  VAULT_WIRE_NAME_LIMIT,
  vaultCodecs,
  vaultItemId,
  vaultNotes,
} from './vault-v1';

export const VAULT_V2_CAPABILITY = 'vault-v2';

export const VAULT_V2_ROUTES = {
  list: '/v1/admin/vault/v2/list',
  save: '/v1/admin/vault/v2/save',
  delete: '/v1/admin/vault/v2/delete',
  reveal: '/v1/admin/vault/v2/reveal',
  reset: '/v1/admin/vault/v2/reset',
} as const;

export const VAULT_V2_WIRE_ITEM_LIMIT = VAULT_WIRE_ITEM_LIMIT;
export const VAULT_V2_WIRE_NAME_LIMIT = VAULT_WIRE_NAME_LIMIT;

/**
 * Shared by the stored item and the save input, so a name of 64 characters that can be saved also
 * fits the list.
 */
const keyName = string(64);

/** The first version's vault, which also keeps API keys. */
export const VAULT_V2_CODECS = vaultCodecs(VAULT_V2_ROUTES, {
  items: {
    ...VAULT_ITEMS,
    apiKey: fields(
      {
        id: vaultItemId,
        kind: oneOf('apiKey'),
        name: keyName,
        notes: vaultNotes,
        hasKey: boolean,
      } satisfies CodecsOf<VaultApiKey, 'addedBy'>,
      ADDED_BY,
    ),
  },
  inputs: {
    ...VAULT_INPUTS,
    apiKey: fields({
      kind: oneOf('apiKey'),
      id: nullable(vaultItemId),
      name: keyName,
      notes: vaultNotes,
      key: nullable(string(VAULT_API_KEY_LIMIT)),
    } satisfies CodecsOf<Extract<VaultSaveInput, { kind: 'apiKey' }>>),
  },
  secrets: [...VAULT_SECRETS, 'key'],
  secretLength: VAULT_API_KEY_LIMIT,
});
