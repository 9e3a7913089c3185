/** The forms of a text that depends on a number, by the plural categories of its language. */
export type PluralMessage = {
  zero?: string;
  one?: string;
  two?: string;
  few?: string;
  many?: string;
  other: string;
};

export type PluralCategory = keyof PluralMessage;

const PLURAL_CATEGORIES: readonly PluralCategory[] = ['zero', 'one', 'two', 'few', 'many', 'other'];

export type Message = string | PluralMessage;

/** Texts by key. Flat, because a key may also be the beginning of other keys. */
export type Catalog<Key extends string = string> = Readonly<Record<Key, Message>>;

type KeyOf<Merged> = Merged extends unknown ? keyof Merged & string : never;

/** Where two catalogs hold one key, the later one wins. */
export function mergeCatalogs<const Catalogs extends readonly Catalog[]>(
  ...catalogs: Catalogs
): Catalog<KeyOf<Catalogs[number]>> {
  return Object.assign({}, ...catalogs);
}

export function findMessage(catalog: Catalog | undefined, key: string): Message | undefined {
  return catalog !== undefined && Object.hasOwn(catalog, key) ? catalog[key] : undefined;
}

/** Every text that a message can give. */
export function messageForms(message: Message): string[] {
  return typeof message === 'string'
    ? [message]
    : PLURAL_CATEGORIES.flatMap((category) => message[category] ?? []);
}
