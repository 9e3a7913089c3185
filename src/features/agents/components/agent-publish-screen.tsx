/*
 * Shows what an agent would contain as a template, and lets the user publish it, update it or end
 * its publication. AgentPublishScreen calls useAgentPublish once and hands the same state to the
 * header action and the body, so an operation started in one place also blocks the other.
 * AgentPublish lists the contents from the preview, with Identity above them and Published below.
 * Identity takes the publication from the preview, while the header action and Published take it
 * from the state.
 */
import type { HostAgentTemplatePreview } from '#/contracts/marketplace/agent-template-publication';
import { adminRefusal, readState } from '#/features/pages/model/page-state';
import { useServerChecks } from '#/features/pages/model/use-server-checks';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import { haptics } from '#/shared/lib/haptics';
import { AgentAvatar } from '#/ui/avatars/quoba-avatar';
import { DestructiveRow } from '#/ui/blocks/destructive-row';
import { Footnote, List, Row, SectionLabel } from '#/ui/blocks/list';
import { HeaderAction } from '#/ui/blocks/screen-frame';
import { IconTile } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { Box } from '#/ui/primitives/box';
import { Text } from '#/ui/primitives/text';
import { instructionsSummary, namesSummary } from '../model/template-summaries';
import { useAgentPage, useAgentPageParams } from '../model/use-agent-page';
import { type AgentPublishState, shareTemplate, useAgentPublish } from '../model/use-agent-publish';
import { AgentPageScreen } from './agent-page-screen';

/** Publishes an agent as a template that others can use. */
export function AgentPublishScreen() {
  const { t } = useText();
  const { agentId } = useAgentPageParams();
  const { serverId, host, available } = useAgentPage();
  const { canPublishAgent } = useServerChecks(serverId, 'canPublishAgent');
  // The second argument needs both a reachable server and the right to publish, so the hook is
  // told not to read for a user who will be refused anyway.
  const state = useAgentPublish({ id: agentId, serverId }, available && canPublishAgent);
  const { data, refetch } = state.preview;
  // The page gets the read as one state through readState and has a text for each way it can fail.
  // The refusal depends on the user's role, which is undefined while no host is known.
  return (
    <AgentPageScreen
      title={t('mobile.agent.publish.title')}
      allowed={canPublishAgent}
      data={readState(state.preview)}
      texts={{
        away: 'mobile.agent.publish.reconnect',
        refused: adminRefusal(host?.role, 'mobile.agent.publish.unsupported'),
        failed: 'mobile.agent.publish.failed',
      }}
      onRefresh={refetch}
      right={<AgentPublishAction state={state} />}
    >
      {({ agent }) =>
        // What it would publish may be another agent by the time that the server is back.
        available && data && <AgentPublish agent={agent} template={data} state={state} />
      }
    </AgentPageScreen>
  );
}

function AgentPublishAction({ state }: { state: AgentPublishState }) {
  const { t } = useText();
  const { preview, publication, pending, isBusy, publish } = state;
  // Without a preview there is no skillsError to judge by, so the action appears only once the
  // preview has been read.
  if (!preview.data) return null;
  // Two questions give four labels: whether a publication exists (update or publish) and whether
  // publishing is running now (the progressive form).
  const label = () => {
    // Only 'publish' counts here. While an unpublish runs, the label stays as it was and the
    // button is merely disabled through isBusy.
    if (pending === 'publish') {
      return t(publication ? 'mobile.agent.publish.updating' : 'mobile.agent.publish.publishing');
    }
    return t(publication ? 'mobile.agent.publish.update' : 'mobile.agent.publish.publish');
  };
  // Disabled while either operation runs, and also when the skills could not be prepared.
  // AgentPublish shows the alert for that second case, so the two conditions on skillsError must
  // stay the same.
  return (
    <HeaderAction
      label={label()}
      disabled={isBusy || preview.data.skillsError !== null}
      onPress={() => {
        // The tap is felt at once, before the request starts. `void` marks that the promise is
        // deliberately not awaited; progress comes back through `pending` and `isBusy` in the
        // state.
        haptics.impact('light');
        void publish();
      }}
    />
  );
}

/**
 * `template` is not optional: the screen draws the body only once the preview has data. Identity
 * takes the same props without `state`.
 */
type AgentPublishProps = {
  agent: WorkspaceAgent;
  template: HostAgentTemplatePreview;
  state: AgentPublishState;
};

function AgentPublish({ agent, template, state }: AgentPublishProps) {
  // Kept whole as well as taken apart, because namesSummary needs the bundle itself to write its
  // list or its "none" text.
  const text = useText();
  const { t, sourceText } = text;
  const { description, title, skills, routines, skillsError } = template;
  // The instructions use `||` and not `??`, so an empty summary also falls back to the text for no
  // instructions. For skills and routines, namesSummary gets the key of that fallback instead. The
  // alert role lets a screen reader announce the skills error, which is also what keeps the header
  // action disabled.
  return (
    <>
      <Identity agent={agent} template={template} />
      <SectionLabel title={t('mobile.agent.publish.contents')} />
      <List grouped>
        <Row
          title={t('mobile.agent.publish.instructions')}
          subtitle={
            instructionsSummary(description, title) || t('mobile.agent.publish.noInstructions')
          }
          wrap
        />
        <Row
          title={t('mobile.agent.publish.skills')}
          subtitle={namesSummary(skills, 'mobile.agent.publish.noSkills', text)}
          wrap
        />
        <Row
          title={t('mobile.agent.publish.routines')}
          subtitle={namesSummary(routines, 'mobile.agent.publish.noRoutines', text)}
          wrap
        />
      </List>
      <Footnote>{t('mobile.agent.publish.notIncluded')}</Footnote>
      {skillsError !== null && (
        <Box px="xxl" pt="s">
          <Text variant="small" tone="bad" accessibilityRole="alert">
            {t('mobile.agent.publish.skillsError', { reason: sourceText(skillsError) })}
          </Text>
        </Box>
      )}
      <Published state={state} />
    </>
  );
}

function Identity({ agent, template }: Omit<AgentPublishProps, 'state'>) {
  const { t, format } = useText();
  const { id, serverId, avatarSeed, avatarHue } = agent;
  const { name, publication } = template;
  // Has three outcomes: not published, published on a date, and published without one.
  const status = () => {
    if (!publication) return t('mobile.agent.publish.notPublished');
    // publishedAt is turned into a Date for the formatter. If no text comes back, the status is
    // the plain "published" one, not a sentence with a gap where the date belongs.
    const date = format.date(new Date(publication.publishedAt), { dateStyle: 'medium' });
    return date
      ? t('mobile.agent.publish.publishedOn', { date })
      : t('mobile.agent.publish.published');
  };
  // The tone follows the same publication as the status text, so the colour and the words can't
  // contradict each other.
  return (
    <Box align="center" gap="s" px="xxl" pt="l" pb="s">
      <AgentAvatar agentId={id} serverId={serverId} seed={avatarSeed} hue={avatarHue} size={80} />
      <Text variant="profile" align="center">
        {name}
      </Text>
      <Text variant="small" tone={publication ? 'ok' : 'text2'} align="center">
        {status()}
      </Text>
    </Box>
  );
}

/** The link to the template, and its end. */
function Published({ state }: { state: AgentPublishState }) {
  const { t } = useText();
  const { publication, pending, isBusy, confirmUnpublish } = state;
  // Before the first publication there is neither a link to share nor anything to end, so the
  // whole section is left out, heading included.
  if (!publication) return null;
  // Only the row that ends the publication is disabled while busy; the link can still be shared.
  // The press goes to confirmUnpublish, and the title changes once `pending` is 'unpublish'.
  return (
    <>
      <SectionLabel title={t('mobile.agent.publish.published')} />
      <List>
        <Row
          leading={<IconTile glyph={GLYPHS.share} />}
          title={t('mobile.agent.publish.shareLink')}
          wrap
          onPress={() => shareTemplate(publication)}
        />
        <DestructiveRow
          title={t(
            pending === 'unpublish'
              ? 'mobile.agent.publish.unpublishing'
              : 'mobile.agent.publish.unpublish',
          )}
          wrap
          disabled={isBusy}
          onPress={confirmUnpublish}
        />
      </List>
    </>
  );
}
