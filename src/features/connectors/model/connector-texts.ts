/*
 * Maps connectors and their statuses to the keys of their texts, and picks the text for a user who
 * can't manage them. The keys are translated where they are shown.
 */
import { canAdministerServer } from '#/contracts/hosts/team-roles';
import type { MobileKey } from '#/i18n/mobile-translate';
import type { ConnectorStatus, MobileConnectorId } from './connector-states';

/**
 * Written out rather than built from the id, because "onepassword" is spelled "onePassword" in its
 * key.
 */
export const CONNECTOR_TITLE_KEYS = {
  slack: 'mobile.server.connectors.slack.title',
  discord: 'mobile.server.connectors.discord.title',
  telegram: 'mobile.server.connectors.telegram.title',
  github: 'mobile.server.connectors.github.title',
  onepassword: 'mobile.server.connectors.onePassword.title',
  bitwarden: 'mobile.server.connectors.bitwarden.title',
} as const satisfies Record<MobileConnectorId, MobileKey>;

/**
 * A status may be worded differently from its name: "idle" reads as not set up, "unavailable" as
 * local only.
 */
export const CONNECTOR_STATUS_KEYS = {
  connected: 'mobile.server.connectors.statusConnected',
  attention: 'mobile.server.connectors.statusAttention',
  connecting: 'mobile.server.connectors.statusConnecting',
  idle: 'mobile.server.connectors.statusNotSetUp',
  unavailable: 'mobile.server.connectors.localOnly',
  unknown: 'mobile.server.connectors.statusUnknown',
} as const satisfies Record<ConnectorStatus, MobileKey>;

/** Why the user can't manage connectors there: for the role, or because the server is too old. */
export const connectorRefusal = (role: unknown): MobileKey =>
  canAdministerServer(role)
    ? 'mobile.server.connectors.unsupported'
    : 'mobile.server.connectors.unavailable';
