import { isMessagingInstallReturn } from '#/features/connectors/model/connector-links';
import { redirectIncomingLink } from '#/features/links/model/incoming-links';
import {
  isLiveActivityLink,
  liveActivityRoute,
} from '#/features/live-activity/model/live-activity-links';
import { incomingShareRoute, isIncomingShareLink } from '#/features/share/model/share-link';

const DEVELOPMENT_CLIENT = /^\s*exp\+[a-z][a-z\d+.-]*:\/\/expo-development-client(?:\s*$|[/?#])/i;

/** The launcher of development builds tells the app which code to load. */
export const isDevelopmentClientLink = (link: string): boolean => DEVELOPMENT_CLIENT.test(link);

type SystemLink = {
  path: string;
  /** The link has started the app. */
  initial: boolean;
};

/** Where the router goes for a link that the system hands to the app; null where it stays. */
export function redirectSystemPath({ path, initial }: SystemLink): string | null {
  try {
    if (isIncomingShareLink(path)) return incomingShareRoute(path);
    if (isDevelopmentClientLink(path)) return initial ? '/' : null;
    if (isMessagingInstallReturn(path)) return null;
    if (isLiveActivityLink(path)) return liveActivityRoute(path, initial);
    return redirectIncomingLink(path);
  } catch {
    // Its screen says that the link does not work.
    return '/incoming-link';
  }
}
