import * as links from '#/features/shell/model/system-path';
import { isAndroid } from '#/platform/platform-flags';
import { keepEarlyLink, takeLaunchLink } from '#/platform/system-links';

type SystemLink = Parameters<typeof links.redirectSystemPath>[0];

/** Where the router goes for a link that the system hands to the app. */
export function redirectSystemPath(link: SystemLink) {
  if (link.initial && isAndroid) return redirectLaunch();
  if (!link.initial && keepEarlyLink(link.path)) return null;
  return links.redirectSystemPath(link);
}

/** On Android the router takes it that no link has started the app when the phone doesn't name one in 150 ms. */
async function redirectLaunch(): Promise<string | null> {
  const path = await takeLaunchLink();
  return path === null ? '/' : links.redirectSystemPath({ path, initial: true });
}
