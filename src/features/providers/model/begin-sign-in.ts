import type { AgentStatus } from '#/contracts/agents/agent-status';
import type { AgentProvider } from '#/contracts/providers/agent-providers';
import type { ProviderAdmin } from '#/features/workspace/api/provider-admin';
import { requestFate } from '#/shared/lib/request-fate';
import { takeBack } from '#/shared/lib/take-back';
import { type CallOff, codeSignIn, type ProviderSignIn } from './provider-sign-in';

/** Who signs in to what. */
type SignInRequest = {
  admin: ProviderAdmin;
  serverId: string;
  provider: AgentProvider;
  /** Shows what the server answers when a sign-in is called off. */
  applyStatus: (status: AgentStatus) => Promise<unknown>;
};

type Begun = { signIn: ProviderSignIn; callOff: CallOff };

/** Signs in an account, a new one for null, or the server itself without one. */
export async function beginRelay(
  { admin, provider, applyStatus }: SignInRequest,
  accountId?: string | null,
): Promise<Begun> {
  const flowId =
    accountId !== undefined && admin.accounts
      ? await admin.accounts.startRelay(provider, accountId)
      : await admin.startRelay(provider);
  return {
    signIn: { kind: 'relay', flowId, page: null },
    callOff: async () => applyStatus(await admin.cancelRelay(flowId)),
  };
}

/** How to call off the last sign-in by code of each provider: a server has one at a time. */
const latestByCode = new Map<string, CallOff>();

/** Null where the server needed nobody. */
export async function beginByCode({
  admin,
  serverId,
  provider,
  applyStatus,
}: SignInRequest): Promise<Begun | null> {
  const key = `${serverId}/${provider}`;
  const callOff: CallOff = async () => {
    // It would end a later one.
    if (latestByCode.get(key) !== callOff) return;
    await applyStatus(await admin.cancelCodeSignIn(provider));
  };
  latestByCode.set(key, callOff);
  try {
    const signIn = codeSignIn(await admin.startCodeSignIn(provider));
    return signIn && { signIn, callOff };
  } catch (error) {
    // The server may wait for somebody who will never hear of it.
    if (requestFate(error) === 'unknown') void takeBack(callOff);
    throw error;
  }
}
