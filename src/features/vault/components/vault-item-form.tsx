/*
 * Draws the fields for one vault item according to its kind. `VaultItemForm` picks a component
 * from `FIELDS`, which shows the draft it is given and reports each edit as a partial draft
 * through `onEdit`; none of them keeps a draft of its own. Plain texts are bound by name through
 * `textOf`, while the password, the pickers and the list of sites are bound by hand. For a saved
 * item, placeholders tell that the server has a secret, since the draft does not contain it.
 */
import type { ReactNode } from 'react';
import {
  VAULT_API_KEY_LIMIT,
  VAULT_NOTES_LIMIT,
  VAULT_PASSWORD_LIMIT,
  VAULT_TEXT_LIMIT,
  type VaultContact,
} from '#/contracts/hosts/host-vault';
import { useText } from '#/i18n/text-bundle';
import { Field, type FieldProps, LITERAL_TEXT } from '#/ui/blocks/field';
import { Footnote, Row } from '#/ui/blocks/list';
import { PickerRow } from '#/ui/blocks/picker-row';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import { IconTile } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { Box, HStack } from '#/ui/primitives/box';
import { Icon } from '#/ui/primitives/icon';
import { useLargeText } from '#/ui/primitives/large-text';
import { SPACE } from '#/ui/tokens';
import {
  type VaultDraft,
  type VaultKind,
  vaultContactTitle,
  vaultCountryOptions,
} from '../model/vault-items';

/**
 * What the field components share. The kind is not among it: `VaultItemForm` has used it up by
 * choosing the component.
 */
type FormProps = {
  draft: VaultDraft;
  /** The server has it: its secrets stay unless new ones are typed. */
  isSaved: boolean;
  /** All that the vault has, for the billing address of a card. */
  contacts: readonly VaultContact[];
  host: string;
  disabled: boolean;
  /**
   * Takes just the members that change, such as `{ city: 'Hamburg' }`, not a whole draft.
   */
  onEdit: (change: Partial<VaultDraft>) => void;
};

/** All that can be typed and chosen of an item. */
export function VaultItemForm({ kind, ...form }: FormProps & { kind: VaultKind }) {
  // Capitalised because JSX would take a lowercase name for a built-in element and not for this
  // variable.
  const Fields = FIELDS[kind];
  return <Fields {...form} />;
}

/**
 * Can stand below the component that uses it, as it is read on render, after the module has run.
 * `satisfies` demands an entry for each kind.
 */
const FIELDS = {
  login: LoginFields,
  card: CardFields,
  contact: ContactFields,
  apiKey: ApiKeyFields,
} as const satisfies Record<VaultKind, unknown>;

/**
 * The names of the draft's members that are strings. Each member maps to its own name or to
 * `never`, and `never` drops out of the union: `website` stays, while `password`, an object, and
 * `fillSites`, a list, fall away and can't be passed to `textOf`.
 */
type TextName = {
  [Name in keyof VaultDraft]: VaultDraft[Name] extends string ? Name : never;
}[keyof VaultDraft];

/** No phone or browser is to learn or keep what is typed here. */
const VAULT_TEXT = { ...LITERAL_TEXT, autoCapitalize: 'sentences' } as const;

/** Binds fields to the texts of the draft. */
const textOf =
  ({ draft, onEdit }: FormProps) =>
  (name: TextName): FieldProps => ({
    ...VAULT_TEXT,
    maxLength: VAULT_TEXT_LIMIT,
    value: draft[name],
    // The name becomes the key, so typing in the field bound to `city` reports `{ city: text }`.
    onChangeText: (text) => onEdit({ [name]: text }),
  });

/** The fields bring margins as wide as those of a page. */
const CLOSER = { marginLeft: SPACE.m - 2 * SPACE.gutter };

/** Two or three short fields side by side. Large text has them one below the other. */
function FieldRow({ children }: { children: readonly ReactNode[] }) {
  const isLarge = useLargeText();
  // Returned as they are, without the boxes and the narrowing margin that only make sense side by
  // side.
  if (isLarge) return children;
  return (
    // A label may take two lines.
    <HStack align="flex-end">
      {children.map((field, position) => (
        <Box key={position} flex={1} style={position > 0 && CLOSER}>
          {field}
        </Box>
      ))}
    </HStack>
  );
}

/** Large text leaves it no room for a whole sentence. */
function useSavedHint(isSaved: boolean): string | undefined {
  const { t } = useText();
  const isLarge = useLargeText();
  // Comes after both hooks, since React needs the same hooks in the same order whether the item is
  // saved or not. A new item gets no placeholder.
  if (!isSaved) return undefined;
  return t(`mobile.server.vault.${isLarge ? 'secretSavedShort' : 'secretSaved'}`);
}

function LoginFields(form: FormProps) {
  const { t } = useText();
  // Spread first in each field, so props written after it win: `autoCapitalize="none"` replaces
  // the `sentences` of `VAULT_TEXT`.
  const text = textOf(form);
  // The password sits in the draft as `{ exact }`, because its blanks count: ' gulls ' is saved
  // with both of them. Its field therefore sets value, limit and change by hand and starts from
  // `LITERAL_TEXT` alone.
  const { draft, isSaved, host, onEdit } = form;
  // A placeholder and not a value: the field stays empty, and an empty secret of a saved item goes
  // out as null, which keeps what the server has.
  const savedHint = useSavedHint(isSaved);
  return (
    <>
      <Field
        {...text('website')}
        label={t('mobile.server.vault.website')}
        hint={t('mobile.server.vault.websiteHint')}
        placeholder="https://example.com"
        autoCapitalize="none"
        keyboardType="url"
      />
      <Field
        {...text('username')}
        label={t('mobile.server.vault.username')}
        autoCapitalize="none"
      />
      <Field
        {...LITERAL_TEXT}
        label={t('mobile.server.vault.password')}
        hint={t('mobile.server.vault.secretHint', { host })}
        placeholder={savedHint}
        secureTextEntry
        maxLength={VAULT_PASSWORD_LIMIT}
        value={draft.password.exact}
        onChangeText={(exact) => onEdit({ password: { exact } })}
      />
      <NotesField {...form} />
    </>
  );
}

/**
 * For logins and API keys; cards and contacts have no notes here. Its `maxLength` follows the
 * spread and so replaces the common text limit.
 */
function NotesField(form: FormProps) {
  const { t } = useText();
  return (
    <Field
      {...textOf(form)('notes')}
      label={t('mobile.server.vault.notes')}
      maxLength={VAULT_NOTES_LIMIT}
      multiline
    />
  );
}

function CardFields(form: FormProps) {
  const { t } = useText();
  // Month and year are texts in the draft too, and become numbers only in `vaultSaveInput`: '3'
  // gives 3, and '29' as well as '2029' gives 2029, which is why the year takes up to four
  // characters without demanding them.
  const text = textOf(form);
  const { draft, isSaved, contacts, host, disabled, onEdit } = form;
  // Sites may repeat in the draft. The rows are drawn from a set, so that each key is unique, and
  // removing one filters out all its copies: of a.example, a.example and b.example two rows are
  // drawn, and pressing the first leaves just b.example.
  const { billingContactId, fillSites } = draft;
  // For the card number, which has a line to itself. The security code shares its row with two
  // other fields and uses the short text at any text size.
  const savedHint = useSavedHint(isSaved);
  return (
    <>
      <Field {...text('label')} label={t('mobile.server.vault.label')} />
      <Field {...text('nameOnCard')} label={t('mobile.server.vault.nameOnCard')} />
      <Field
        {...text('number')}
        label={t('mobile.server.vault.cardNumber')}
        placeholder={savedHint}
        autoCapitalize="none"
        keyboardType="number-pad"
        maxLength={23}
      />
      <FieldRow>
        <Field
          {...text('expMonth')}
          label={t('mobile.server.vault.expMonth')}
          placeholder={t('mobile.server.vault.expMonthPlaceholder')}
          keyboardType="number-pad"
          maxLength={2}
        />
        <Field
          {...text('expYear')}
          label={t('mobile.server.vault.expYear')}
          placeholder={t('mobile.server.vault.expYearPlaceholder')}
          keyboardType="number-pad"
          maxLength={4}
        />
        <Field
          {...text('securityCode')}
          label={t('mobile.server.vault.securityCode')}
          placeholder={isSaved ? t('mobile.server.vault.secretSavedShort') : undefined}
          autoCapitalize="none"
          keyboardType="number-pad"
          secureTextEntry
          maxLength={4}
        />
      </FieldRow>
      <Footnote>{t('mobile.server.vault.secretHint', { host })}</Footnote>
      <ToolsSection>
        <PickerRow
          title={t('mobile.server.vault.billingContact')}
          leading={<IconTile glyph={GLYPHS.user4} />}
          value={billingContactId}
          options={[
            { value: '', label: t('mobile.server.vault.billingNone') },
            ...contacts.map((contact) => ({
              value: contact.id,
              label: vaultContactTitle(contact, t),
            })),
          ]}
          disabled={disabled}
          onChange={(id) => onEdit({ billingContactId: id })}
        />
      </ToolsSection>
      {fillSites.length > 0 && (
        <ToolsSection
          title={t('mobile.server.vault.fillSites')}
          footer={t('mobile.server.vault.fillSitesFooter')}
        >
          {[...new Set(fillSites)].map((site) => (
            <Row
              key={site}
              title={site}
              wrap
              leading={<IconTile glyph={GLYPHS.globe} />}
              trailing={<Icon glyph={GLYPHS.xmark} tone="bad" />}
              accessibilityLabel={t('mobile.server.vault.removeSite', { site })}
              disabled={disabled}
              onPress={() => onEdit({ fillSites: fillSites.filter((other) => other !== site) })}
            />
          ))}
        </ToolsSection>
      )}
    </>
  );
}

function ContactFields(form: FormProps) {
  const { t } = useText();
  const text = textOf(form);
  // The draft's country also goes into `vaultCountryOptions`, so a saved one that the list lacks
  // is still offered and not lost from the picker.
  const { draft, disabled, onEdit } = form;
  return (
    <>
      <Field {...text('label')} label={t('mobile.server.vault.label')} />
      <Field {...text('fullName')} label={t('mobile.server.vault.fullName')} />
      <Field {...text('address')} label={t('mobile.server.vault.address')} />
      <Field {...text('address2')} label={t('mobile.server.vault.address2')} />
      <FieldRow>
        <Field {...text('postalCode')} label={t('mobile.server.vault.postalCode')} />
        <Field {...text('city')} label={t('mobile.server.vault.city')} />
      </FieldRow>
      <Field {...text('region')} label={t('mobile.server.vault.region')} />
      <ToolsSection>
        <PickerRow
          title={t('mobile.server.vault.country')}
          leading={<IconTile glyph={GLYPHS.flag} />}
          value={draft.country}
          options={vaultCountryOptions(t, draft.country)}
          disabled={disabled}
          onChange={(country) => onEdit({ country })}
        />
      </ToolsSection>
      <Field {...text('phone')} label={t('mobile.server.vault.phone')} keyboardType="phone-pad" />
      <Field
        {...text('email')}
        label={t('mobile.server.vault.email')}
        autoCapitalize="none"
        keyboardType="email-address"
      />
    </>
  );
}

function ApiKeyFields(form: FormProps) {
  const { t } = useText();
  // The name field replaces the `onChangeText` it gets from here, to turn what is typed into
  // capitals: `key_1` becomes `KEY_1`. `vaultSaveInput` takes no name in small letters.
  const text = textOf(form);
  const { isSaved, host, onEdit } = form;
  // Unlike a password, the key is a plain string in the draft, and one made of blanks alone does
  // not count as typed.
  const savedHint = useSavedHint(isSaved);
  return (
    <>
      <Field
        {...text('name')}
        label={t('mobile.server.vault.variableName')}
        hint={t('mobile.server.vault.variableNameHint')}
        placeholder={t('mobile.server.vault.variableNamePlaceholder')}
        autoCapitalize="characters"
        maxLength={64}
        onChangeText={(name) => onEdit({ name: name.toUpperCase() })}
      />
      <Field
        {...text('key')}
        label={t('mobile.server.vault.apiKey')}
        hint={t('mobile.server.vault.secretHint', { host })}
        placeholder={savedHint}
        autoCapitalize="none"
        secureTextEntry
        maxLength={VAULT_API_KEY_LIMIT}
      />
      <NotesField {...form} />
    </>
  );
}
