/*
 * Builds the switches that bring a running development host into situations its administrators
 * meet, such as failed updates, sign-ins that end, or a full storage. A switch finds its host by
 * hostId and changes that host's state directly. In most of them the options are split: what is to
 * change is named, and the rest, with the hostId, goes on as `where`.
 */
import type { HostReleaseStatus } from '#/contracts/hosts/host-release';
import type { HostUpdateStatus, UpdateFailureCode } from '#/contracts/hosts/host-update';
import type { HostVaultState } from '#/contracts/hosts/host-vault';
import type { DevelopmentHost } from '../host/host';
import { HostSettings, type SpendingChange } from '../host/hosts/state/host-settings';
import { HostUpdates } from '../host/hosts/state/host-updates';
import { InstanceTransfer } from '../host/hosts/state/instance-transfer';
import { PasswordConnectors, type PasswordManager } from '../host/hosts/state/password-connectors';
import { Storage } from '../host/hosts/state/storage';
import { Vault } from '../host/hosts/state/vault';
import { Providers } from '../host/providers/state/providers';
import { type SignInOutcome, SignInRelay } from '../host/providers/state/sign-in-relay';

type OneHost = { hostId: string };

/** What people who look after a host meet now and then. */
export function administrationSwitches(running: (hostId: string) => DevelopmentHost) {
  const state = ({ hostId }: OneHost) => running(hostId).state;
  return {
    failNextUpdate({ code, ...where }: OneHost & { code: UpdateFailureCode }) {
      // This only leaves the code for a later update and starts none. A second call before that
      // replaces the first code.
      state(where).of(HostUpdates).nextFailure = code;
    },
    // A part that is left out goes in as an empty object, so a call may change the update, the
    // release or both.
    changeUpdates({
      update = {},
      release = {},
      ...where
    }: OneHost & { update?: Partial<HostUpdateStatus>; release?: Partial<HostReleaseStatus> }) {
      state(where).of(HostUpdates).change(update, release);
    },
    refuseImported({ agent, ...where }: OneHost & { agent: string | null }) {
      // A null takes back the agent named by an earlier call.
      state(where).of(InstanceTransfer).unfit = agent;
    },
    // Here hostId is taken out by name and the rest is the change, so that the id doesn't get
    // among the spending settings.
    changeSpending({ hostId, ...change }: OneHost & SpendingChange) {
      running(hostId).state.of(HostSettings).changeSpending(change);
    },
    /** Whatever waits until no agent works may begin. */
    endAllWork: (where: OneHost) => state(where).endWork(),

    settleSignIn({
      service,
      outcome,
      ...where
    }: OneHost & { service: string; outcome: SignInOutcome }) {
      // The relay is asked first, and the providers only if it had nothing to settle. One call
      // therefore never settles a sign-in in both places, and the error comes only when neither
      // knew of one.
      const isSettled =
        state(where).of(SignInRelay).settle(service, outcome) ||
        state(where).of(Providers).settleSignIn(service, outcome);
      if (!isSettled) throw new Error(`Nobody is signing in to ${service}.`);
    },

    /** Whether the host has to be told, by `settlePasswordManager`, how a sign-in ends. */
    slowPasswordManagers({ on, ...where }: OneHost & { on: boolean }) {
      state(where).of(PasswordConnectors).isSlow = on;
    },
    settlePasswordManager({
      manager,
      error,
      ...where
    }: OneHost & { manager: PasswordManager; error?: string }) {
      // A sign-in that isn't there becomes an error, as the caller would otherwise take a call
      // without effect for a success.
      if (state(where).of(PasswordConnectors).settle(manager, error)) return;
      throw new Error(`Nobody is signing in to ${manager}.`);
    },
    changeVault({ status, ...where }: OneHost & Pick<HostVaultState, 'status'>) {
      state(where).of(Vault).status = status;
    },

    fillStorage({ count, ...where }: OneHost & { count: number }) {
      state(where).of(Storage).fill(count);
    },
  };
}
