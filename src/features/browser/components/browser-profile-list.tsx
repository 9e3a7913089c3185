/*
 * Lists the browsers of a server: first the shared one, then its profiles, each with its colour
 * and a line on its use. A profile's row opens the editor for it, and the same route without a
 * profileId opens the editor for a new one. Once the limit is reached, the ways to add a profile
 * give way to a footer that names the limit.
 */
import { BROWSER_PROFILE_LIMIT } from '#/contracts/agents/browser-profiles';
import { canChange } from '#/features/pages/model/page-state';
import { useText } from '#/i18n/text-bundle';
import { openPage } from '#/shared/lib/open-page';
import { Note } from '#/ui/blocks/cards';
import { LinkRow } from '#/ui/blocks/link-row';
import { Row } from '#/ui/blocks/list';
import { IconButton } from '#/ui/blocks/screen-frame';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import { GLYPHS } from '#/ui/icons/glyphs';
import { browserProfileHref, useBrowserProfilePage } from '../model/browser-profile-pages';
import { useBrowserProfileUsage } from '../model/use-browser-profile-usage';
import { BrowserProfileDot } from './browser-profile-dots';
import { BrowserProfileFrame } from './browser-profile-frame';

/** The browsers that the agents of a server can use. */
export function BrowserProfilesScreen() {
  const { t } = useText();
  // Called with one count for the shared browser, and with agents and tabs for a profile.
  const usage = useBrowserProfileUsage();
  const page = useBrowserProfilePage();
  const { stack, obstacle } = page;
  // Both are undefined until known, and the content waits for the two together. An empty list
  // counts as known: it shows the row for adding a first profile.
  const { profiles, sharedAgentIds } = page.list;
  // False while the list is still unknown, so the button in the header checks for profiles as
  // well; otherwise it would appear before anyone could tell whether there is room.
  const isFull = profiles !== undefined && profiles.length >= BROWSER_PROFILE_LIMIT;
  // Holds back only the ways to add a profile. The rows of existing profiles can still be opened,
  // and the editor does its own check there.
  const isOff = !canChange(obstacle);
  // Shared by the button in the header and the row in the empty list, so both lead to the same
  // page.
  const newProfile = browserProfileHref(stack, 'browser-profile-edit');
  return (
    <BrowserProfileFrame
      page={page}
      title={t('mobile.server.route.browserProfiles')}
      right={
        profiles &&
        !isFull && (
          <IconButton
            glyph={GLYPHS.plus}
            label={t('mobile.server.browserProfiles.add')}
            disabled={isOff}
            onPress={() => openPage(newProfile)}
          />
        )
      }
    >
      {profiles && sharedAgentIds && (
        <>
          <Note glyph={GLYPHS.globe}>{t('mobile.server.browserProfiles.description')}</Note>
          <ToolsSection footer={t('mobile.server.browserProfiles.sharedHint')}>
            <Row
              title={t('mobile.server.browserProfiles.shared')}
              subtitle={usage(sharedAgentIds.length)}
              wrap
              leading={<BrowserProfileDot hue="shared" />}
            />
          </ToolsSection>
          <ToolsSection
            title={t('mobile.server.browserProfiles.title')}
            footer={
              isFull
                ? t('mobile.server.browserProfiles.limit', { limit: BROWSER_PROFILE_LIMIT })
                : undefined
            }
          >
            {profiles.length === 0 && (
              <LinkRow
                title={t('mobile.server.browserProfiles.add')}
                glyph={GLYPHS.plus}
                disabled={isOff}
                href={newProfile}
              />
            )}
            {profiles.map(({ id, name, hue, agentIds, tabCount }) => (
              <LinkRow
                key={id}
                title={name}
                subtitle={usage(agentIds.length, tabCount)}
                leading={<BrowserProfileDot hue={hue} />}
                href={browserProfileHref(stack, 'browser-profile-edit', { profileId: id })}
              />
            ))}
          </ToolsSection>
        </>
      )}
    </BrowserProfileFrame>
  );
}
