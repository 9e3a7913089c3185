import {
  TEAM_UI_BLOCKS_V2_CAPABILITY,
  teamCapabilitiesForProtocol,
} from '#/contracts/team-protocol/features/capabilities';

/** What a phone tells a host of this protocol version that it understands. */
export function remotePeerCapabilities(
  protocolVersion: number | undefined,
  keepUiBlocksV2 = false,
): readonly string[] {
  const capabilities = teamCapabilitiesForProtocol(protocolVersion);
  return keepUiBlocksV2
    ? capabilities
    : capabilities.filter((capability) => capability !== TEAM_UI_BLOCKS_V2_CAPABILITY);
}
