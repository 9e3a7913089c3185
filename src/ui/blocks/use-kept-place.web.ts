/*
 * Keeps the scroll position of a list in the browser: a scroll listener notes the place, and a
 * resize observer puts it back once the list has height again.
 */
import { useEffect } from 'react';
import type * as phone from './use-kept-place';

/** A covered list has neither height nor rows, and would begin at its top again. */
export const useKeptPlace: typeof phone.useKeptPlace = (list) => {
  useEffect(() => {
    const rows: HTMLElement | undefined = list.current?.getScrollableNode();
    if (!rows) return;
    let place = 0;
    let isCovered = false;
    const remember = () => {
      // A scroll event from the collapsed list must not replace the place noted before.
      if (!isCovered) place = rows.scrollTop;
    };
    const observer = new ResizeObserver(() => {
      const wasCovered = isCovered;
      isCovered = rows.clientHeight === 0;
      if (wasCovered && !isCovered) rows.scrollTop = place;
    });
    rows.addEventListener('scroll', remember);
    observer.observe(rows);
    return () => {
      rows.removeEventListener('scroll', remember);
      observer.disconnect();
    };
  }, [list]);
};
