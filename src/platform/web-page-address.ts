import { parseHttpAddress } from '#/contracts/values/web-address';

/** Addresses come from hosts and links too: one of another kind could run code or start another app. */
export function webPageAddress(address: string): string {
  const page = parseHttpAddress(address);
  if (!page) throw new Error('This is not the address of a web page.');
  return page.href;
}
