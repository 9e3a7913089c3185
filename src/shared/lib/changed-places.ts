/** A streamed answer changes no more items than these at once. */
const FEW = 4;

/**
 * A diff for incremental updates: where a list has other items than before, the last place first. Null when items
 * came or went, or many changed: then all that was made of the list is made anew. Long chats ask with every word.
 */
export function changedPlaces<Item>(
  before: readonly Item[],
  after: readonly Item[],
): readonly number[] | null {
  if (before.length !== after.length) return null;
  const places: number[] = [];
  for (let place = after.length - 1; place >= 0; place -= 1) {
    if (after[place] === before[place]) continue;
    if (places.length === FEW) return null;
    places.push(place);
  }
  return places;
}
