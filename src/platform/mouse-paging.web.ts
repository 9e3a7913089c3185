import { useEffect } from 'react';
import type * as phone from './mouse-paging';

/** The share of a page that a mouse has to drag to turn it. */
const TURN = 0.15;

export const useMousePaging: typeof phone.useMousePaging = (pager) => {
  useEffect(() => {
    const element: HTMLElement | undefined = pager.current?.getScrollableNode();
    if (!element) return;
    const end = new AbortController();
    element.addEventListener('pointerdown', (event) => dragPages(element, event), end);
    return () => end.abort();
  }, [pager]);
};

function dragPages(element: HTMLElement, { pointerType, clientX }: PointerEvent): void {
  if (pointerType !== 'mouse') return;
  const start = element.scrollLeft;
  const drag = new AbortController();
  // Snapping would hold the page back.
  element.style.scrollSnapType = 'none';
  const move = (event: PointerEvent) => {
    element.scrollLeft = start + clientX - event.clientX;
  };
  const drop = () => {
    drag.abort();
    const moved = (element.scrollLeft - start) / element.clientWidth;
    const turned = Math.abs(moved) > TURN ? Math.sign(moved) : 0;
    const target = start + turned * element.clientWidth;
    const arrived = () => {
      if (Math.abs(element.scrollLeft - target) > 1) return;
      element.removeEventListener('scrollend', arrived);
      element.style.removeProperty('scroll-snap-type');
    };
    element.addEventListener('scrollend', arrived);
    // Not `scrollTo`, which React Native puts its own function in the place of.
    element.scroll({ left: target, behavior: 'smooth' });
    arrived();
  };
  window.addEventListener('pointermove', move, drag);
  window.addEventListener('pointerup', drop, drag);
}
