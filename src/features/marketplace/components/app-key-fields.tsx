/*
 * Draws one text field for each entry of a key flow and, if the flow names a page with help, a row
 * that leads there. It keeps no state: the values come from the parent, and each edit goes back to
 * it as a whole new record.
 */
import type { FlowValues } from '#/features/providers/model/plugin-config';
import type { McpKeyFlow } from '#/features/providers/model/plugin-types';
import { useText } from '#/i18n/text-bundle';
import { Field, LITERAL_TEXT } from '#/ui/blocks/field';
import { List } from '#/ui/blocks/list';
import { GLYPHS } from '#/ui/icons/glyphs';
import { WebPageRow } from './web-page-row';

export type AppKeyFieldsProps = {
  flow: McpKeyFlow;
  values: FlowValues;
  disabled: boolean;
  onChange: (values: FlowValues) => void;
};

/** What the user types to connect an app, and where it comes from. */
export function AppKeyFields({ flow, values, disabled, onChange }: AppKeyFieldsProps) {
  const { t } = useText();
  // Input is masked unless the flow marks a field as `url`. A field without a value yet shows an
  // empty string, which keeps it controlled from the start. Typing "2" into `b` while the values
  // are `{ a: '1' }` reports `{ a: '1', b: '2' }`, so the other fields are kept.
  return (
    <>
      {flow.fields.map(({ id, label, hint, placeholder, url = false }) => (
        <Field
          {...LITERAL_TEXT}
          key={id}
          label={t(label)}
          hint={hint && t(hint)}
          placeholder={placeholder}
          value={values[id] ?? ''}
          editable={!disabled}
          secureTextEntry={!url}
          keyboardType={url ? 'url' : 'default'}
          onChangeText={(text) => onChange({ ...values, [id]: text })}
        />
      ))}
      {flow.docsUrl && (
        <List>
          <WebPageRow
            glyph={GLYPHS.link}
            title={t(flow.docsLabel ?? 'mobile.marketplace.app.docs')}
            url={flow.docsUrl}
          />
        </List>
      )}
    </>
  );
}
