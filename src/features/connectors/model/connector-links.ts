import type { ConnectorPlatform } from '#/contracts/team-protocol/features/hosts/connectors-v1';

/** Slack and Discord are installed on a page of theirs, which comes back by a link of the app. */
export type WorkspacePlatform = Exclude<ConnectorPlatform, 'telegram'>;

export const isWorkspacePlatform = (platform: ConnectorPlatform): platform is WorkspacePlatform =>
  platform !== 'telegram';

export const MESSAGING_INSTALL_RETURN = {
  slack: 'vosel-bot://slack-workspace',
  discord: 'vosel-bot://discord-guild',
} as const satisfies Record<WorkspacePlatform, string>;

/** Ends the installation of a messenger: whoever has opened its page waits for this link. */
export const isMessagingInstallReturn = (link: string): boolean =>
  Object.values(MESSAGING_INSTALL_RETURN).some(
    (start) => link.startsWith(start) && /^(?:$|[?/])/.test(link.slice(start.length)),
  );

/** What the page gives to whoever has finished it. */
export type MessagingInstallGrant = { nonce: string; grant: string };

/** Null for a link that answers another installation, or none. */
export function messagingInstallGrant(
  platform: WorkspacePlatform,
  link: string,
  nonce: string,
): MessagingInstallGrant | null {
  const queryStart = link.indexOf('?');
  if (!link.startsWith(MESSAGING_INSTALL_RETURN[platform]) || queryStart < 0) return null;
  const [query] = link.slice(queryStart + 1).split('#');
  const params = new URLSearchParams(query);
  const grant = params.get('grant');
  return params.get('nonce') === nonce && grant ? { nonce, grant } : null;
}

const WEB_HOSTS = {
  slack: 'slack.com',
  discord: 'discord.com',
  telegram: 't.me',
  github: 'github.com',
} as const;

/** The address, if it is one of the service itself: a server names the pages that the app opens. */
export function platformPage(
  platform: keyof typeof WEB_HOSTS,
  address: string | null,
): string | null {
  const start = `https://${WEB_HOSTS[platform]}`;
  if (!address?.startsWith(start)) return null;
  return /^(?:$|[/?#][^\s\\]*$)/u.test(address.slice(start.length)) ? address : null;
}
