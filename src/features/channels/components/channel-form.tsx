import { router } from 'expo-router';
import { memo } from 'react';
import { useShallow } from 'zustand/react/shallow';
import { INPUT_LIMITS } from '#/contracts/values/input-limits';
import { useMobileWorkspaceSelector } from '#/features/workspace/components/workspace-contexts';
import { useHostsWithAgents } from '#/features/workspace/model/live/use-live-workspace';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import {
  AgentAvatar,
  Box,
  Field,
  Header,
  HeaderAction,
  IconTile,
  List,
  Note,
  Row,
  Screen,
  SectionLabel,
  Skeleton,
  Spinning,
} from '#/ui';
import { GLYPHS } from '#/ui/icons/glyphs';
import { type ChannelFormSubject, useChannelForm } from '../model/use-channel-form';
import { useChannelObstacle } from '../model/use-channel-obstacle';

type Form = ReturnType<typeof useChannelForm>;

/** Makes a channel, or changes the one that there is. */
export function ChannelForm(subject: ChannelFormSubject) {
  const { t } = useText();
  const { serverId, channelId, channel } = subject;
  const form = useChannelForm(subject);
  const obstacle = useChannelObstacle(serverId, channel?.id);
  const { draft, changed, valid, busy, locked, error } = form;

  const action = changed && (
    <HeaderAction
      label={t(channel ? 'mobile.channel.form.save' : 'mobile.channel.form.create')}
      disabled={!valid || locked}
      onPress={form.save}
    />
  );
  const title = t(channel ? 'mobile.channel.route.info' : 'mobile.app.route.newChannel');
  return (
    <Screen
      hasFields
      header={
        <>
          <Header title={title} back right={busy ? <Spinning /> : action} />
          {/* In sight also from the far end of the form, where the channel is deleted. */}
          {obstacle && <Note tone="warn">{t(obstacle)}</Note>}
          {error && <Note tone="bad">{error}</Note>}
        </>
      }
    >
      <Field
        label={t('mobile.channel.form.name')}
        placeholder={t('mobile.channel.form.namePlaceholder')}
        maxLength={INPUT_LIMITS.agentName}
        value={draft.name}
        editable={!locked}
        error={changed && !valid ? t('mobile.channel.form.invalidName') : undefined}
        onChangeText={(name) => form.change({ name })}
      />
      {channel && <Descriptions form={form} />}
      <Agents serverId={serverId} form={form} isAwaited={obstacle === null} />
      {channel && !channel.archived && (
        <About serverId={serverId} channelId={channelId} form={form} />
      )}
    </Screen>
  );
}

function Descriptions({ form: { draft, locked, change } }: { form: Form }) {
  const { t } = useText();
  return (
    <>
      <Field
        label={t('mobile.channel.form.title')}
        placeholder={t('mobile.channel.form.titlePlaceholder')}
        maxLength={INPUT_LIMITS.agentTitle}
        value={draft.title}
        editable={!locked}
        onChangeText={(title) => change({ title })}
      />
      <Field
        label={t('mobile.channel.form.instructions')}
        placeholder={t('mobile.channel.form.instructionsPlaceholder')}
        multiline
        maxLength={INPUT_LIMITS.agentDescription}
        value={draft.instructions}
        editable={!locked}
        onChangeText={(instructions) => change({ instructions })}
      />
    </>
  );
}

type AgentsProps = {
  serverId: string;
  form: Form;
  /** What the host has yet to tell is on its way. */
  isAwaited: boolean;
};

function Agents({ serverId, form, isAwaited }: AgentsProps) {
  const { t } = useText();
  const { draft, locked } = form;
  const agents = useMobileWorkspaceSelector(
    useShallow((workspace) => workspace.agents.filter((agent) => agent.serverId === serverId)),
  );
  // Before the list has come, nobody knows who is gone.
  const isListed = useHostsWithAgents().has(serverId);
  const memberIds = new Set(draft.members.map(({ agentId }) => agentId));
  const members = agents.filter(({ id }) => memberIds.has(id));
  const goneIds = isListed
    ? [...memberIds].filter((agentId) => !agents.some(({ id }) => id === agentId))
    : [];
  if (agents.length === 0 && !isListed && !isAwaited) return null;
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
              disabled={locked}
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
              disabled={locked}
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
                disabled={locked}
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

const MemberChoice = memo(function MemberChoice({
  agent,
  selected,
  disabled,
  onToggle,
}: ChoiceProps & { onToggle: (agentId: string) => void }) {
  const { id, serverId, name, avatarSeed, avatarHue } = agent;
  return (
    <Row
      leading={
        <AgentAvatar
          agentId={id}
          serverId={serverId}
          seed={avatarSeed}
          hue={avatarHue}
          size={32}
          animateIdle={false}
        />
      }
      title={name}
      accessibilityLabel={name}
      selected={selected}
      disabled={disabled}
      onPress={() => onToggle(id)}
    />
  );
});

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
  form: { busy, locked, changed, confirmDelete },
}: {
  serverId: string;
  channelId: string;
  form: Form;
}) {
  const { t } = useText();
  const role = useMobileWorkspaceSelector(
    ({ servers }) => servers.find(({ id }) => id === serverId)?.role,
  );
  const params = { channelId, serverId };
  return (
    <>
      <SectionLabel title={t('mobile.channel.route.info')} />
      <List>
        <Row
          leading={<IconTile glyph={GLYPHS.bookmark} />}
          title={t('mobile.channel.form.memories')}
          chevron
          disabled={busy}
          onPress={() => router.push({ pathname: '/channel-info/[channelId]/memories', params })}
        />
        <Row
          leading={<IconTile glyph={GLYPHS.alarm1} />}
          title={t('mobile.channel.form.routines')}
          chevron
          disabled={busy}
          onPress={() => router.push({ pathname: '/channel-info/[channelId]/routines', params })}
        />
      </List>
      {role !== 'member' && (
        <Box pt="l">
          <List>
            <Row
              leading={<IconTile glyph={GLYPHS.trash3} tone="bad" />}
              title={t('mobile.channel.form.delete')}
              destructive
              disabled={locked || changed}
              onPress={confirmDelete}
            />
          </List>
        </Box>
      )}
    </>
  );
}
