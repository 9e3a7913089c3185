import type { MessagingPage } from '#/contracts/hosts/messaging-connectors';
import type { ConnectorPlatform } from '#/contracts/team-protocol/features/hosts/connectors-v1';
import { textError } from '#/i18n/text-error';
import { openOutside } from '#/platform/outside-address';
import { systemBrowser } from '#/platform/system-browser';
import { webSignIn } from '#/platform/web-sign-in';
import {
  isWorkspacePlatform,
  MESSAGING_INSTALL_RETURN,
  type MessagingInstallGrant,
  messagingInstallGrant,
  platformPage,
} from '../model/connector-links';

/** Fails with a sentence for the user where the phone only has one for programs. */
async function whenOpened<Answer>(opening: Promise<Answer>): Promise<Answer> {
  try {
    return await opening;
  } catch {
    throw textError('mobile.server.connectors.openFailed');
  }
}

function checkedPage(platform: ConnectorPlatform | 'github', address: string | null): string {
  const page = platformPage(platform, address);
  if (page === null) throw textError('mobile.server.connectors.openFailed');
  return page;
}

/**
 * Opens the page on which a messenger is connected. Gives what the server needs to take up the connection, "done"
 * where it needs nothing, and "left" when the user has closed the page half-way.
 */
export async function openHostPage(
  platform: ConnectorPlatform,
  { url, nonce }: MessagingPage,
): Promise<MessagingInstallGrant | 'done' | 'left'> {
  if (url === null) return 'done';
  const page = checkedPage(platform, url);
  if (!isWorkspacePlatform(platform)) {
    await whenOpened(openOutside(page));
    return 'done';
  }
  const installFailed = `mobile.server.connectors.${platform}.installFailed` as const;
  if (!nonce) throw textError(installFailed);
  const link = await whenOpened(webSignIn.open(page, MESSAGING_INSTALL_RETURN[platform]));
  if (link === null) return 'left';
  const grant = messagingInstallGrant(platform, link, nonce);
  if (!grant) throw textError(installFailed);
  return grant;
}

/** On Android, this ends before the user has done anything there. */
export async function openGitHub(address: string | null): Promise<void> {
  await whenOpened(systemBrowser.open(checkedPage('github', address)));
}
