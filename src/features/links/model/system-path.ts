import { redirectIncomingLink } from './incoming-links';

/** Where the router goes for a link that the system hands to the app. */
export function redirectSystemPath({ path }: { path: string }): string {
  try {
    return redirectIncomingLink(path);
  } catch {
    // Its screen says that the link does not work.
    return '/incoming-link';
  }
}
