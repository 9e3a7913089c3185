import type { Guard } from './value-guards';
import { isDynamicRecord, isString } from './value-guards';

/** The members of the union that can have this tag. */
type Variant<Item, Tag extends keyof Item, Name> = Item extends unknown
  ? Name extends Item[Tag]
    ? Item
    : never
  : never;

/** The guard of a union: the member `tag` names the one that checks the record's other members. */
export function variantGuard<Item extends object, Tag extends keyof Item & string>(
  tag: Tag,
  variants: {
    [Name in Item[Tag] & string]: Guard<Omit<Variant<Item, Tag, Name>, Tag>>;
  },
): Guard<Item> {
  const byName = new Map(Object.entries<Guard<unknown>>(variants));
  return (value): value is Item => {
    const name = isDynamicRecord(value) ? value[tag] : undefined;
    return isString(name) && byName.get(name)?.(value) === true;
  };
}
