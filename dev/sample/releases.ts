/** Which features of the account service the app may offer. */
export const FEATURES = { cloudServers: false, browser: true };

/** The newest first. */
export const RELEASES = [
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
