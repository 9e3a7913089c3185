/*
 * Lets the user pick the browser of one agent from a list where exactly the current choice is
 * marked. The choices are put together from the server's profiles and the agent's present choice,
 * and a press hands the new one to the agent's hook. Below them are links for adding a profile,
 * which carries the agent along as assignTo, and for managing the profiles.
 */
import {
  type AgentBrowserProfile,
  BROWSER_PROFILE_LIMIT,
  type BrowserProfileSummary,
  sameAgentBrowserProfile,
} from '#/contracts/agents/browser-profiles';
import { useAgentPageParams } from '#/features/agents/model/use-agent-page';
import {
  agentBrowserName,
  useAgentBrowserProfile,
} from '#/features/agents/model/use-browser-profiles';
import { canChange } from '#/features/pages/model/page-state';
import { useText } from '#/i18n/text-bundle';
import { haptics } from '#/shared/lib/haptics';
import { LinkRow } from '#/ui/blocks/link-row';
import { Row } from '#/ui/blocks/list';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import { GLYPHS } from '#/ui/icons/glyphs';
import { browserProfileHref, useBrowserProfilePage } from '../model/browser-profile-pages';
import { BrowserProfileDot } from './browser-profile-dots';
import { BrowserProfileFrame } from './browser-profile-frame';

/** Which browser an agent uses. */
export function AgentBrowserProfileScreen() {
  const { t, format } = useText();
  const { agentId } = useAgentPageParams();
  const page = useBrowserProfilePage();
  const { stack } = page;
  // The frame gets this hook's state in place of the page's own data, and its refetch for
  // refreshing, because this page depends on the agent's choice and not on the list of profiles
  // alone.
  const browser = useAgentBrowserProfile({ id: agentId, serverId: stack.serverId });
  const { chosen, profiles, setting } = browser;
  // One flag for the choices and the link to a new profile, so that no second change starts while
  // one is under way. The link for managing stays open.
  const isOff = !canChange(page.obstacle) || setting.isBusy;
  return (
    <BrowserProfileFrame
      page={{ ...page, data: browser.state }}
      title={t('mobile.agent.browserProfile.label')}
      form={setting}
      onRefresh={browser.refetch}
    >
      {chosen && profiles && (
        <>
          <ToolsSection
            footer={
              chosen.kind === 'agent'
                ? format.sentences(
                    t('mobile.agent.browserProfile.footer'),
                    t('mobile.agent.browserProfile.ownHint'),
                  )
                : t('mobile.agent.browserProfile.footer')
            }
          >
            {browsersFor(chosen, profiles).map((choice) => {
              const isChosen = sameAgentBrowserProfile(choice, chosen);
              return (
                <Row
                  key={choice.kind === 'profile' ? choice.profileId : choice.kind}
                  title={agentBrowserName(t, choice, profiles)}
                  wrap
                  leading={<BrowserProfileDot hue={hueOf(choice, profiles)} />}
                  selected={isChosen}
                  disabled={isOff}
                  onPress={() => {
                    // Pressing the marked row does nothing: no vibration and no request.
                    if (isChosen) return;
                    haptics.selection();
                    void browser.choose(choice);
                  }}
                />
              );
            })}
          </ToolsSection>
          <ToolsSection>
            {profiles.length < BROWSER_PROFILE_LIMIT && (
              <LinkRow
                title={t('mobile.agent.browserProfile.new')}
                glyph={GLYPHS.plus}
                disabled={isOff}
                href={browserProfileHref(stack, 'browser-profile-edit', { assignTo: agentId })}
              />
            )}
            <LinkRow
              title={t('mobile.agent.browserProfile.manage')}
              glyph={GLYPHS.sliders}
              href={browserProfileHref(stack, 'browser-profiles')}
            />
          </ToolsSection>
        </>
      )}
    </BrowserProfileFrame>
  );
}

/** A browser of its own, or one that was deleted, is offered only to the agent that still has it. */
function browsersFor(
  chosen: AgentBrowserProfile,
  profiles: readonly BrowserProfileSummary[],
): AgentBrowserProfile[] {
  // The shared browser comes first, then the profiles in the order in which they were given.
  const offered: AgentBrowserProfile[] = [
    { kind: 'shared' },
    ...profiles.map(({ id }) => ({ kind: 'profile' as const, profileId: id })),
  ];
  // Goes in right after the shared one: with profiles a and b the list is shared, own, a, b.
  if (chosen.kind === 'agent') offered.splice(1, 0, chosen);
  // If the agent still has profile c while the server lists only a and b, c is added at the end.
  // Without it, no row would be marked as chosen.
  const isThere = offered.some((choice) => sameAgentBrowserProfile(choice, chosen));
  return isThere ? offered : [...offered, chosen];
}

/**
 * The result is what BrowserProfileDot takes: null draws a hollow dot. That is so for an agent's
 * own browser, and for a profile which is no longer in the list.
 */
function hueOf(browser: AgentBrowserProfile, profiles: readonly BrowserProfileSummary[]) {
  if (browser.kind === 'shared') return 'shared';
  if (browser.kind === 'agent') return null;
  return profiles.find(({ id }) => id === browser.profileId)?.hue ?? null;
}
