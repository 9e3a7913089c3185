/*
 * Joins an agent's record and its server's provider accounts into one record that the form edits.
 * A save sends the runtime and the account as separate calls, then builds the new record from the
 * workspace and the cached accounts. If the outcome is unclear, `find` can read both from the
 * server again.
 */
import { DEFAULT_PROVIDER_ACCOUNT_ID } from '#/contracts/agents/agent-status';
import type { HostProviderAccounts } from '#/contracts/providers/provider-sign-in';
import { useAskServer } from '#/features/workspace/model/servers/use-ask-server';
import {
  useMobileWorkspaceActions,
  useMobileWorkspaceReader,
} from '#/features/workspace/model/use-mobile-workspace';
import { putAnswer } from '#/shared/lib/query-client';
import { useEditor } from '#/shared/lib/use-editor';
import {
  type AgentRuntime,
  chooseRuntime,
  type RuntimeInput,
  runtimeInput,
  runtimeOf,
  withAgentAccount,
} from './runtime-form';
import type { RuntimeChoice } from './runtime-options';
import { useAgentModels } from './use-agent-models';
import { useAgentPage, useAgentPageParams } from './use-agent-page';
import { useProviderAccounts } from './use-provider-accounts';

const UNKNOWN: AgentRuntime = { accountId: DEFAULT_PROVIDER_ACCOUNT_ID };

/** What runs the agent of the page, and its change. */
export function useRuntimeForm() {
  const { agentId } = useAgentPageParams();
  const { agent, serverId, available } = useAgentPage();
  const { accounts, isAwaited, queryKey, refetch } = useProviderAccounts(
    { id: agentId, serverId },
    available,
  );
  const models = useAgentModels(serverId, available);
  const { updateAgent, setAgentProviderAccount } = useMobileWorkspaceActions();
  const readWorkspace = useMobileWorkspaceReader();
  const ask = useAskServer();

  const save = async ({ runtime, accountId }: RuntimeInput): Promise<AgentRuntime | null> => {
    // The two calls are not atomic: if the second one fails, the runtime has already changed.
    if (runtime) await updateAgent({ agentId, ...runtime }, serverId);
    if (accountId !== undefined) {
      // The server is told null for the default account, while the form keeps its id.
      const named = accountId === DEFAULT_PROVIDER_ACCOUNT_ID ? null : accountId;
      await setAgentProviderAccount({ agentId, accountId: named }, serverId);
    }
    // A runtime with a provider but no account puts the agent on the default account in the cached
    // list. If neither is given, the accounts stay as they were.
    const held =
      accountId !== undefined || runtime?.provider
        ? await putAnswer<HostProviderAccounts | null>(
            queryKey,
            (known) =>
              known && withAgentAccount(known, agentId, accountId ?? DEFAULT_PROVIDER_ACCOUNT_ID),
          )
        : accounts;
    // Read after the calls, since the `agent` of this render may still be the old one.
    const saved = readWorkspace().agents.find(
      (other) => other.id === agentId && other.serverId === serverId,
    );
    return saved ? runtimeOf(saved, held ?? null) : null;
  };

  const form = useEditor<AgentRuntime, AgentRuntime, RuntimeInput>({
    record: agent && runtimeOf(agent, accounts),
    draftOf: (record) => record ?? UNKNOWN,
    inputOf: (draft, record) => record && runtimeInput(draft, record),
    available,
    save,
    async find() {
      const agents = await ask.agents(serverId);
      const found = agents.find(({ id }) => id === agentId);
      // With `throwOnError`, a failed refetch rejects, so old accounts can't pass for a fresh
      // answer.
      const latest = accounts && (await refetch({ throwOnError: true })).data;
      return found ? runtimeOf(found, latest ?? null) : null;
    },
    failed: 'mobile.agent.edit.failed',
  });
  const { draft, edit, record } = form;
  return {
    form,
    isLoading: isAwaited,
    models,
    accounts: accounts?.providers.find(({ provider }) => provider === draft.provider)?.accounts,
    // Without a record there is nothing to compare with, so the choice goes into the draft as it
    // is.
    choose: (change: RuntimeChoice) => edit(record ? chooseRuntime(change, record) : change),
  };
}
