import { VOSEL_BRAND } from '#/contracts/values/brand';
import { parseWebAddress } from '../values/web-address';

/** The product's web origin, or a server on this computer, as developers run it. */
export function isShareOrigin(origin: string): boolean {
  if (origin === VOSEL_BRAND.webOrigin) return true;
  const url = parseWebAddress(origin);
  return (
    url?.protocol === 'http:' &&
    (url.hostname === '127.0.0.1' || url.hostname === 'localhost') &&
    url.origin === origin
  );
}

/**
 * What follows the place, such as "agents", in a share link on the product's web origin or in an app
 * link; null for any other address. A "#" with nothing behind it, as browsers leave it, is no harm.
 */
export function shareLinkPath(url: URL, place: string): string | null {
  if (url.username || url.password || url.port || url.hash) return null;
  if (url.protocol === 'vosel-bot:' && url.host === place) return url.pathname.slice(1);
  const start = `/${place}/`;
  return url.origin === VOSEL_BRAND.webOrigin && url.pathname.startsWith(start)
    ? url.pathname.slice(start.length)
    : null;
}
