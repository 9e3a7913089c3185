/*
 * Both hooks find one host by its id in the workspace state, giving a component the whole record
 * or just whether it shows as online.
 */
import { useMobileWorkspaceSelector } from '../../components/workspace-contexts';
import type { WorkspaceServer } from '../workspace-types';
import { showsOnline } from './server-records';

/** Undefined where the user has no such host. */
export const useServer = (serverId: string): WorkspaceServer | undefined =>
  useMobileWorkspaceSelector(({ servers }) => servers.find(({ id }) => id === serverId));

/**
 * An unknown id hands undefined to `showsOnline`.
 */
export const useServerOnline = (serverId: string): boolean =>
  useMobileWorkspaceSelector(({ servers }) =>
    showsOnline(servers.find(({ id }) => id === serverId)),
  );
