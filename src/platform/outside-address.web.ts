import type * as phone from './outside-address';

const isWebPage = (address: string) => /^https?:/i.test(address);

export const openOutside: typeof phone.openOutside = async (address) => {
  if (!isWebPage(address)) {
    // The page stays: another app takes the address.
    window.location.assign(address);
    return;
  }
  const page = window.open(address, '_blank');
  if (!page) throw new Error('The browser opened no page.');
  page.opener = null;
};

/** A link of the browser's own, with its menu and its keys. */
export const outsideLink: typeof phone.outsideLink = (address) => {
  const hrefAttrs = isWebPage(address) ? { target: '_blank', rel: 'noopener noreferrer' } : {};
  return { href: address, hrefAttrs } as ReturnType<typeof phone.outsideLink>;
};
