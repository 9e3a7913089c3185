import { useIsFocused } from 'expo-router';
import { useEffect, useMemo, useState } from 'react';
import { agentActivityMood } from '#/features/workspace/model/live/agent-activity';
import { useText } from '#/i18n/text-bundle';
import { chatActivity } from './chat-activity';
import type { ChatActivitySpec, ChatMessageListProps } from './chat-types';

/** Longer than the pause of an agent between two steps. */
const LINGER_MS = 260;

/** Debounces the end: the last items stay for a moment. Pass the same list while nothing changes. */
export function useActivityPresence<Item>(
  items: readonly Item[],
  delay = LINGER_MS,
): readonly Item[] {
  const [last, setLast] = useState(items);
  useEffect(() => {
    if (items.length > 0) {
      setLast(items);
      return undefined;
    }
    const timer = setTimeout(() => setLast(items), delay);
    return () => clearTimeout(timer);
  }, [items, delay]);
  return items.length > 0 ? items : last;
}

/** The line below the messages: none while the agent rests. */
export function useChatActivity(props: ChatMessageListProps): readonly ChatActivitySpec[] {
  const { target, activity, online, appActive, onOpenTurn } = props;
  const text = useText();
  const isFocused = useIsFocused();
  const now = chatActivity(props, text);
  const label = now?.label;
  const turnId = now?.turnId ?? null;
  const animateAvatar = isFocused && online && appActive;
  const mood = animateAvatar ? agentActivityMood(activity) : 'idle';
  const specs = useMemo((): ChatActivitySpec[] => {
    if (label === undefined) return [];
    return [
      {
        key: target.id,
        label,
        accessibilityLabel: `${target.name}: ${label}`,
        agent: target,
        mood,
        online,
        animateAvatar,
        onPress: onOpenTurn && turnId !== null ? () => onOpenTurn(turnId) : undefined,
      },
    ];
  }, [target, label, mood, online, animateAvatar, onOpenTurn, turnId]);
  return useActivityPresence(specs);
}
