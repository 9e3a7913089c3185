/*
 * Shows the form for a browser profile, either a new one or one that exists. The editor hook holds
 * the draft and the actions, and this code binds them to a name field, a choice of colour and the
 * frame, which receives the editor as its form. For a saved profile, a second part follows with
 * its agents and the actions on its data. Nothing is shown inside the frame until the editor says
 * that isKnown holds.
 */
import {
  BROWSER_PROFILE_NAME_MAX,
  type BrowserProfileSummary,
} from '#/contracts/agents/browser-profiles';
import { HueChoices } from '#/features/agents/components/appearance-choice';
import { canChange } from '#/features/pages/model/page-state';
import { AgentFace } from '#/features/workspace/components/agent-face';
import { useText } from '#/i18n/text-bundle';
import { openPage } from '#/shared/lib/open-page';
import { DestructiveRow } from '#/ui/blocks/destructive-row';
import { Field } from '#/ui/blocks/field';
import { LinkRow } from '#/ui/blocks/link-row';
import { Footnote, Row } from '#/ui/blocks/list';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import { IconTile } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { SIZES } from '#/ui/tokens';
import {
  type BrowserProfileStack,
  browserProfileHref,
  useBrowserProfilePage,
} from '../model/browser-profile-pages';
import {
  type BrowserProfileEditor,
  useBrowserProfileEditor,
} from '../model/use-browser-profile-editor';
import { useBrowserProfileUsage } from '../model/use-browser-profile-usage';
import { BrowserProfileFrame } from './browser-profile-frame';

/** Adds a browser profile, or changes one. */
export function BrowserProfileScreen() {
  const { t } = useText();
  const page = useBrowserProfilePage();
  const editor = useBrowserProfileEditor(page);
  // The record is the saved profile and the draft is what is being typed. The title takes the
  // record's name, so it does not change with each key, and falls back to a general title while
  // there is no record.
  const { isNew, record, draft, edit } = editor;
  // Blocks the colours and the actions on a saved profile, both during a request and while an
  // obstacle forbids changes. The name field does not depend on it.
  const isOff = editor.isBusy || !canChange(page.obstacle);
  return (
    <BrowserProfileFrame
      page={page}
      title={
        isNew
          ? t('mobile.server.browserProfiles.new')
          : (record?.name ?? t('mobile.server.route.browserProfiles'))
      }
      form={editor}
      saveLabel={isNew ? t('mobile.server.browserProfiles.addConfirm') : undefined}
    >
      {editor.isKnown && (
        <>
          <Field
            label={t('mobile.server.browserProfiles.name')}
            value={draft.name}
            autoCapitalize="words"
            autoFocus={isNew}
            maxLength={BROWSER_PROFILE_NAME_MAX}
            returnKeyType="done"
            onChangeText={(name) => edit({ name })}
            onSubmit={editor.save}
          />
          <HueChoices
            title={t('mobile.server.browserProfiles.color')}
            hue={editor.hue}
            disabled={isOff}
            onChange={editor.chooseHue}
          />
          {isNew && editor.assignTo && (
            <Footnote>{t('mobile.server.browserProfiles.newForAgentHint')}</Footnote>
          )}
          {!isNew && record && (
            <SavedProfile profile={record} editor={editor} stack={page.stack} disabled={isOff} />
          )}
        </>
      )}
    </BrowserProfileFrame>
  );
}

/**
 * The profile is passed apart from the editor because the parent has already checked that it
 * exists; this part need not handle a missing record.
 */
type SavedProfileProps = {
  profile: BrowserProfileSummary;
  editor: BrowserProfileEditor;
  stack: BrowserProfileStack;
  disabled: boolean;
};

/** Who uses the profile, and what can be done with its data. */
function SavedProfile({ profile, editor, stack, disabled }: SavedProfileProps) {
  const { t } = useText();
  // Turns the counts into the footer's text. The numbers come from the profile itself, while the
  // rows above that footer come from editor.users, which has the names and faces that agentIds
  // lacks.
  const usage = useBrowserProfileUsage();
  const { id: profileId, agentIds, tabCount } = profile;
  return (
    <>
      <ToolsSection
        title={t('mobile.server.browserProfiles.agentsTitle')}
        footer={usage(agentIds.length, tabCount)}
      >
        {editor.users.map((agent) => (
          <Row
            key={agent.id}
            title={agent.name}
            wrap
            leading={<AgentFace agent={agent} size={SIZES.avatarSmall} />}
          />
        ))}
        <LinkRow
          title={t('mobile.server.browserProfiles.addAgents')}
          glyph={GLYPHS.plus}
          disabled={disabled}
          onPress={() => {
            // Two steps, which is why this row has an onPress where other links have an href: the
            // editor drops its error, then the page of agents opens for this profile. That page
            // makes its changes through its own hook, apart from the draft here.
            editor.forgetError();
            openPage(browserProfileHref(stack, 'browser-profile-agents', { profileId }));
          }}
        />
      </ToolsSection>
      <ToolsSection footer={t('mobile.server.browserProfiles.clearHint')}>
        <Row
          title={t('mobile.server.browserProfiles.clear')}
          wrap
          leading={<IconTile glyph={GLYPHS.eraser} tone="warn" />}
          disabled={disabled}
          onPress={() => editor.clear(profile)}
        />
        <DestructiveRow
          title={t('mobile.server.browserProfiles.delete')}
          disabled={disabled}
          onPress={() => editor.remove(profile)}
        />
      </ToolsSection>
    </>
  );
}
