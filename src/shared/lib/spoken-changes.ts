import { useEffect, useRef } from 'react';
import { announcements } from '#/platform/announcements';

/** Has a screen reader say what a live region shows, each time that it changes to another text. */
export const useSpokenRegion = (text = ''): void => useSpokenChanges(text, announcements.sayLive);

/** The same for a text that is in no live region. `known` is what the user knows when it first shows. */
export function useSpokenChanges(text: string, say = announcements.say, known = text): void {
  const last = useRef(known);
  useEffect(() => {
    if (text !== '' && text !== last.current) say(text);
    last.current = text;
  }, [text, say]);
}
