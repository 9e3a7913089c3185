import type { Href } from 'expo-router';
import { memo } from 'react';
import { markdownPreviewText } from '#/features/message-content/model/markdown-preview';
import { useToday } from '#/features/routines/model/use-today';
import { AgentFace } from '#/features/workspace/components/agent-face';
import { formatUpdatedAt } from '#/features/workspace/model/agent-records';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { type TextBundle, useText } from '#/i18n/text-bundle';
import { openPage } from '#/shared/lib/open-page';
import { Avatar } from '#/ui/avatars/avatar';
import type { RowProps } from '#/ui/blocks/list';
import { Row } from '#/ui/blocks/list';
import { IconTile } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { Text } from '#/ui/primitives/text';
import { searchSettingHref } from '../model/search-settings';
import { mobileSearchMatchParts, mobileSearchSnippet } from '../model/search-text';
import type { MobileSearchResult } from '../model/search-types';

type Props = {
  result: MobileSearchResult;
  /** As typed. */
  query: string;
  serverId: string;
};

/** Something that was found. A press opens it, and leaves the search as it is below. */
export const SearchResultRow = memo(function SearchResultRow({ result, query, serverId }: Props) {
  const { t, format } = useText();
  const { start: today } = useToday();
  const timeOf = (time: string | null | undefined) =>
    formatUpdatedAt(time, format, today) || undefined;
  const marked = (text: string, lines = 1) =>
    text && <Highlighted text={text} query={query} lines={lines} />;

  const content = (): RowProps => {
    switch (result.kind) {
      case 'agent': {
        const { agent } = result;
        return {
          leading: <AgentFace agent={agent} />,
          title: agent.name,
          subtitle: marked(agent.title.trim() || markdownPreviewText(agent.preview)),
          meta: timeOf(agent.updatedAt),
        };
      }
      case 'channel': {
        const { id, name, title, lastMessage } = result.channel;
        return {
          leading: <Avatar id={id} label={name} symbol="#" />,
          title: name,
          subtitle: marked(
            lastMessage
              ? t('mobile.search.authorText', {
                  author: lastMessage.authorName,
                  text: markdownPreviewText(lastMessage.text),
                })
              : title,
          ),
          meta: timeOf(lastMessage?.at),
        };
      }
      case 'message':
        return {
          leading: <AgentFace agent={result.agent} />,
          title: result.agent.name,
          subtitle: marked(messageLine(result, query, t), 2),
          meta: timeOf(result.message.createdAt),
        };
      case 'file': {
        const { attachment, createdAt } = result.file;
        return {
          leading: <IconTile glyph={attachment.kind === 'image' ? GLYPHS.photos : GLYPHS.files} />,
          title: attachment.name,
          subtitle: t('mobile.search.fileDetail', {
            name: result.agent.name,
            size: format.fileSize(attachment.size),
          }),
          meta: timeOf(createdAt),
        };
      }
      case 'setting':
        return {
          leading: <IconTile glyph={GLYPHS.gear} />,
          title: result.setting.title,
          subtitle: result.setting.detail,
          chevron: true,
        };
      case 'routine':
        return {
          leading: <IconTile glyph={GLYPHS.alarm1} />,
          title: result.routine.name,
          subtitle: result.owner.name,
          meta: result.routine.active ? undefined : t('mobile.search.routinePaused'),
        };
    }
  };
  return <Row {...content()} onPress={() => openPage(pageOf(result, serverId))} />;
});

function messageLine(
  { text, from }: Extract<MobileSearchResult, { kind: 'message' }>,
  query: string,
  t: TextBundle['t'],
): string {
  const snippet = mobileSearchSnippet(text, query);
  if (from === 'agent') return snippet;
  return from === 'you'
    ? t('mobile.search.youWrote', { text: snippet })
    : t('mobile.search.authorText', { author: from.member, text: snippet });
}

const chatOf = ({ id: agentId, serverId }: WorkspaceAgent, messageId?: string): Href => ({
  pathname: '/chat/[agentId]',
  params: { agentId, serverId, ...(messageId && { messageId }) },
});

function pageOf(result: MobileSearchResult, serverId: string): Href {
  switch (result.kind) {
    case 'agent':
      return chatOf(result.agent);
    case 'message':
      return chatOf(result.agent, result.message.id);
    case 'file':
      return chatOf(result.agent, result.file.messageId);
    case 'channel':
      return {
        pathname: '/channel/[channelId]',
        params: { channelId: result.channel.id, serverId },
      };
    case 'setting':
      return searchSettingHref(result.setting.id, serverId);
    case 'routine': {
      const { owner, routine } = result;
      return owner.kind === 'agent'
        ? {
            pathname: '/agent-info/[agentId]/routine',
            params: {
              agentId: owner.agent.id,
              serverId: owner.agent.serverId,
              recordId: routine.id,
            },
          }
        : {
            pathname: '/channel-info/[channelId]/routine',
            params: { channelId: owner.channel.id, serverId, recordId: routine.id },
          };
    }
  }
}

type HighlightedProps = { text: string; query: string; lines: number };

/** A text in which stands out what the user looks for. */
function Highlighted({ text, query, lines }: HighlightedProps) {
  const parts = mobileSearchMatchParts(text, query);
  return (
    <Text variant="caption" tone="text2" align="left" numberOfLines={lines}>
      {parts.map((part, place) =>
        part.match ? (
          <Text key={place} variant="caption" weight="600">
            {part.text}
          </Text>
        ) : (
          part.text
        ),
      )}
    </Text>
  );
}
