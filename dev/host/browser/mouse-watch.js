// Runs in every page: tells the host what the mouse is over, and what a right click could do there.

const tell = (news) => window.tellHost?.(news);
let cursor = 'default';

addEventListener(
  'mousemove',
  ({ target }) => {
    const next = getComputedStyle(target).cursor;
    if (next === cursor) return;
    cursor = next;
    tell({ type: 'cursor', cursor: next === 'auto' ? 'default' : next });
  },
  true,
);

addEventListener('contextmenu', (event) => {
  event.preventDefault();
  const { target } = event;
  const isField = target.matches('input, textarea');
  const isMarked = isField
    ? target.selectionStart !== target.selectionEnd
    : !getSelection().isCollapsed;
  const link = target.closest('a')?.href;
  const image = target.closest('img')?.src;
  tell({
    type: 'context-menu',
    items: [
      link && 'copy-link',
      image && 'copy-image-address',
      isMarked && isField && 'cut',
      isMarked && 'copy',
      isField && 'paste',
      'select-all',
    ].filter(Boolean),
    link,
    image,
  });
});
