/*
 * Lets a user add, change, test, switch on or off, sign out of or remove one MCP server. The route
 * parameter decides between adding and changing, and McpServerPage then joins the form, the
 * server's list and the connection test. Each render builds one config from the current draft, and
 * both the error check and the test use it, so they judge what is on screen and not what was
 * saved. A running test holds back saving, signing out and removing.
 */
import { useLocalSearchParams } from 'expo-router';
import type { McpServerConfig } from '#/contracts/providers/mcp-servers';
import { SettingsPage } from '#/features/pages/components/settings-page';
import { adminRefusal, canChange, readState } from '#/features/pages/model/page-state';
import { useObstacle } from '#/features/pages/model/use-obstacle';
import { useServerChecks } from '#/features/pages/model/use-server-checks';
import { useSettingsServer } from '#/features/pages/model/use-settings-server';
import { useText } from '#/i18n/text-bundle';
import { askFirst } from '#/shared/lib/ask-first';
import { firstOf } from '#/shared/lib/route-parameter';
import { DestructiveRow } from '#/ui/blocks/destructive-row';
import { Row } from '#/ui/blocks/list';
import { ToggleRow, ToolsSection } from '#/ui/blocks/settings-rows';
import { IconTile, Spinning } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import {
  type McpServerDraft,
  mcpServerConfig,
  mcpServerDraftErrors,
  wantsMcpSignIn,
} from '../model/mcp-server-draft';
import { mcpServerDisplayName } from '../model/plugin-config';
import { useMcpServerForm } from '../model/use-mcp-server-form';
import { useMcpTest } from '../model/use-mcp-test';
import { useServerMcp } from '../model/use-server-mcp';
import { McpServerFields } from './mcp-server-fields';

/** Adds an MCP server, or changes one. */
export function ServerMcpServerScreen() {
  const params = useLocalSearchParams<{ mcpServerId?: string }>();
  // A missing or empty parameter becomes null, which stands for adding a new server throughout the
  // page.
  const mcpServerId = firstOf(params.mcpServerId) || null;
  // The key makes React mount a new page when the ID changes, so a draft or test result of one
  // server is not carried over to another.
  return <McpServerPage key={mcpServerId} mcpServerId={mcpServerId} />;
}

function McpServerPage({ mcpServerId }: { mcpServerId: string | null }) {
  const { t } = useText();
  const { serverId, server, serverName } = useSettingsServer();
  const { canManageMcpServers: allowed } = useServerChecks(serverId, 'canManageMcpServers');
  const mcp = useServerMcp(serverId);
  // Tells whether the list still has this server. It is used only when there is an ID to look for.
  const isThere = (list: McpServerConfig[]) => list.some(({ id }) => id === mcpServerId);
  // A new server has nothing to load, so its data counts as ready at once and a list that is still
  // loading can't hold up the form.
  const obstacle = useObstacle(serverId, {
    allowed,
    data: mcpServerId ? readState(mcp.list, isThere) : 'ready',
  });
  const isOpen = canChange(obstacle);
  const page = useMcpServerForm(serverId, mcpServerId, mcp, isOpen);
  const { form, toggle, isBusy } = page;
  const test = useMcpTest(serverId);

  const saved = form.record;
  // The on/off choice is split off because McpServerFields does not edit it. The rest is the plain
  // draft that the fields, the config and the checks work with.
  const { isOn, ...draft } = form.draft;
  // A saved server shows the toggle's own value first, then the saved one. If the saved value is
  // true and toggle.value holds false, the result is false; this needs ??, as || would skip the
  // false. For a new server the choice sits in the draft until it is added.
  const enabled = saved ? (toggle.value?.enabled ?? saved.enabled) : isOn;
  // A server that isn't saved has no ID yet, so its config carries an empty one.
  const config = mcpServerConfig(draft, saved?.id ?? '', enabled);
  // Shared lock for testing, signing out and removing. The on/off switch doesn't use it and stays
  // usable during a test.
  const isOff = isBusy || test.isTesting || !isOpen;

  // A test result belongs to the values that were tested, so each edit of the fields drops it. The
  // on/off switch goes past this function and leaves the result standing.
  const edit = (change: Partial<McpServerDraft>) => {
    form.edit(change);
    test.forget();
  };
  // Takes the record as a parameter, so the question and the removal concern the same server even
  // if the page renders anew while the user decides.
  const remove = async (record: McpServerConfig) => {
    const question = {
      title: t('mobile.server.mcp.removeTitle', { name: record.name }),
      body: t('mobile.server.mcp.removeBody'),
      yes: t('mobile.server.mcp.remove'),
    };
    if (await askFirst(question)) await page.remove(record);
  };
  // The title follows the saved record and not the draft, so it stays put while a name is being
  // typed. Before a record is there, the ID decides between the general title and the one for
  // adding.
  const title = () => {
    if (saved) return mcpServerDisplayName(saved) ?? saved.name;
    return t(mcpServerId ? 'mobile.server.route.mcpServer' : 'mobile.server.mcp.addTitle');
  };
  // In the form prop the spread has to come first, so that the page's own canSave, isBusy and
  // error replace those of the form. The fields wait for form.isKnown.
  return (
    <SettingsPage
      title={title()}
      subtitle={serverName}
      // The server may tell of the removal before it answers.
      obstacle={obstacle === 'gone' && form.isBusy ? null : obstacle}
      texts={{
        away: 'mobile.server.mcp.unavailable',
        refused: adminRefusal(server?.role, 'mobile.server.mcp.unsupported'),
        failed: 'mobile.server.mcp.loadFailed',
        gone: 'mobile.server.mcp.gone',
      }}
      onRetry={mcp.list.refetch}
      form={{ ...form, canSave: form.canSave && !test.isTesting, isBusy, error: page.error }}
      saveLabel={mcpServerId ? undefined : t('mobile.server.mcp.addConfirm')}
    >
      {form.isKnown && (
        <>
          <McpServerFields
            draft={draft}
            errors={mcpServerDraftErrors(config)}
            serverName={serverName}
            onEdit={edit}
          />
          <ToolsSection footer={t('mobile.server.mcp.enabledDescription')}>
            <ToggleRow
              title={t('mobile.server.mcp.enabledLabel')}
              leading={<IconTile glyph={GLYPHS.power} />}
              value={enabled}
              disabled={saved !== null && !isOpen}
              onChange={(value) =>
                saved ? toggle.set({ enabled: value }) : form.edit({ isOn: value })
              }
            />
          </ToolsSection>
          <TestSection test={test} config={config} disabled={isOff || !form.isValid} />
          {saved?.transport === 'http' && mcp.isSignedIn(saved.id) && (
            <ToolsSection
              footer={t('mobile.server.mcp.signedInDescription', { server: serverName })}
            >
              <Row
                title={t('mobile.server.mcp.signOut')}
                leading={<IconTile glyph={GLYPHS.signOut} />}
                disabled={isOff}
                onPress={() => page.signOut(saved)}
              />
            </ToolsSection>
          )}
          {saved && (
            <ToolsSection>
              <DestructiveRow
                title={t('mobile.server.mcp.remove')}
                disabled={isOff}
                onPress={() => remove(saved)}
              />
            </ToolsSection>
          )}
        </>
      )}
    </SettingsPage>
  );
}

type TestSectionProps = {
  test: ReturnType<typeof useMcpTest>;
  config: McpServerConfig;
  disabled: boolean;
};

/** Also for what is typed and not saved yet. */
function TestSection({ test: { isTesting, result, test }, config, disabled }: TestSectionProps) {
  const { t, sourceText } = useText();
  // No result and a result without an error both give null, so an error text appears only after a
  // test that failed.
  const error = result?.error ?? null;
  const footer = result
    ? t('mobile.server.mcp.connected', { count: result.toolCount })
    : t('mobile.server.mcp.testDescription');
  // A failure that asks for a sign-in is replaced by a hint to do that on the computer; other
  // texts go through sourceText.
  const failure = (text: string) =>
    wantsMcpSignIn(text) ? t('mobile.server.mcp.signInOnComputer') : sourceText(text);
  return (
    <ToolsSection footer={footer} error={error === null ? undefined : failure(error)}>
      <Row
        title={t(`mobile.server.mcp.${isTesting ? 'testing' : 'test'}`)}
        leading={<IconTile glyph={GLYPHS.plug} tone="run" />}
        trailing={isTesting ? <Spinning /> : undefined}
        disabled={disabled}
        onPress={() => test(config)}
      />
    </ToolsSection>
  );
}
