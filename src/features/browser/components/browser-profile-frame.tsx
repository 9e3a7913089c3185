/*
 * Wraps the pages about browser profiles in one of two screens: that of an agent if the stack has
 * an agentId, otherwise the settings page with the server's name beneath the title. Both get the
 * same texts for what can go wrong and the same adjusted data.
 */
import type { ReactNode } from 'react';
import { AgentPageScreen } from '#/features/agents/components/agent-page-screen';
import { SettingsPage, type SettingsPageProps } from '#/features/pages/components/settings-page';
import { adminRefusal, type PageTexts } from '#/features/pages/model/page-state';
import { useObstacle } from '#/features/pages/model/use-obstacle';
import { useServer } from '#/features/workspace/model/servers/use-server';
import type { BrowserProfilePage } from '../model/browser-profile-pages';

type BrowserProfileFrameProps = Pick<
  SettingsPageProps,
  'title' | 'onRefresh' | 'form' | 'saveLabel' | 'right'
> & {
  children: ReactNode;
  page: Pick<BrowserProfilePage, 'stack' | 'list' | 'allowed' | 'data'>;
};

/** Each page about browser profiles, which looks like those around it. */
export function BrowserProfileFrame({ page, ...frame }: BrowserProfileFrameProps) {
  const { stack, list, allowed } = page;
  // The server may tell of the profile's deletion before it answers.
  const data = page.data === 'gone' && frame.form?.isBusy ? 'ready' : page.data;
  const obstacle = useObstacle(stack.serverId, { allowed, data });
  const server = useServer(stack.serverId);
  const texts: PageTexts = {
    away: 'mobile.server.browserProfiles.unavailable',
    refused: adminRefusal(server?.role, 'mobile.server.browserProfiles.unsupported'),
    failed: 'mobile.server.browserProfiles.loadFailed',
    gone: 'mobile.server.browserProfiles.gone',
  };
  // The order of the spreads matters: a page's own onRefresh replaces the refetch of the list,
  // whereas texts come last and cannot be replaced.
  const common = { onRefresh: list.query.refetch, ...frame, texts };
  // The agent's screen takes allowed and data as they are; the settings page takes the obstacle
  // worked out from them.
  return stack.agentId ? (
    <AgentPageScreen {...common} allowed={allowed} data={data} />
  ) : (
    <SettingsPage {...common} subtitle={server?.name} obstacle={obstacle} />
  );
}
