/*
 * Turns what is known about a server's connectors into the rows of a list, with their texts
 * already translated. For each connector, in the order of MOBILE_CONNECTOR_IDS, stateOf looks
 * first at permission, then at whether there is data, and then leaves status and summary to the
 * part for that service. A null on this way means no row. Nothing here reads or stores anything,
 * so the same input gives the same rows.
 */
import type { HostGitHubConnectorStatus } from '#/contracts/hosts/github-connector';
import type {
  MessagingConnection,
  MessagingOverview,
} from '#/contracts/hosts/messaging-connectors';
import type {
  BitwardenConnectorStatus,
  OnePasswordConnectorStatus,
} from '#/contracts/hosts/password-connectors';
import type { ConnectorPlatform } from '#/contracts/team-protocol/features/hosts/connectors-v1';
import type { DataState } from '#/features/pages/model/page-state';
import type { MobileKey } from '#/i18n/mobile-translate';
import type { TextBundle } from '#/i18n/text-bundle';
import {
  attentionCount,
  bitwardenPhase,
  type ConnectorStatus,
  MOBILE_CONNECTOR_IDS,
  type MobileConnectorId,
  messagingStatus,
  onePasswordPhase,
} from './connector-states';
import { CONNECTOR_STATUS_KEYS } from './connector-texts';

/** A connector in the list. */
export type ConnectorEntry = {
  id: MobileConnectorId;
  status: ConnectorStatus;
  /**
   * Usually follows from the status, but a state may bring its own: an expired GitHub sign-in has
   * the status "attention" and says that it has expired.
   */
  statusLabel: string;
  summary: string;
};

/**
 * The two are looked at separately: data that is there is shown even if the state says that a
 * later read has failed.
 */
type Read<Status> = { data: Status | undefined; state: DataState };

export type KnownConnectors = {
  canManage: (id: MobileConnectorId) => boolean;
  reads: Record<ConnectorPlatform, Read<MessagingOverview>> & {
    github: Read<HostGitHubConnectorStatus>;
    onepassword: Read<OnePasswordConnectorStatus>;
    bitwarden: Read<BitwardenConnectorStatus>;
  };
  /** Those of the server. */
  agents: readonly { id: string }[];
};

type Text = Pick<TextBundle, 't'>;
/**
 * Without a label, connectorEntries takes the one that CONNECTOR_STATUS_KEYS has for the status.
 */
type State = { status: ConnectorStatus; label?: MobileKey; summary: string };

/** Without those that the user can't manage here, or that have yet to be read. */
export const connectorEntries = (known: KnownConnectors, { t }: Text): ConnectorEntry[] =>
  MOBILE_CONNECTOR_IDS.flatMap((id) => {
    const state = stateOf(id, known, { t });
    // flatMap drops the empty array, so the connector leaves no gap in the list.
    if (!state) return [];
    const { status, label = CONNECTOR_STATUS_KEYS[status], summary } = state;
    return { id, status, statusLabel: t(label), summary };
  });

function stateOf(id: MobileConnectorId, known: KnownConnectors, text: Text): State | null {
  const { canManage, reads, agents } = known;
  const { t } = text;
  if (!canManage(id)) {
    // Bitwarden alone keeps a row when it can't be managed here, to say where it can be.
    if (id !== 'bitwarden') return null;
    return { status: 'unavailable', summary: t('mobile.server.connectors.bitwarden.summary') };
  }
  // No data and a failed read give the row "unknown". In any other state the connector stays out
  // until there is an answer.
  if (reads[id].data === undefined) {
    if (reads[id].state !== 'failed') return null;
    return { status: 'unknown', summary: t('mobile.server.connectors.readFailed') };
  }
  // The check above doesn't narrow types such as that of reads.github.data, so each case has to
  // test its own data again.
  switch (id) {
    case 'github':
      return reads.github.data ? githubState(reads.github.data, text) : null;
    case 'onepassword':
      return reads.onepassword.data ? onePasswordState(reads.onepassword.data, text) : null;
    case 'bitwarden':
      return reads.bitwarden.data ? bitwardenState(reads.bitwarden.data, text) : null;
    default: {
      const connections = reads[id].data?.connections ?? [];
      return {
        status: messagingStatus(id, connections, agents),
        summary: messagingSummary(text, id, connections, agents),
      };
    }
  }
}

/**
 * What needs the user comes first: with one broken workspace out of three, the summary counts that
 * one and doesn't mention the other two.
 */
export function messagingSummary(
  { t }: Text,
  platform: ConnectorPlatform,
  connections: readonly MessagingConnection[],
  agents: KnownConnectors['agents'],
): string {
  const waiting = attentionCount(platform, connections, agents);
  if (waiting > 0) return t(`mobile.server.connectors.${platform}.attention`, { count: waiting });
  const [first] = connections;
  if (!first) return t(`mobile.server.connectors.${platform}.summary`);
  const count = connections.length;
  // Telegram gives a number even for a single chat, while one workspace of Slack or Discord is
  // named, as in "Connected to Pier".
  if (platform === 'telegram') return t('mobile.server.connectors.telegram.connected', { count });
  return count > 1
    ? t(`mobile.server.connectors.${platform}.many`, { count })
    : t(`mobile.server.connectors.${platform}.connected`, { workspace: first.workspaceName });
}

function githubState({ available, state, login }: HostGitHubConnectorStatus, { t }: Text) {
  // The server can't connect to GitHub at all.
  if (!available) return null;
  const summary = t('mobile.server.connectors.github.summary');
  // Typed by the states of the contract, so a state added there won't compile until it has an
  // entry here.
  const states: Record<HostGitHubConnectorStatus['state'], State> = {
    connected: { status: 'connected', summary: `@${login ?? ''}` },
    pending: { status: 'connecting', summary },
    expired: {
      status: 'attention',
      label: 'mobile.server.connectors.statusExpired',
      summary: t('mobile.server.connectors.github.expired'),
    },
    disconnected: { status: 'idle', summary },
  };
  return states[state];
}

/**
 * The number of logins needs both a finished sign-in and a count. Null means that there is no
 * count, while 0 is shown as a number.
 */
function onePasswordState(onePassword: OnePasswordConnectorStatus, { t }: Text): State {
  const { loginCount } = onePassword;
  const status = onePasswordPhase(onePassword);
  return {
    status,
    summary:
      status === 'connected' && loginCount !== null
        ? t('mobile.server.connectors.onePassword.loginCount', { count: loginCount })
        : t('mobile.server.connectors.onePassword.summary'),
  };
}

function bitwardenState(bitwarden: BitwardenConnectorStatus, { t }: Text): State {
  const { connected, serverUrl } = bitwarden;
  // The address stands in the summary once connected. If there is none, or nothing is connected,
  // the general text takes its place.
  return {
    status: bitwardenPhase(bitwarden),
    summary: (connected && serverUrl) || t('mobile.server.connectors.bitwarden.hostSummary'),
  };
}
