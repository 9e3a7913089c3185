import { TEAM_BROWSER_VIEW_CAPABILITY } from '#/contracts/team-protocol/features/browser/browser-view';
import type { MobileKey } from '#/i18n/mobile-translate';
import { currentText } from '#/i18n/text-bundle';
import type { RequestLane } from '#/team-client/links/link-types';
import type { TeamApiFunction } from '#/team-client/requests/request-types';
import type { HostRequestContext } from '../model/workspace-types';

// What a server can do, by its id. The map is filled as servers tell: ask it when an action runs, not before.

type Capabilities = HostRequestContext['capabilities'];

/** The server itself keeps the sections of its agent list. */
export const SIDEBAR_LAYOUT_CAPABILITY = 'sidebar-layout';
const BROWSER_CONTROL_CAPABILITY = 'browser-control';

/** The same list each time, so that screens that read it are not drawn again. */
const NO_CAPABILITIES: readonly string[] = [];

export function advertisedCapabilities(
  capabilities: Capabilities,
  serverId: string,
): readonly string[] {
  return capabilities.get(serverId) ?? NO_CAPABILITIES;
}

export function hasCapability(
  capabilities: Capabilities,
  serverId: string | undefined,
  capability: string,
): boolean {
  return !!serverId && advertisedCapabilities(capabilities, serverId).includes(capability);
}

/** Throws the text of the key, in the user's language. */
export function requireCapability(
  capabilities: Capabilities,
  serverId: string | undefined,
  capability: string,
  refusal: MobileKey,
): void {
  if (!hasCapability(capabilities, serverId, capability)) throw new Error(currentText().t(refusal));
}

export function supportsBrowserView(capabilities: readonly string[]): boolean {
  return (
    capabilities.includes(BROWSER_CONTROL_CAPABILITY) &&
    capabilities.includes(TEAM_BROWSER_VIEW_CAPABILITY)
  );
}

export function serverHas(
  context: HostRequestContext,
  serverId: string | undefined,
  capability: string,
): boolean {
  return hasCapability(context.capabilities, serverId, capability);
}

/** Makes checks of features: each tells of a server whether it has the feature now. */
export const featureCheck =
  (context: HostRequestContext) =>
  (capability: string) =>
  (serverId: string): boolean =>
    serverHas(context, serverId, capability);

export function requireServerCapability(
  context: HostRequestContext,
  serverId: string | undefined,
  capability: string,
  refusal: MobileKey,
): void {
  requireCapability(context.capabilities, serverId, capability, refusal);
}

/** The requests of one server, or the refusal where it lacks the feature. */
export function capabilityApi(
  context: HostRequestContext,
  serverId: string,
  capability: string,
  refusal: MobileKey,
  onUploadProgress?: (fraction: number) => void,
): TeamApiFunction {
  requireServerCapability(context, serverId, capability, refusal);
  return context.teamApi(serverId, onUploadProgress);
}

/** The requests of one server, all as urgent as the lane says. */
export function laneTeamApi(
  context: HostRequestContext,
  serverId: string,
  lane?: RequestLane,
): TeamApiFunction {
  if (lane === undefined) return context.teamApi(serverId);
  return (method, route, decode, body, upload) =>
    context.request(method, route, decode, body, serverId, upload, undefined, { lane });
}
