/*
 * Lets the user walk through a server's folders and then add, exclude or relocate the open one.
 * The route's parameters hold the state of the walk: opening a folder changes `path`, which
 * changes the query key and so loads that folder, while the former listing stays as a placeholder.
 * Choosing sends the listed path, puts the returned folder list into the cache that the agent's
 * folders page reads, and then either tells the refusal or goes back to that page.
 */
import { keepPreviousData, useQuery } from '@tanstack/react-query';
import { router } from 'expo-router';
import { useState } from 'react';
import type { AgentFolderBrowse } from '#/contracts/agents/agent-folders';
import { useQueryScope } from '#/features/auth/model/mobile-session';
import { useServerChecks } from '#/features/pages/model/use-server-checks';
import { queryKeys } from '#/features/workspace/model/query-keys';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { currentText } from '#/i18n/text-bundle';
import { showWarningAlert } from '#/shared/errors/failure-alert';
import { putAnswer } from '#/shared/lib/query-client';
import { READ_ANEW } from '#/shared/lib/query-states';
import { textParameter } from '#/shared/lib/route-parameter';
import { useChange } from '#/shared/lib/use-change';
import { useIsInFront } from '#/shared/lib/use-is-in-front';
import { exclusionRefusal, folderRefusal } from './folder-refusals';
import { FOLDERS_FAILURE, useAgentFolders } from './use-agent-folders';
import type { AgentAddress } from './use-agent-host-record';
import { agentPageHref, useAgentPageParams } from './use-agent-page';

/** Adds a folder, excludes one, or tells where one that went missing is now. */
export type FolderAim = 'add' | 'exclude' | 'locate';

/**
 * A missing or unknown mode counts as adding.
 */
export const folderAim = (mode: string | undefined): FolderAim =>
  mode === 'exclude' || mode === 'locate' ? mode : 'add';

/** Walks through the folders of a server, and takes the one that is open. */
export function useFolderBrowser(address: AgentAddress) {
  const { agentId, serverId, available } = address;
  const params = useAgentPageParams();
  // An absent or empty parameter becomes null, so both share one query key and ask the server the
  // same.
  const path = params.path || null;
  const aim = folderAim(params.mode);
  const { browseAgentFolders, addAgentFolder, excludeAgentFolder } = useMobileWorkspaceActions();
  const { canManageAgentFolders } = useServerChecks(serverId, 'canManageAgentFolders');
  const scope = useQueryScope();
  const { queryKey, readAgain } = useAgentFolders(address);
  const query = useQuery({
    queryKey: queryKeys.agentFolderBrowse(scope, serverId, agentId, path),
    queryFn: () => browseAgentFolders(agentId, path, serverId),
    enabled: available && canManageAgentFolders,
    placeholderData: keepPreviousData,
    ...READ_ANEW,
  });
  const listing = query.data;
  /** The folder that was opened last is still on its way. */
  const isOpening = query.isPlaceholderData;
  // They stay for the way out of a folder that can't be opened.
  const [places, setPlaces] = useState<Pick<AgentFolderBrowse, 'home' | 'volumes'>>();
  // Sets state while rendering, so the comparison with `places` is needed to end the loop. A
  // placeholder is left out, as it belongs to the folder before.
  if (listing && !isOpening && listing !== places) setPlaces(listing);

  const { run, isBusy } = useChange();
  const isInFront = useIsInFront();

  /** Gives why the server did not do it, as a sentence; null when it did. */
  async function send(agent: WorkspaceAgent, chosen: string): Promise<string | null> {
    const folder = { agentId, path: chosen };
    if (aim === 'exclude') {
      const change = await excludeAgentFolder(folder, serverId);
      // The list is stored before the refusal is looked at, so a refused change refreshes it too.
      await putAnswer(queryKey, change.list);
      return exclusionRefusal(change, agent.name);
    }
    // Only locating a folder names the one to replace, and only if the route has it.
    const replaced = aim === 'locate' && params.replace ? { replace: params.replace } : {};
    const change = await addAgentFolder({ ...folder, ...replaced }, serverId);
    await putAnswer(queryKey, change.list);
    return folderRefusal(change, agent.name);
  }

  return {
    aim,
    path,
    query,
    listing,
    isOpening,
    places,
    isBusy,
    canChoose: available && listing !== undefined && !isOpening && !isBusy,
    // Changes the parameters of the current page rather than pushing another, so one step back
    // leaves the browser whole.
    open: (folder: string) => router.setParams({ path: textParameter(folder) }),
    async choose(agent: WorkspaceAgent) {
      // While a folder opens, `listing` is still the previous one, and its path would be the wrong
      // folder to send.
      if (!listing || isOpening) return;
      // Taken from the listing, not the route, whose path may be null. Held here, it stays the
      // same for the request and the check after it.
      const { path: chosen } = listing;
      let refusal: string | null = null;
      const hasWorked = await run(
        async () => {
          // A request can succeed and still be refused. The sentence is kept outside the change,
          // where `isGranted` and the alert below can read it.
          refusal = await send(agent, chosen);
        },
        {
          ...FOLDERS_FAILURE,
          isGranted: () => refusal === null,
          async hasHappened() {
            const latest = await readAgain();
            if (aim === 'exclude') return latest?.excluded.includes(chosen) ?? false;
            const paths = latest?.folders.map((folder) => folder.path) ?? [];
            // Locating has worked only if the new path is there and the old one is gone. With `/a`
            // to be replaced by `/b`, a list of `/a` and `/b` gives false, and `/b` alone gives
            // true.
            const isReplaced = aim !== 'locate' || !paths.includes(params.replace ?? '');
            return paths.includes(chosen) && isReplaced;
          },
        },
      );
      // A refusal has its own alert with the server's reason and keeps the browser open for
      // another choice.
      if (refusal !== null) {
        const { t } = currentText();
        const title = aim === 'exclude' ? 'notExcludedTitle' : 'notAddedTitle';
        showWarningAlert('agent', t(`mobile.agent.folders.${title}`), refusal);
      } else if (hasWorked && isInFront()) router.dismissTo(agentPageHref(agent, 'folders'));
    },
  };
}
