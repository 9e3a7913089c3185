import type { LegendListRef } from '@legendapp/list/react-native';
import { createContext, type RefObject, useEffect, useRef, useState } from 'react';
import type { View } from 'react-native';
import { untilNextFrame } from '#/base/next-frame';
import { useLatestCallback } from '#/platform/use-latest-callback';

/** A field, or more of what an agent asks. */
type Part = Pick<View, 'measureInWindow'>;

export type QuestionScroll = {
  /** Shows what the agent asks from its start, or the part of it that is given. */
  show(part?: Part | null): void;
  /** Keeps the field in sight that the user types into, for the keyboard takes half of the screen. */
  follow(field: Part | null): void;
};

export const QuestionScrollContext = createContext<QuestionScroll>({ show() {}, follow() {} });

/** Room for a field's label above it, and for the button to the latest message below. */
const MARGIN = 60;
/** The list has followed the end of what has changed, and another frame has passed. */
const SETTLED_FRAMES = 2;
/** A slow phone takes a while to draw a long form. */
const MEASURED_FRAMES = 60;

const placeOf = (part: Part) =>
  new Promise<{ top: number; bottom: number }>((resolve) =>
    part.measureInWindow((_, top, __, height) => resolve({ top, bottom: top + height })),
  );

/** Scrolls no further than it takes to see the whole part, or its start where it is too high. */
async function scrollToPart(list: LegendListRef, frame: Part, part: Part): Promise<void> {
  const [view, { top, bottom }] = await Promise.all([placeOf(frame), placeOf(part)]);
  const toTop = top - MARGIN - view.top;
  const toBottom = bottom + MARGIN - view.bottom;
  const way = toTop < 0 ? toTop : Math.max(0, Math.min(toTop, toBottom));
  if (way === 0) return;
  void list.scrollToOffset({ offset: list.getState().scroll + way, animated: false });
}

/** Scrolls a conversation to what the user has to see of the question that is open in it. */
export function useQuestionScroll(
  listRef: RefObject<LegendListRef | null>,
  /** The row of the question. */
  item: string | undefined,
  /** Somebody who reads further up is not led away. */
  isAtEnd: () => boolean,
) {
  const frame = useRef<View>(null);
  const followed = useRef<Part>(null);
  const latestMove = useRef(0);

  /** Of several moves at a time, only the last one is made. */
  const move = useLatestCallback(async (scroll: (list: LegendListRef, item: string) => unknown) => {
    latestMove.current += 1;
    const thisMove = latestMove.current;
    if (item === undefined) return;
    const isMeasured = () => listRef.current?.getState().sizes.has(item);
    for (let frames = 0; frames < (isMeasured() ? SETTLED_FRAMES : MEASURED_FRAMES); frames += 1) {
      await untilNextFrame();
    }
    if (listRef.current && thisMove === latestMove.current) scroll(listRef.current, item);
  });
  const toStart = (list: LegendListRef, key: string) =>
    list.scrollToKey({ key, viewPosition: 0, animated: false });

  const open = useLatestCallback(() => {
    // The question itself may have moved the end out of view, where the list still follows it.
    if (!isAtEnd() && !listRef.current?.getState().isFollowingEnd) return;
    void move((list, key) => {
      const { sizes, scrollLength } = list.getState();
      if ((sizes.get(key) ?? 0) > scrollLength) void toStart(list, key);
    });
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each question is opened once.
  useEffect(() => open(), [item]);

  const [questionScroll] = useState<QuestionScroll>(() => ({
    show: (part) =>
      void move((list, key) => {
        if (!part) void toStart(list, key);
        else if (frame.current) void scrollToPart(list, frame.current, part);
      }),
    follow(field) {
      followed.current = field;
    },
  }));
  return {
    /** What the conversation is seen through. */
    frame,
    questionScroll,
    open,
    /** The keyboard has come, or has gone. */
    keepFieldInSight() {
      const field = followed.current;
      if (field) questionScroll.show(field);
    },
  };
}
