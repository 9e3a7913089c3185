import type * as phone from './outside-address';

export const openOutside: typeof phone.openOutside = async (address) => {
  if (!/^https?:/i.test(address)) {
    // The page stays: another app takes the address.
    window.location.assign(address);
    return;
  }
  const page = window.open(address, '_blank');
  if (!page) throw new Error('The browser opened no page.');
  page.opener = null;
};
