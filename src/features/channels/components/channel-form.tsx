/*
 * Draws the page on which a channel is made or changed. useChannelForm holds the draft and the
 * actions, and ChannelForm hands that one form object to the settings page and to the sections
 * below it. Agents combines the draft's members with the agents that the workspace has for the
 * server, and offers the chosen ones as lead. About adds links and the delete row for a channel
 * that exists. The sections keep no copy of the draft, so a toggle comes back to them as a changed
 * `draft`.
 */
import { memo } from 'react';
import { useShallow } from 'zustand/react/shallow';
import { INPUT_LIMITS } from '#/contracts/values/input-limits';
import { SettingsPage } from '#/features/pages/components/settings-page';
import { canChange } from '#/features/pages/model/page-state';
import { AgentFace } from '#/features/workspace/components/agent-face';
import { useServersWithAgents } from '#/features/workspace/model/live/use-live-workspace';
import { useMobileWorkspaceSelector } from '#/features/workspace/model/use-mobile-workspace';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import { DestructiveRow } from '#/ui/blocks/destructive-row';
import { Field } from '#/ui/blocks/field';
import { LinkRow } from '#/ui/blocks/link-row';
import { List, Row, SectionLabel } from '#/ui/blocks/list';
import { Skeleton } from '#/ui/blocks/skeleton';
import { GLYPHS } from '#/ui/icons/glyphs';
import { Box } from '#/ui/primitives/box';
import { SIZES } from '#/ui/tokens';
import { type ChannelFormSubject, useChannelForm } from '../model/use-channel-form';

type Form = ReturnType<typeof useChannelForm>;

/** Makes a channel, or changes the one that there is. */
export function ChannelForm(subject: ChannelFormSubject) {
  const { t } = useText();
  const { serverId, channelId, isNew } = subject;
  const form = useChannelForm(subject);
  // The error for the name waits for a reason: a new form with an empty name that nobody has
  // touched shows none. After a change, or with a name filled in, an invalid one is marked.
  const { draft, edit, isChanged, isValid, obstacle, texts } = form;
  // A new channel asks for its name, its agents and its lead. The title, the instructions and the
  // About section appear for an existing one.
  return (
    <SettingsPage
      title={t(isNew ? 'mobile.app.route.newChannel' : 'mobile.channel.route.info')}
      saveLabel={t(isNew ? 'mobile.channel.form.create' : 'mobile.channel.form.save')}
      obstacle={obstacle}
      texts={texts}
      form={form}
    >
      <Field
        label={t('mobile.channel.form.name')}
        placeholder={t('mobile.channel.form.namePlaceholder')}
        maxLength={INPUT_LIMITS.agentName}
        value={draft.name}
        error={
          (isChanged || draft.name) && !isValid ? t('mobile.channel.form.invalidName') : undefined
        }
        onChangeText={(name) => edit({ name })}
      />
      {!isNew && (
        <>
          <Field
            label={t('mobile.channel.form.title')}
            placeholder={t('mobile.channel.form.titlePlaceholder')}
            maxLength={INPUT_LIMITS.agentTitle}
            value={draft.title}
            onChangeText={(title) => edit({ title })}
          />
          <Field
            label={t('mobile.channel.form.instructions')}
            placeholder={t('mobile.channel.form.instructionsPlaceholder')}
            multiline
            maxLength={INPUT_LIMITS.agentDescription}
            value={draft.instructions}
            onChangeText={(instructions) => edit({ instructions })}
          />
        </>
      )}
      <Agents serverId={serverId} form={form} />
      {!isNew && <About serverId={serverId} channelId={channelId} form={form} />}
    </SettingsPage>
  );
}

function Agents({ serverId, form }: { serverId: string; form: Form }) {
  const { t } = useText();
  const { draft, isBusy, obstacle } = form;
  // The filter makes a new array at each run. useShallow compares the elements instead, so changes
  // elsewhere in the workspace do not redraw this section.
  const agents = useMobileWorkspaceSelector(
    useShallow((workspace) => workspace.agents.filter((agent) => agent.serverId === serverId)),
  );
  // Before the list has come, nobody knows who is gone.
  const isListed = useServersWithAgents().has(serverId);
  // A Set also folds repeated ids into one, so the rows made from goneIds have no duplicate keys.
  const memberIds = new Set(draft.members.map(({ agentId }) => agentId));
  // Runs over the workspace's agents, so the lead choices keep that order and leave out members
  // that are gone.
  const members = agents.filter(({ id }) => memberIds.has(id));
  // With the members a and b and the listed agents b and c, this is [a]. Before the list has come
  // it is empty, or every member would be offered for removal.
  const goneIds = isListed
    ? [...memberIds].filter((agentId) => !agents.some(({ id }) => id === agentId))
    : [];
  // Nothing is on its way.
  if (agents.length === 0 && !isListed && obstacle && obstacle !== 'loading') return null;
  // A listed server without agents gets a row that says so, and members that are gone can still be
  // removed there. Such a member has no agent to take a name from, so its row has a general text;
  // pressing it toggles the id like the other rows.
  return (
    <>
      <SectionLabel title={t('mobile.channel.form.agents')} />
      {agents.length === 0 && !isListed ? (
        <Skeleton rows={3} leading="icon" />
      ) : (
        <List>
          {agents.map((agent) => (
            <MemberChoice
              key={agent.id}
              agent={agent}
              selected={memberIds.has(agent.id)}
              disabled={isBusy}
              onToggle={form.toggleMember}
            />
          ))}
          {agents.length === 0 && <Row title={t('mobile.channel.form.noAgents')} wrap />}
          {goneIds.map((agentId) => (
            <Row
              key={agentId}
              title={t('mobile.channel.form.removeUnavailable')}
              wrap
              destructive
              disabled={isBusy}
              onPress={() => form.toggleMember(agentId)}
            />
          ))}
        </List>
      )}
      {members.length > 0 && (
        <>
          <SectionLabel title={t('mobile.channel.form.lead')} />
          <List>
            {members.map((agent) => (
              <LeadChoice
                key={agent.id}
                agent={agent}
                selected={agent.id === draft.leadAgentId}
                disabled={isBusy}
                onChoose={form.chooseLead}
              />
            ))}
          </List>
        </>
      )}
    </>
  );
}

type ChoiceProps = { agent: WorkspaceAgent; selected: boolean; disabled: boolean };

/**
 * Takes a function that expects the id, so the parent can pass the same one to all choices. A
 * closure made per agent would be new at each render, and memo would then spare nothing.
 */
const MemberChoice = memo(function MemberChoice({
  agent,
  selected,
  disabled,
  onToggle,
}: ChoiceProps & { onToggle: (agentId: string) => void }) {
  const { id, name } = agent;
  return (
    <Row
      leading={<AgentFace agent={agent} size={SIZES.avatarSmall} />}
      title={name}
      accessibilityLabel={name}
      selected={selected}
      disabled={disabled}
      onPress={() => onToggle(id)}
    />
  );
});

/**
 * Pressing the lead that is already selected reports its id again; this row has no way to choose
 * nobody.
 */
const LeadChoice = memo(function LeadChoice({
  agent: { id, name },
  selected,
  disabled,
  onChoose,
}: ChoiceProps & { onChoose: (agentId: string) => void }) {
  return <Row title={name} selected={selected} disabled={disabled} onPress={() => onChoose(id)} />;
});

/** What else belongs to the channel, and its end. */
function About({
  serverId,
  channelId,
  form: { isBusy, isChanged, obstacle, remove },
}: {
  serverId: string;
  channelId: string;
  form: Form;
}) {
  const { t } = useText();
  // Picks the role alone, so other changes to the server do not redraw this section. It is
  // undefined if the server is not found, and the delete row is hidden just for 'member'.
  const role = useMobileWorkspaceSelector(
    ({ servers }) => servers.find(({ id }) => id === serverId)?.role,
  );
  const params = { channelId, serverId };
  // The links stay usable with unsaved changes and are off just while the form is busy. Deleting
  // is stricter: it also waits until the changes are saved or undone, and until the obstacle
  // allows a change.
  return (
    <>
      <SectionLabel title={t('mobile.channel.route.info')} />
      <List>
        <LinkRow
          glyph={GLYPHS.bookmark}
          title={t('mobile.channel.form.memories')}
          disabled={isBusy}
          href={{ pathname: '/channel-info/[channelId]/memories', params }}
        />
        <LinkRow
          glyph={GLYPHS.alarm1}
          title={t('mobile.channel.form.routines')}
          disabled={isBusy}
          href={{ pathname: '/channel-info/[channelId]/routines', params }}
        />
      </List>
      {role !== 'member' && (
        <Box pt="l">
          <List>
            <DestructiveRow
              title={t('mobile.channel.form.delete')}
              disabled={!canChange(obstacle) || isBusy || isChanged}
              onPress={remove}
            />
          </List>
        </Box>
      )}
    </>
  );
}
