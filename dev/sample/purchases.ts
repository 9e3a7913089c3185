/**
 * Makes a fixed list of purchases, with dates counted back from the moment the module loads.
 * Nothing sorts the list, so a new purchase has to be put in its place by hand.
 */
const DAY_MS = 24 * 3_600_000;

type Item = { kind: 'agent' | 'skill'; listingId: string; name: string; slug?: string };

/**
 * A bundle has no listing of its own, so its `listingId` is null; other kinds take that of their
 * first item. Each item is bought at version 3, as in “harbour-master-3”.
 */
const purchase = (
  id: string,
  kind: 'agent' | 'skill' | 'bundle',
  title: string,
  description: string,
  daysAgo: number,
  items: readonly Item[],
) => ({
  product: {
    id,
    kind,
    listingId: kind === 'bundle' ? null : (items[0]?.listingId ?? null),
    title,
    description,
    majorVersion: 1,
    priceMinor: 900,
    currency: 'USD',
    published: true,
    owned: true,
    includedItems: items.map((item) => ({ ...item, versionId: `${item.listingId}-3` })),
    purchaseTerms: null,
  },
  purchasedAt: Date.now() - daysAgo * DAY_MS,
  orderId: `order-${id}`,
});

/** What the main account has bought of other creators, the latest first. */
export const PURCHASES = [
  purchase('harbour-pack', 'bundle', 'Harbour pack', 'Everything for a pier of your own.', 2, [
    { kind: 'agent', listingId: 'harbour-master', name: 'Harbour master', slug: 'harbour-master' },
    { kind: 'skill', listingId: 'tide-tables', name: 'Gezeitentafeln', slug: 'tide-tables' },
  ]),
  purchase('press-kit', 'skill', 'Press kit', '', 30, [
    { kind: 'skill', listingId: 'press-kit', name: 'Press kit' },
  ]),
  // Its creator has taken everything out of it.
  purchase('summer-2025', 'bundle', 'Summer 2025', 'Was a nice summer.', 400, []),
];
