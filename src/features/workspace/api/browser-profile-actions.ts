/*
 * Ties the host requests for browser profiles, and for the profile of an agent, to one workspace
 * context. One wrapper, made from the context, a capability id and a refusal key, goes around each
 * request.
 */
import { BROWSER_PROFILES_CAPABILITY } from '#/contracts/team-protocol/features/browser/browser-profiles-v1';
import {
  clearHostBrowserData,
  createHostBrowserProfile,
  deleteHostBrowserProfile,
  getHostAgentBrowserProfile,
  listHostBrowserProfiles,
  updateHostAgentBrowserProfile,
  updateHostBrowserProfile,
} from '#/team-client/team-admin/host-requests';
import type { HostRequestContext } from '../model/workspace-types';
import { hostActions } from './host-actions';

export function createBrowserProfileActions(context: HostRequestContext) {
  const profiles = hostActions(context).required(
    BROWSER_PROFILES_CAPABILITY,
    'mobile.server.browserProfiles.unsupported',
  );
  // An action added here should go through the same wrapper, or it would lack the capability and
  // refusal key that its neighbours share.
  return {
    loadBrowserProfiles: profiles(listHostBrowserProfiles),
    createBrowserProfile: profiles(createHostBrowserProfile),
    updateBrowserProfile: profiles(updateHostBrowserProfile),
    clearBrowserData: profiles(clearHostBrowserData),
    deleteBrowserProfile: profiles(deleteHostBrowserProfile),
    loadAgentBrowserProfile: profiles(getHostAgentBrowserProfile),
    updateAgentBrowserProfile: profiles(updateHostAgentBrowserProfile),
  };
}
