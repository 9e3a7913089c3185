/*
 * Draws a sideways strip of the pinned chats and ends it with a tile for adding something. The
 * pinned ids come from the workspace store and the chats from home; storyChats brings the two
 * together. The closing tile builds its actions from what home permits, then goes straight to the
 * agent page or opens a sheet, whose choice comes back as a key and is turned into a route.
 */
import { router } from 'expo-router';
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useMobileWorkspaceSelector } from '#/features/workspace/model/use-mobile-workspace';
import { useText } from '#/i18n/text-bundle';
import { haptics } from '#/shared/lib/haptics';
import { AddAvatar } from '#/ui/avatars/avatar';
import { ActionSheet } from '#/ui/blocks/sheet';
import { GLYPHS } from '#/ui/icons/glyphs';
import { SPACE } from '#/ui/tokens';
import { homeChatKey, storyChats } from '../model/home-chats';
import type { HomeChats } from '../model/use-home-chats';
import { type HomeChatHandlers, HomeStory } from './home-chat-rows';
import { Story } from './home-list-cells';

const styles = StyleSheet.create({
  strip: {
    gap: SPACE.m,
    paddingHorizontal: SPACE.gutter,
    paddingTop: SPACE.xs,
    paddingBottom: SPACE.l,
  },
});

type Props = { home: HomeChats; serverId: string; handlers: HomeChatHandlers };

/** The chats that the user has pinned, and the way to something new. */
export function StoryStrip({ home, serverId, handlers }: Props) {
  const pinnedAgentIds = useMobileWorkspaceSelector((workspace) => workspace.pinnedAgentIds);
  const pinnedChannelIds = useMobileWorkspaceSelector((workspace) => workspace.pinnedChannelIds);
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.strip}
    >
      {storyChats(home.chats, pinnedAgentIds, pinnedChannelIds).map((chat) => (
        <HomeStory key={homeChatKey(chat)} chat={chat} handlers={handlers} />
      ))}
      <AddStory home={home} serverId={serverId} />
    </ScrollView>
  );
}

function AddStory({ home, serverId }: Omit<Props, 'handlers'>) {
  const { t } = useText();
  const [isOpen, setOpen] = useState(false);
  const addAgent = () => router.push('/add-agent');
  // Adding an agent is offered in every case, so the list is never empty. With canAddChannel true
  // and canAddSection false it holds two entries, and a tap opens the sheet.
  const actions = [
    { key: 'add-agent', label: t('mobile.agent.home.addAgent'), glyph: GLYPHS.plus },
    ...(home.canAddChannel
      ? [{ key: 'add-channel', label: t('mobile.agent.home.newChannel'), glyph: GLYPHS.usersThree }]
      : []),
    ...(home.canAddSection
      ? [
          {
            key: 'add-section',
            label: t('mobile.agent.sectionForm.newTitle'),
            glyph: GLYPHS.layers,
          },
        ]
      : []),
  ];
  // These keys must match the ones in actions, as an entry without a branch here would do nothing
  // when chosen.
  const select = (key: string) => {
    if (key === 'add-agent') addAgent();
    if (key === 'add-channel') router.push({ pathname: '/add-channel', params: { serverId } });
    if (key === 'add-section') router.push({ pathname: '/section-form', params: { serverId } });
  };
  return (
    <>
      <Story
        avatar={<AddAvatar />}
        label={t('common.add')}
        isLabelWhole
        accessibilityLabel={t('mobile.agent.home.addAgent')}
        onPress={() => {
          haptics.impact('soft');
          // A lone entry can only be the agent, since that one has no condition, so it runs at
          // once and spares the user a sheet with a single choice.
          if (actions.length === 1) addAgent();
          else setOpen(true);
        }}
      />
      <ActionSheet
        visible={isOpen}
        onClose={() => setOpen(false)}
        label={t('common.add')}
        actions={actions}
        onSelect={select}
      />
    </>
  );
}
