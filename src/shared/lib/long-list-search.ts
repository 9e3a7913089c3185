import { changedPlaces } from './changed-places';

/**
 * Makes a search for the few items of a long list that matter. While texts grow in the list, only those that
 * have changed are looked at, and what was found stays the same list until it changes too.
 */
export function searchFor<Item extends object, Found extends Item>(
  matters: (item: Item) => item is Found,
): (items: readonly Item[]) => readonly Found[] {
  /** By the first item of a list, which stays the same while the list grows at its end. */
  const searches = new WeakMap<Item, { items: readonly Item[]; found: readonly Found[] }>();

  function findAgain(items: readonly Item[], first: Item): readonly Found[] | null {
    const before = searches.get(first);
    const places = before && changedPlaces(before.items, items);
    if (!places) return null;
    let { found } = before;
    for (const place of places) {
      const [old, item] = [before.items[place], items[place]];
      if (!old || !item || matters(old) !== matters(item)) return null;
      if (matters(old) && matters(item)) found = found.with(found.indexOf(old), item);
    }
    return found;
  }

  return (items) => {
    const [first] = items;
    if (!first) return [];
    const found = findAgain(items, first) ?? items.filter(matters);
    searches.set(first, { items, found });
    return found;
  };
}
