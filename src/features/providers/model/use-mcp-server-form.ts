import { useState } from 'react';
import type { McpServerConfig } from '#/contracts/providers/mcp-servers';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import { goBack } from '#/shared/lib/go-back';
import { lastError } from '#/shared/lib/last-error';
import { useEditor } from '#/shared/lib/use-editor';
import { useSetting } from '#/shared/lib/use-setting';
import {
  comparedMcpDraft,
  type McpServerDraft,
  mcpServerConfig,
  mcpServerDraft,
  mcpServerDraftErrors,
} from './mcp-server-draft';
import { mcpServerSaving } from './mcp-server-saving';
import type { ServerMcp } from './use-server-mcp';

/** A saved server is switched on and off at once: here, `isOn` is the choice for a new one. */
type FormDraft = McpServerDraft & { isOn: boolean };

const NOTHING_TYPED = comparedMcpDraft(mcpServerDraft());

const failed = 'mobile.server.mcp.saveFailed';
/** Of what saves nothing. */
const notDone = 'mobile.server.providers.actionFailed';

/** The form of an MCP server, and all else that its page can change. Without an id, it adds a new one. */
export function useMcpServerForm(
  serverId: string,
  mcpServerId: string | null,
  { list, store, setList, setSignIns }: ServerMcp,
  available: boolean,
) {
  const actions = useMobileWorkspaceActions();
  const isIt = ({ id }: McpServerConfig): boolean => id === mcpServerId;
  const isNew = mcpServerId === null;
  const saved = mcpServerId ? list.data?.find(isIt) : null;
  const toggle = useSetting(
    saved && { enabled: saved.enabled },
    async ({ enabled = false }) =>
      setList(await actions.setMcpServerEnabled(mcpServerId ?? '', enabled, serverId)),
    { failed, read: async () => (await store.read()).find(isIt) },
  );

  const [saving] = useState(mcpServerSaving);
  const form = useEditor<McpServerConfig, FormDraft, McpServerConfig>({
    record: saved,
    draftOf: (record) => ({
      ...mcpServerDraft(record ?? undefined),
      isOn: !isNew || (record?.enabled ?? true),
    }),
    inputOf({ isOn, ...draft }, record) {
      // A new one may be there already, and only its answer lost.
      const enabled = isNew ? isOn : (record?.enabled ?? true);
      const config = mcpServerConfig(draft, record?.id ?? '', enabled);
      return Object.values(mcpServerDraftErrors(config)).includes(true) ? null : config;
    },
    compared({ isOn, ...draft }) {
      const text = comparedMcpDraft(draft);
      return text === NOTHING_TYPED ? text : [text, isOn];
    },
    available,
    isPending: toggle.isBusy,
    save: (config, record) => saving.save(store, config, record),
    find: (config, record) => saving.find(store, config, record),
    failed,
    next: goBack,
  });

  return {
    form,
    toggle,
    isBusy: form.isBusy || toggle.isBusy,
    error: lastError(form, toggle),

    async signOut({ id }: McpServerConfig): Promise<void> {
      await form.run(async () => setSignIns(await actions.signOutMcpServer(id, serverId)), {
        failed: notDone,
        async hasHappened() {
          const states = await setSignIns(await actions.listMcpSignIns(serverId));
          return !states.some(({ mcpServerId: other, signedIn }) => other === id && signedIn);
        },
        // The whole server may be gone already.
        reread: list.refetch,
      });
    },

    async remove({ id }: McpServerConfig): Promise<void> {
      let answer: McpServerConfig[] | undefined;
      const isGone = await form.run(
        async () => {
          answer = await actions.removeMcpServer(id, serverId);
        },
        {
          failed: notDone,
          isGone: async () => !(await store.read()).some((other) => other.id === id),
        },
      );
      if (!isGone) return;
      form.leave(() => {
        goBack();
        // Not before: the page would say that its server is gone.
        if (answer) void setList(answer);
      });
    },
  };
}
