// Addresses of pictures that the account service tells or serves. `apiUrl` is that of the account.

/** Null for an address that the app should not load: only the account service itself may do without https. */
export function catalogImageUrl(apiUrl: string, address: string | null | undefined): string | null {
  if (!address) return null;
  try {
    const base = new URL(apiUrl);
    const url = new URL(address, base);
    return url.protocol === 'https:' || url.origin === base.origin ? url.href : null;
  } catch {
    return null;
  }
}

export function pluginIconUrl(apiUrl: string, slug: string, appId: string): string {
  const url = new URL(`/plugins/icon/${encodeURIComponent(slug)}`, apiUrl);
  url.searchParams.set('app', appId);
  return url.href;
}
