import * as paths from 'expo-router/build/fork/getPathFromState-forks';
import * as links from 'expo-router/build/link/href';
import { addressPart, withWholeCharacters } from '#/contracts/values/address-part';

/** What else there is has to be encoded. All of it in one piece: half an emoji has no code. */
const FOREIGN = /[^A-Za-z0-9\-._~!$&'()*+,;=:@]+/g;

const mapTexts = <Values extends object>(values: Values, change: (text: string) => string) =>
  Object.fromEntries(
    Object.entries(values).map(([name, value]) => [
      name,
      typeof value === 'string' ? change(value) : value,
    ]),
  );

const { getPathWithConventionsCollapsed } = paths;
const { resolveHref } = links;

/**
 * Mends two faults of expo-router 57.0.32, by which a tap on an agent with an emoji in its id did nothing. Its
 * `encodeURISegment` takes the two halves of an emoji one by one, and `encodeURIComponent` throws for each. That also
 * happens where somebody has cut the id in between. Once the router takes both, this file can go.
 */
Object.assign(paths, {
  getPathWithConventionsCollapsed(
    options: Parameters<typeof getPathWithConventionsCollapsed>[0],
  ): string {
    if (options.shouldEncodeURISegment === false) return getPathWithConventionsCollapsed(options);
    return getPathWithConventionsCollapsed({
      ...options,
      params: mapTexts(options.params, (text) => text.replace(FOREIGN, addressPart)),
      shouldEncodeURISegment: false,
    });
  },
});
Object.assign(links, {
  resolveHref: (href: Parameters<typeof resolveHref>[0]): string =>
    typeof href === 'string' || !href.params
      ? resolveHref(href)
      : resolveHref({ ...href, params: mapTexts(href.params, withWholeCharacters) }),
});
