import { VOSEL_BRAND } from '../../shared/lib/brand';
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
