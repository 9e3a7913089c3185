/*
 * Shows the steps of one agent turn as a scrolling timeline that can follow its end while the turn
 * is live. The route parameters name the server, agent, task and turn; `useTurnTimeline` turns
 * them into steps, a live flag and the seconds. If the turn is unknown when the screen first
 * renders, it redirects to the chat or task it belongs to. The title and the status line share the
 * duration between them: the status has it during the turn, the title afterwards.
 */
import { Redirect, useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useMobileWorkspaceSelector } from '#/features/workspace/model/use-mobile-workspace';
import { useText } from '#/i18n/text-bundle';
import { firstOf } from '#/shared/lib/route-parameter';
import { useSpokenChanges } from '#/shared/lib/spoken-changes';
import { Button } from '#/ui/blocks/controls';
import { Header, Screen } from '#/ui/blocks/screen-frame';
import { GLYPHS } from '#/ui/icons/glyphs';
import { HStack } from '#/ui/primitives/box';
import { Text } from '#/ui/primitives/text';
import { themedStyles } from '#/ui/theme';
import { SPACE } from '#/ui/tokens';
import { turnDuration } from '../model/turn-steps';
import { useFollowEnd } from '../model/use-follow-end';
import { type TurnTimeline, useTurnTimeline } from '../model/use-turn-timeline';
import { TurnTimelineStep } from './turn-timeline-step';

const DOT = 8;

const useStyles = themedStyles((colors) =>
  StyleSheet.create({
    content: { paddingHorizontal: SPACE.gutter, gap: SPACE.l },
    dot: { width: DOT, height: DOT, borderRadius: DOT / 2, backgroundColor: colors.ok },
    latest: {
      position: 'absolute',
      left: 0,
      right: 0,
      alignItems: 'center',
      pointerEvents: 'box-none',
    },
  }),
);

/** What an agent thought and did in one turn, while it does or afterwards. */
export function TurnThinkingScreen() {
  const text = useText();
  const styles = useStyles();
  const { bottom } = useSafeAreaInsets();
  const params = useLocalSearchParams();
  // A missing agent becomes an empty string, which the redirect below tests for.
  const agentId = firstOf(params.agentId) ?? '';
  const givenServerId = firstOf(params.serverId);
  // If the route names a server, both ids must match. Without one, the first agent with this id is
  // taken, whichever server it is on.
  const agent = useMobileWorkspaceSelector(({ agents }) =>
    agents.find(
      ({ id, serverId }) => id === agentId && (!givenServerId || serverId === givenServerId),
    ),
  );
  // The route comes first, then the server of the agent found. `||` also passes over an empty
  // string, so `?server=` style blanks fall through to the agent.
  const serverId = givenServerId || agent?.serverId || '';
  // Makes a null undefined, because the redirect tells a task from the main chat by `===
  // undefined`.
  const taskId = firstOf(params.taskId) ?? undefined;
  const timeline = useTurnTimeline({
    serverId,
    agentId,
    taskId,
    turnId: firstOf(params.turnId) ?? '',
  });
  const { isKnown, steps, isLive, seconds } = timeline;
  // A browser that loads the page anew opens it without the chat.
  const [isAlone] = useState(!isKnown);
  // The button for the latest steps appears only while `hasMoreBelow` is true. `scrolling` has to
  // be spread on the ScrollView, for the hook to follow it.
  const { scrolling, hasMoreBelow, showLatest } = useFollowEnd(isLive);

  // `isAlone` keeps its value from the first render, so a turn that drops out later does not throw
  // the reader off the page. Without an agent there is no chat to go to, and the screen is drawn
  // as it is. The return has to stay below all hooks, which must run in the same order each time.
  if (isAlone && agentId !== '') {
    return (
      <Redirect
        href={
          taskId === undefined
            ? { pathname: '/chat/[agentId]', params: { agentId, serverId } }
            : { pathname: '/task/[taskId]', params: { agentId, serverId, taskId } }
        }
      />
    );
  }

  // A live turn has a title without a time. A finished one names its duration, unless `seconds` is
  // null; 0 still counts as a duration, as the test is for null alone.
  const title = () => {
    if (isLive) return text.t('mobile.chat.thinking.titleLive');
    if (seconds === null) return text.t('mobile.app.route.thinking');
    return text.t('mobile.chat.thinking.titleDone', { duration: turnDuration(seconds, text) });
  };
  return (
    <Screen header={<Header back title={title()} subtitle={agent?.name} />} scroll={false}>
      <ScrollView
        {...scrolling}
        contentContainerStyle={[styles.content, { paddingBottom: bottom + SPACE.xxxl }]}
      >
        <TurnStatus timeline={timeline} />
        {steps.length === 0 && (
          <Text variant="small" tone="text2">
            {text.t(isLive ? 'mobile.chat.activity.thinking' : 'mobile.chat.thinking.empty')}
          </Text>
        )}
        <View>
          {steps.map((step, index) => (
            <TurnTimelineStep key={step.id} step={step} last={index === steps.length - 1} />
          ))}
        </View>
      </ScrollView>
      {hasMoreBelow && (
        <View style={[styles.latest, { bottom: bottom + SPACE.m }]}>
          <Button
            label={text.t('mobile.chat.thinking.latest')}
            glyph={GLYPHS.arrowDownward}
            onPress={showLatest}
          />
        </View>
      )}
    </Screen>
  );
}

/**
 * The line above the steps: their count, with the running time while the turn is live. Once it is
 * done only the count remains, next to no dot.
 */
function TurnStatus({ timeline: { steps, isLive, seconds } }: { timeline: TurnTimeline }) {
  const text = useText();
  const styles = useStyles();
  // Built once and used twice, as the text to be spoken on change and as part of the visible line.
  const count = text.t('mobile.chat.thinking.steps', { count: steps.length });
  // Not with the time, which would have the screen reader speak each second.
  useSpokenChanges(count);
  return (
    <HStack gap="s">
      {isLive && <View style={styles.dot} />}
      <Text variant="caption" tone="text2">
        {isLive && seconds !== null
          ? text.t('mobile.chat.thinking.statusLive', {
              steps: count,
              duration: turnDuration(seconds, text),
            })
          : count}
      </Text>
    </HStack>
  );
}
