/*
 * Draws the inputs for an MCP server's settings: its name, its transport, and then the fields that
 * the chosen transport needs. Nothing is kept here: values are read from the draft, and edits go
 * back to the caller as partial changes through onEdit. McpServerFields hands its own props on to
 * one of two inner components, so both work on the same draft. The caller also works out the
 * errors; this code decides when to show them and in which words.
 */
import type { McpTransport } from '#/contracts/providers/mcp-servers';
import { INPUT_LIMITS } from '#/contracts/values/input-limits';
import { useText } from '#/i18n/text-bundle';
import { Field, LITERAL_TEXT } from '#/ui/blocks/field';
import { PickerRow } from '#/ui/blocks/picker-row';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import { IconTile } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import type { McpServerDraft, mcpServerDraftErrors } from '../model/mcp-server-draft';
import { ListField, PairField } from './repeatable-fields';

export type McpServerFieldsProps = {
  /**
   * The fields are controlled by this value, so an edit shows up only once the caller passes in a
   * draft that contains it.
   */
  draft: McpServerDraft;
  /**
   * Tied to the return type of the checking function, so the two can't drift apart. Only its name
   * and url entries are read here.
   */
  errors: ReturnType<typeof mcpServerDraftErrors>;
  /** What the server is called that reaches it. */
  serverName: string;
  /**
   * Receives just the keys that changed, such as { transport: 'http' }. The caller has to merge
   * them into the draft; taking the change as the whole draft would lose the other fields.
   */
  onEdit: (change: Partial<McpServerDraft>) => void;
};

/** What an MCP server is called, and how a server reaches it. */
export function McpServerFields(props: McpServerFieldsProps) {
  const { t } = useText();
  const { draft, errors, onEdit } = props;
  const { transport } = draft;
  // Trimmed so that a name of blanks counts as empty: "  " becomes "", which is falsy, and no
  // error is shown even if errors.name is set. The trimmed name also goes into the error text,
  // while the field keeps showing exactly what was typed.
  const name = draft.name.trim();
  // Picks the footer for the stdio transport; with http the value is not used. A working directory
  // of "~/code" gives 'providerLimit', and an empty or blank one gives 'stdioDescription'. The
  // result is the last part of a text key, so both words must exist under mobile.server.mcp.
  const limit = draft.workingDirectory.trim() ? 'providerLimit' : 'stdioDescription';
  // Switching the transport swaps the lower fields but changes only the transport key. What was
  // typed for the other transport is not cleared here, since it lives in the draft and not in the
  // fields that go away.
  return (
    <>
      <Field
        {...LITERAL_TEXT}
        label={t('mobile.server.mcp.name')}
        placeholder={t('mobile.server.mcp.namePlaceholder')}
        value={draft.name}
        maxLength={INPUT_LIMITS.mcpServerName}
        // With this length, a name can't be wrong in another way.
        error={name && errors.name ? t('mobile.server.mcp.nameReserved', { name }) : undefined}
        onChangeText={(text) => onEdit({ name: text })}
      />
      <ToolsSection
        footer={t(`mobile.server.mcp.${transport === 'http' ? 'httpDescription' : limit}`)}
      >
        <PickerRow<McpTransport>
          title={t('mobile.server.mcp.transport')}
          leading={<IconTile glyph={GLYPHS.nodes} />}
          value={transport}
          options={[
            { value: 'stdio', label: t('mobile.server.mcp.stdio') },
            { value: 'http', label: t('mobile.server.mcp.http') },
          ]}
          onChange={(value) => onEdit({ transport: value })}
        />
      </ToolsSection>
      {transport === 'http' ? <AddressFields {...props} /> : <CommandFields {...props} />}
    </>
  );
}

/**
 * Inputs for stdio, where a command is run. It takes no errors from its props, so nothing in this
 * branch is marked as wrong. Each list hands back its full new array under its own key. The
 * passthrough list holds names without values, which is why its entries have the length limit of a
 * variable name, and it may hold as many entries as the environment list.
 */
function CommandFields({ draft, serverName, onEdit }: McpServerFieldsProps) {
  const { t } = useText();
  return (
    <>
      <Field
        {...LITERAL_TEXT}
        label={t('mobile.server.mcp.command')}
        placeholder="openai-dev-mcp"
        hint={t('mobile.server.mcp.commandHint')}
        value={draft.command}
        maxLength={INPUT_LIMITS.mcpCommand}
        onChangeText={(command) => onEdit({ command })}
      />
      <ListField
        title={t('mobile.server.mcp.arguments')}
        footer={t('mobile.server.mcp.argumentsHint')}
        items={draft.args}
        maxItems={INPUT_LIMITS.mcpArgs}
        maxLength={INPUT_LIMITS.mcpArgValue}
        addLabel={t('mobile.server.mcp.addArgument')}
        itemLabel={(position) => t('mobile.server.mcp.argument', { position })}
        removeLabel={(position) => t('mobile.server.mcp.removeArgument', { position })}
        onChange={(args) => onEdit({ args })}
      />
      <PairField
        title={t('mobile.server.mcp.environment')}
        footer={t('mobile.server.mcp.environmentHint')}
        items={draft.env}
        maxItems={INPUT_LIMITS.mcpEnvVariables}
        maxKeyLength={INPUT_LIMITS.mcpEnvName}
        maxValueLength={INPUT_LIMITS.mcpEnvValue}
        keyPlaceholder={t('mobile.server.mcp.key')}
        valuePlaceholder={t('mobile.server.mcp.value')}
        addLabel={t('mobile.server.mcp.addVariable')}
        keyLabel={(position) => t('mobile.server.mcp.variableKey', { position })}
        valueLabel={(position) => t('mobile.server.mcp.variableValue', { position })}
        removeLabel={(position) => t('mobile.server.mcp.removeVariable', { position })}
        onChange={(env) => onEdit({ env })}
      />
      <ListField
        title={t('mobile.server.mcp.passthrough')}
        footer={t('mobile.server.mcp.passthroughHint', { server: serverName })}
        items={draft.envPassthrough}
        maxItems={INPUT_LIMITS.mcpEnvVariables}
        maxLength={INPUT_LIMITS.mcpEnvName}
        autoCapitalize="characters"
        addLabel={t('mobile.server.mcp.addPassthrough')}
        itemLabel={(position) => t('mobile.server.mcp.passthroughVariable', { position })}
        removeLabel={(position) => t('mobile.server.mcp.removePassthrough', { position })}
        onChange={(envPassthrough) => onEdit({ envPassthrough })}
      />
      <Field
        {...LITERAL_TEXT}
        label={t('mobile.server.mcp.workingDirectory')}
        placeholder="~/code"
        hint={t('mobile.server.mcp.workingDirectoryHint')}
        value={draft.workingDirectory}
        maxLength={INPUT_LIMITS.mcpCommand}
        onChangeText={(workingDirectory) => onEdit({ workingDirectory })}
      />
    </>
  );
}

/**
 * Inputs for http: the address and the headers sent along with it. Headers use the same pair
 * editor as environment variables, and their names share the length limit of a variable name.
 */
function AddressFields({ draft, errors, onEdit }: McpServerFieldsProps) {
  const { t } = useText();
  // An untouched or blank address is not marked, though errors.url may already be set and the
  // caller may still refuse to save. Once something is typed, as in "tools", the error shows if
  // the check found one.
  const isWrong = draft.url.trim() !== '' && errors.url;
  return (
    <>
      <Field
        {...LITERAL_TEXT}
        label={t('mobile.server.mcp.url')}
        placeholder="https://tools.example.com/mcp"
        keyboardType="url"
        value={draft.url}
        maxLength={INPUT_LIMITS.mcpUrl}
        error={isWrong ? t('mobile.server.mcp.urlInvalid') : undefined}
        onChangeText={(url) => onEdit({ url })}
      />
      <PairField
        title={t('mobile.server.mcp.headers')}
        footer={t('mobile.server.mcp.headersHint')}
        items={draft.headers}
        maxItems={INPUT_LIMITS.mcpHeaders}
        maxKeyLength={INPUT_LIMITS.mcpEnvName}
        maxValueLength={INPUT_LIMITS.mcpHeaderValue}
        keyPlaceholder={t('mobile.server.mcp.key')}
        valuePlaceholder={t('mobile.server.mcp.value')}
        addLabel={t('mobile.server.mcp.addHeader')}
        keyLabel={(position) => t('mobile.server.mcp.headerName', { position })}
        valueLabel={(position) => t('mobile.server.mcp.headerValue', { position })}
        removeLabel={(position) => t('mobile.server.mcp.removeHeader', { position })}
        onChange={(headers) => onEdit({ headers })}
      />
    </>
  );
}
