/*
 * Lists agents under one browser profile and lets each be switched to or from it by a press. The
 * page hook supplies the profile and whatever stands in the way of changes, and the agents hook
 * derives the selection and carries out the toggle. Its setting also goes to the frame as the
 * form, so the rows and the frame follow the same pending change.
 */
import { canChange } from '#/features/pages/model/page-state';
import { AgentFace } from '#/features/workspace/components/agent-face';
import { useText } from '#/i18n/text-bundle';
import { haptics } from '#/shared/lib/haptics';
import { Row } from '#/ui/blocks/list';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import { SIZES } from '#/ui/tokens';
import { useBrowserProfilePage } from '../model/browser-profile-pages';
import { useBrowserProfileAgents } from '../model/use-browser-profile-agents';
import { BrowserProfileFrame } from './browser-profile-frame';

/** Which agents use a browser profile. */
export function BrowserProfileAgentsScreen() {
  const { t, format } = useText();
  const page = useBrowserProfilePage();
  const { profile, obstacle } = page;
  // An agent on another browser shows that browser's name as its subtitle; one that uses this
  // profile shows none. The footer gains a second sentence when takesOwnBrowser is set.
  const { agents, setting, uses, otherBrowserName, takesOwnBrowser, toggle } =
    useBrowserProfileAgents(page);
  const hint = t('mobile.server.browserProfiles.agentsHint');
  return (
    <BrowserProfileFrame
      page={page}
      title={t('mobile.server.browserProfiles.agentsTitle')}
      form={setting}
    >
      {profile && (
        <ToolsSection
          title={profile.name}
          footer={
            takesOwnBrowser
              ? format.sentences(hint, t('mobile.server.browserProfiles.ownHint'))
              : hint
          }
        >
          {agents.length === 0 && <Row title={t('mobile.server.roles.noAgents')} wrap />}
          {agents.map((agent) => (
            <Row
              key={agent.id}
              title={agent.name}
              subtitle={uses(agent.id) ? undefined : otherBrowserName(agent.id)}
              wrap
              leading={<AgentFace agent={agent} size={SIZES.avatarSmall} />}
              selected={uses(agent.id)}
              disabled={!canChange(obstacle) || setting.isBusy}
              onPress={() => {
                haptics.selection();
                toggle(agent.id);
              }}
            />
          ))}
        </ToolsSection>
      )}
    </BrowserProfileFrame>
  );
}
