import { agent } from '../agent';
import { minutesAgo, says, thinks, you } from '../script';
import { asks } from '../script-questions';

/** Agents that can't go on without a person. */
export const WAITING = [
  agent({
    id: 'bruno',
    name: 'Bruno',
    title: 'Developer',
    description: 'Builds the app, tests it, and sleeps badly before releases.',
    provider: 'codex',
    model: 'gpt-5-codex',
    avatarHue: 150,
    chat: [
      minutesAgo(95),
      you('Is the payment test green?'),
      says('Green since 14:20. The last red one was a typo in a test, not in the app.'),
      minutesAgo(12),
      you('Then tag the release, please.'),
      thinks('The tag needs a version. 1.0.0 is taken by the build from Thursday.'),
      asks('question-version', {
        header: 'Version',
        question: '1.0.0 was used for a test build. Which number shall the release have?',
        options: [
          { label: '1.0.1', description: 'Simple, and nobody will ask' },
          { label: '1.0.0 again', description: 'Both stores would have to review it once more' },
        ],
      }),
    ],
    unread: 1,
  }),
  agent({
    id: 'otto',
    name: 'Otto',
    title: 'Bookkeeper',
    description: 'Sorts receipts and reminds people kindly, twice.',
    // The second disk was unplugged long ago.
    additionalFolders: ['/home/studio/Books', '/media/usb/Steuer 2025'],
    excludedFolders: ['/home/studio/Books/2026', '/home/studio/Books/Entwürfe'],
    avatarHue: 30,
    chat: [
      minutesAgo(64),
      you('Please get the March receipts in order.'),
      says('Forty-three receipts, two without a date. I need one command to file them.'),
    ],
    approval: {
      requestId: 'approval-receipts',
      kind: 'command',
      command: 'mv ~/Inbox/receipts/2027-03-*.pdf ~/Books/2027/03/',
      cwd: '/home/studio/agents/otto',
      reason: 'Files 43 receipts into the books of March.',
      grantRoot: null,
      permissions: null,
    },
  }),
  agent({
    id: 'finn',
    name: 'Finn',
    title: 'Travel',
    description: 'Finds trains, rooms and the quiet carriage.',
    avatarHue: 185,
    chat: [
      minutesAgo(38),
      you('Two seats to Hamburg on Tuesday, the early train if it is direct.'),
      thinks('7:26 is direct and has a quiet carriage.'),
      says(
        'I found the 7:26, direct, € 79. The site wants you to sign in before it holds the seats.',
      ),
    ],
    takeover: { requestId: 'takeover-trains', tabId: 'tab-trains', reason: 'sign-in-blocked' },
  }),
];
