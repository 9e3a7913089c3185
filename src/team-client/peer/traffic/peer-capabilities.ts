import {
  TEAM_UI_BLOCKS_V2_CAPABILITY,
  teamCapabilitiesForProtocol,
} from '../../../contracts/team-protocol/features/capabilities';

/** What a phone tells a host of this protocol version that it understands. */
export function remotePeerCapabilities(
  protocolVersion: number | undefined,
  keepUiBlocksV2 = false,
): string[] {
  return teamCapabilitiesForProtocol(protocolVersion).filter(
    (capability) => keepUiBlocksV2 || capability !== TEAM_UI_BLOCKS_V2_CAPABILITY,
  );
}
