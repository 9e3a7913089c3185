/** The newest first. */
export const RELEASES = [
  {
    version: '1.2.0',
    date: '2027-01-15',
    groups: [
      {
        type: 'notice',
        heading: 'Notice',
        items: ['Hosts from before 2026 need an update first.'],
      },
      {
        type: 'added',
        heading: 'Added',
        items: [
          'Join a server with an invitation that somebody sent you, read from a screen or printed on paper.',
          '日本語で書かれた招待状も、そのまま読み取れます。',
        ],
      },
      {
        type: 'changed',
        heading: 'Changed',
        items: ['Chats keep their place when you turn the phone.'],
      },
      {
        type: 'fixed',
        heading: 'Fixed',
        items: ['Long names no longer push the time off the screen.'],
      },
      { type: 'removed', heading: 'Removed', items: ['The old list of devices.'] },
      {
        type: 'deprecated',
        heading: 'Deprecated',
        items: ['Pairing codes of six digits work until March.'],
      },
      {
        type: 'security',
        heading: 'Security',
        items: ['A server that shows another key than before is turned away.'],
      },
      // Newer than the app: it has no words of its own for this.
      { type: 'thanks', heading: 'Thanks to', items: ['Everybody who tried this version early.'] },
    ],
  },
  {
    version: '1.1.0',
    // Somebody forgot to fill it in.
    date: 'soon',
    groups: [{ type: 'fixed', heading: 'Fixed', items: ['The camera starts again after a call.'] }],
  },
  {
    version: '1.0.0',
    date: '2026-11-30',
    groups: [
      { type: 'added', heading: 'Added', items: ['Watch and drive an agent’s browser.'] },
      { type: 'fixed', heading: 'Fixed', items: ['Chats open where you left them.'] },
    ],
  },
  {
    version: '0.9.0',
    date: '2026-10-12',
    groups: [
      { type: 'notice', heading: 'Please note', items: ['Hosts need an update, too.'] },
      { type: 'changed', heading: 'Changed', items: ['Replies stream in more smoothly.'] },
    ],
  },
];
