/*
 * Serves the host's vault to older and newer apps and fills it from an import or from a password
 * typed during a browser takeover. One function builds the routes for both versions, which differ
 * in their paths and in whether API keys are listed. The lists leave secrets out; a secret is
 * fetched one field at a time through `reveal`.
 */
import type { BrowserSecretResponse } from '#/contracts/agents/browser-takeover';
import type { VaultSaveInput } from '#/contracts/hosts/host-vault';
import {
  BROWSER_SECRET_VAULT_CAPABILITY,
  BROWSER_SECRET_VAULT_ROUTES,
} from '#/contracts/team-protocol/features/browser/browser-secret-vault-v1';
import {
  VAULT_IMPORT_CAPABILITY,
  VAULT_IMPORT_ROUTES,
} from '#/contracts/team-protocol/features/hosts/vault-import-v1';
import { VAULT_CAPABILITY, VAULT_ROUTES } from '#/contracts/team-protocol/features/hosts/vault-v1';
import {
  VAULT_V2_CAPABILITY,
  VAULT_V2_ROUTES,
} from '#/contracts/team-protocol/features/hosts/vault-v2';
import { respondWithSecret } from '../../conversation/routes/requests';
import { type Call, feature } from '../../feature';
import { Vault, type VaultSecret } from '../state/vault';

type OfItem<Body = unknown> = Call<{ id: string } & Body>;

/** Each change is answered with the whole vault. */
const vaultRoutes = (
  routes: Readonly<Record<keyof typeof VAULT_ROUTES, string>>,
  withApiKeys: boolean,
) => {
  // Also called after each change below, so the answer already contains it and follows the same
  // rule about API keys.
  const read = ({ state }: Call) => state.of(Vault).list(withApiKeys);
  return {
    [routes.list]: read,
    [routes.save]: (call: Call<VaultSaveInput>) => {
      // The member's name is kept with the item, which is where `addedBy` in the list comes from.
      call.state.of(Vault).save(call.body, call.member.name);
      return read(call);
    },
    [routes.delete]: (call: OfItem) => {
      call.state.of(Vault).delete(call.body.id);
      return read(call);
    },
    [routes.reset]: (call: Call) => {
      call.state.of(Vault).reset();
      return read(call);
    },
    [routes.reveal]: ({ state, body }: OfItem<{ field: VaultSecret }>) => ({
      value: state.of(Vault).reveal(body.id, body.field),
    }),
  };
};

export const vault = feature({
  capabilities: [VAULT_CAPABILITY],
  posts: vaultRoutes(VAULT_ROUTES, false),
});

/**
 * The v2 routes pass `true` and so list API keys as well. An app that uses the older routes is not
 * sent a kind that it does not know.
 */
export const newVault = feature({
  isNew: true,
  capabilities: [VAULT_V2_CAPABILITY, VAULT_IMPORT_CAPABILITY, BROWSER_SECRET_VAULT_CAPABILITY],
  posts: {
    ...vaultRoutes(VAULT_V2_ROUTES, true),
    [VAULT_IMPORT_ROUTES.import]: ({ state, member, body }: Call<{ csv: string }>) =>
      state.of(Vault).import(body.csv, member.name),

    /** As without the vault, which keeps a password for the next time. */
    [BROWSER_SECRET_VAULT_ROUTES.respond]: (call: Call<BrowserSecretResponse>) => {
      const { state, member, body } = call;
      // Looked up before the answer is given, because answering may take the request off the list,
      // and its origin and method are still needed below.
      const request = state.requests.takeovers.find((one) => one.requestId === body.requestId);
      respondWithSecret(call);
      // Saves nothing if the member declined, if the request is not found, or if it asked for
      // something other than a password, such as a code that is of no use later.
      if (body.decision !== 'submit' || request?.secret?.method !== 'password') return;
      const { secret: password } = body;
      // The request tells the website but no user name, so that stays empty. The `null` id makes
      // it a new login instead of a change to an existing one.
      const login = { website: request.secret.origin, username: '', notes: '', password };
      state.of(Vault).save({ id: null, kind: 'login', ...login }, member.name);
    },
  },
});
