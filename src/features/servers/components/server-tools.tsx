/*
 * Lists the tools of one server as links, with a short value beside those that have something to
 * tell. One hook supplies the overview of the server and another its pinned workflows; the section
 * turns them into plain labels and values, and a shared row decides how a value is shown. Tasks
 * and workflows appear only if their hooks report them. The other links are there from the start,
 * even while their values are unknown.
 */
import type { Href } from 'expo-router';
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { PinnedWorkflowRow } from '#/features/workflows/components/pinned-workflow-row';
import { usePinnedWorkflows } from '#/features/workflows/model/use-pinned-workflows';
import type { WorkspaceServer } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import { LinkRow } from '#/ui/blocks/link-row';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import { GLYPHS } from '#/ui/icons/glyphs';
import type { IconGlyph } from '#/ui/icons/icon-glyph';
import { useLargeText } from '#/ui/primitives/large-text';
import { Text } from '#/ui/primitives/text';
import { useDrawerServerValues } from '../model/use-server-overview';
import { serverPageHref } from './server-settings-rows';

/** What can be done on a server, and how things stand there. */
export function ServerTools({ server }: { server: WorkspaceServer }) {
  const { t } = useText();
  const { id: serverId, name } = server;
  // `tasks` is tested as a whole, so its row is missing until there is an object for it. A
  // `memberCount` of null leaves the server's name alone in the title, while 0 is a known count
  // and is written beside the name.
  const { tasks, nextRoutine, usage, members, memberCount } = useDrawerServerValues(server, true);
  // `supported` governs both the link to the workflows and the pinned ones listed right below it.
  const workflows = usePinnedWorkflows(serverId);
  // The cast lets any string pass as a route, so the compiler does not notice a mistyped path. The
  // members row uses `serverPageHref` instead, as it leads to a settings page.
  const hrefOf = (pathname: string) => ({ pathname, params: { serverId } }) as Href;
  return (
    <ToolsSection
      title={
        memberCount === null
          ? name
          : t('mobile.server.drawer.kindMembers', {
              kind: name,
              members: t('mobile.server.drawer.memberCount', { count: memberCount }),
            })
      }
    >
      {tasks && (
        <ToolRow
          glyph={GLYPHS.checkSquare}
          label={t('mobile.app.route.threads')}
          value={tasks.value}
          accent={tasks.needsYou}
          href={hrefOf('/server-tasks')}
        />
      )}
      <ToolRow
        glyph={GLYPHS.alarm1}
        label={t('mobile.app.route.routines')}
        value={nextRoutine}
        href={hrefOf('/server-routines')}
      />
      {workflows.supported && (
        <ToolRow
          glyph={GLYPHS.hierarchy}
          label={t('mobile.app.route.workflows')}
          value={workflows.value}
          accent={workflows.needsYou}
          href={hrefOf('/server-workflows')}
        />
      )}
      {workflows.supported &&
        workflows.pinned.map((workflow) => (
          <PinnedWorkflowRow key={workflow.id} serverId={serverId} workflow={workflow} />
        ))}
      <ToolRow
        glyph={GLYPHS.shoppingBasket}
        label={t('mobile.app.route.marketplace')}
        href={hrefOf('/server-marketplace')}
      />
      <ToolRow
        glyph={GLYPHS.chartBar}
        label={t('mobile.app.route.usage')}
        value={usage}
        href={hrefOf('/server-usage')}
      />
      <ToolRow
        glyph={GLYPHS.usersThree}
        label={t('mobile.app.route.members')}
        value={members}
        href={serverPageHref(serverId, 'members')}
      />
      <ToolRow
        glyph={GLYPHS.gear}
        label={t('mobile.server.drawer.serverSettings')}
        href={hrefOf('/server-settings')}
      />
    </ToolsSection>
  );
}

/**
 * Keeps a value that wraps onto a second line flush with the end of the row. It is dropped when
 * the value stands below the label.
 */
const styles = StyleSheet.create({ value: { textAlign: 'right' } });

type ToolRowProps = {
  glyph: IconGlyph;
  label: string;
  /** How things stand there; null while nobody knows. */
  value?: string | null;
  /** It needs the user. */
  accent?: boolean;
  /**
   * Made by the caller, so the row itself knows nothing of servers.
   */
  href: Href;
};

const ToolRow = memo(function ToolRow({ glyph, label, value, accent, href }: ToolRowProps) {
  // Large text leaves it no room beside the label.
  const isBelow = useLargeText();
  // Null and undefined leave no text element behind, so a row without a value takes no extra line.
  // `accent` only changes how a value looks; without a value it has no effect.
  const shown = value ? (
    <Text
      variant={accent ? 'smallStrong' : 'small'}
      tone={accent ? 'accentText' : 'text3'}
      // A day and a time are wider than half a narrow row.
      numberOfLines={isBelow ? undefined : 2}
      style={!isBelow && styles.value}
    >
      {value}
    </Text>
  ) : undefined;
  // The value is handed over as an element, so the spoken label is written out: 'Usage' with the
  // value '12 GB' becomes 'Usage, 12 GB', and without a value just 'Usage'.
  return (
    <LinkRow
      glyph={glyph}
      title={label}
      accessibilityLabel={value ? `${label}, ${value}` : label}
      subtitle={isBelow ? shown : undefined}
      trailing={isBelow ? undefined : shown}
      href={href}
    />
  );
});
