import { type Catalog, findMessage, type Message } from './catalog';
import { pluralCategory } from './plural-category';

/** Values for the placeholders of a text. `count` also chooses its plural form. */
export type TextParams = Readonly<Record<string, string | number | boolean | null | undefined>>;

export type Translate<Key extends string = string> = (key: Key, params?: TextParams) => string;

export type TranslateConfig<Key extends string = string> = {
  /** The English texts: they define the keys and stand in for missing translations. */
  readonly source: Catalog<Key>;
  readonly translation?: Catalog | undefined;
  readonly locale: string;
  readonly sourceLocale: string;
  /** Changes what is filled in, for screens. */
  readonly fillingOf?: ((value: string, key: string) => string) | undefined;
};

/** Names the namespace of an English catalog; the type checker holds its keys to it. */
export function defineMessages<Namespace extends string, Key extends `${Namespace}.${string}`>(
  _namespace: Namespace,
  messages: Record<Key, Message>,
): Catalog<Key> {
  return messages;
}

export function createTranslate<Key extends string>(config: TranslateConfig<Key>): Translate<Key> {
  return (key, params) => {
    // Read on each call: a translation may arrive after its translator was made.
    const translated = findMessage(config.translation, key);
    const message = translated ?? findMessage(config.source, key);
    if (message === undefined) return key;
    const text =
      typeof message === 'string'
        ? message
        : pluralForm(
            message,
            translated === undefined ? config.sourceLocale : config.locale,
            params,
          );
    if (params === undefined) return text;
    return fillPlaceholders(text, params, (value) => config.fillingOf?.(value, key) ?? value);
  };
}

/**
 * The translators of a catalog, one for each language. They may be made before their language is
 * loaded: until then they give the English texts.
 */
export function createTranslators<Key extends string>(catalogs: {
  readonly source: Catalog<Key>;
  readonly translation: (locale: string) => Catalog | undefined;
  readonly fillingOf?: TranslateConfig['fillingOf'];
}): (locale: string) => Translate<Key> {
  const { source, translation, fillingOf } = catalogs;
  const translators = new Map<string, Translate<Key>>();
  return (locale) => {
    let translate = translators.get(locale);
    if (translate === undefined) {
      translate = createTranslate({
        source,
        get translation() {
          return translation(locale);
        },
        locale,
        sourceLocale: 'en',
        fillingOf,
      });
      translators.set(locale, translate);
    }
    return translate;
  };
}

function pluralForm(
  message: Exclude<Message, string>,
  locale: string,
  params: TextParams | undefined,
): string {
  const count = params?.count;
  return message[pluralCategory(locale, typeof count === 'number' ? count : 0)] ?? message.other;
}

function fillPlaceholders(
  text: string,
  params: TextParams,
  fillingOf: (value: string) => string,
): string {
  return text.replace(/\{(\w+)\}/g, (placeholder, name: string) => {
    const value = Object.hasOwn(params, name) ? params[name] : undefined;
    return value === undefined ? placeholder : fillingOf(String(value));
  });
}
