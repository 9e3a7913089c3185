import { router } from 'expo-router';
import { markdownPreviewText } from '#/features/chat/model/markdown-preview';
import { AccountHostsScreen } from '#/features/servers/components/account-hosts-screen';
import { useMobileWorkspaceSelector } from '#/features/workspace/components/workspace-contexts';
import { agentActivityMood } from '#/features/workspace/model/live/agent-activity';
import {
  useAgentActivity,
  useAgentUnread,
} from '#/features/workspace/model/live/use-live-workspace';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import { haptics } from '#/shared/lib/haptics';
import { Icon, List, QuobaAvatarPreview, Row, SectionLabel, StatusDot } from '#/ui';
import { GLYPHS } from '#/ui/icons/glyphs';
import { SIZES } from '#/ui/tokens';

/** The chats of the active host, above the hosts that the user can change to. */
export function ConnectedScreen() {
  const { t } = useText();
  const agents = useMobileWorkspaceSelector(({ activeAgents }) => activeAgents);
  const pinnedIds = useMobileWorkspaceSelector(({ pinnedAgentIds }) => pinnedAgentIds);
  const isPinned = ({ id }: WorkspaceAgent) => pinnedIds.includes(id);
  const ordered = [...agents.filter(isPinned), ...agents.filter((agent) => !isPinned(agent))];
  return (
    <AccountHostsScreen>
      {ordered.length > 0 && (
        <>
          <SectionLabel title={t('mobile.home.tab.chats')} />
          <List>
            {ordered.map((agent) => (
              <AgentRow key={agent.id} agent={agent} isPinned={isPinned(agent)} />
            ))}
          </List>
        </>
      )}
    </AccountHostsScreen>
  );
}

function AgentRow({ agent, isPinned }: { agent: WorkspaceAgent; isPinned: boolean }) {
  const { id: agentId, serverId } = agent;
  const activity = useAgentActivity(serverId, agentId);
  const isUnread = useAgentUnread(serverId, agentId);
  return (
    <Row
      leading={
        <QuobaAvatarPreview
          agentId={agentId}
          serverId={serverId}
          seed={agent.avatarSeed}
          hue={agent.avatarHue}
          size={SIZES.avatar}
          mood={agentActivityMood(activity)}
        />
      }
      title={agent.name}
      subtitle={markdownPreviewText(agent.preview)}
      meta={agent.updatedLabel}
      trailing={
        <>
          {isPinned && <Icon glyph={GLYPHS.bookmark} tone="text3" size={SIZES.iconSmall} />}
          {isUnread && <StatusDot tone="accent" />}
        </>
      }
      onPress={() => {
        haptics.impact('soft');
        router.push({ pathname: '/chat/[agentId]', params: { agentId, serverId } });
      }}
    />
  );
}
