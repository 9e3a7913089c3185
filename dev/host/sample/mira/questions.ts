import { later, notes, says, you } from '../script';
import { asks, asksWith } from '../script-questions';

/** An afternoon on which Mira needs to know a lot. */
export const QUESTIONS = [
  later(70),
  you('I have ten minutes. Ask me everything that you still need.'),
  asksWith(
    'question-music',
    {
      type: 'quick_replies',
      title: 'Music at the breakfast?',
      options: [
        { id: 'accordion', label: 'Accordion' },
        { id: 'none', label: 'No music' },
        { id: 'radio', label: 'The ship’s radio' },
      ],
    },
    { actionId: 'accordion' },
  ),
  asksWith(
    'question-guests',
    {
      type: 'choice',
      title: 'Who gets an invitation?',
      multiple: true,
      submit: 'Invite',
      options: [
        { id: 'press', label: 'The press', meta: '9 people' },
        { id: 'testers', label: 'Our testers', meta: '38 people' },
        { id: 'crews', label: 'The ferry crews', meta: '24 people' },
      ],
    },
    { actionId: 'submit', values: { selected: ['press', 'crews'] } },
  ),
  asksWith(
    'question-order',
    {
      type: 'form',
      title: 'What shall I order?',
      fields: [
        { id: 'rolls', kind: 'text', label: 'How many rolls', required: true },
        { id: 'coffee', kind: 'segmented', label: 'Coffee', options: ['A little', 'A lot'] },
        { id: 'notes', kind: 'textarea', label: 'Anything else' },
      ],
    },
    {
      actionId: 'submit',
      values: { rolls: '60', coffee: 'A lot', notes: 'Something without nuts, please.' },
    },
  ),
  asksWith(
    'question-pay',
    {
      type: 'confirm',
      title: 'Order the breakfast for € 312?',
      body: 'From **Bäckerei Lührs**, delivered to pier 3.',
      danger: true,
      fields: [{ label: 'Delivery', value: 'Tuesday, 8:00' }],
      actions: [
        { id: 'order', label: 'Order', style: 'primary' },
        { id: 'wait', label: 'Not yet', style: 'ghost' },
      ],
    },
    { actionId: 'order' },
  ),
  asksWith(
    'question-next',
    {
      type: 'menu',
      title: 'What shall I do first?',
      groups: [
        {
          options: [
            { id: 'mail', label: 'Write the invitations', icon: 'mail' },
            { id: 'list', label: 'Print the guest list', icon: 'list-checks' },
          ],
        },
      ],
    },
    { actionId: 'mail' },
  ),
  says('Ordered, and the invitations are on their way.'),
  asks(
    'question-flags',
    {
      header: 'Flags',
      question: 'Which flag goes up first?',
      options: [
        { label: 'Hamburg', description: 'Red, with the white castle' },
        { label: 'Harbour', description: 'Ours; it arrived without a pole' },
      ],
    },
    'expired',
  ),
  notes('instructions-change', ''),
  notes('vault-change', 'Bäckerei Lührs'),
  notes('marketplace-suggestion:calendar-sync', 'Calendar sync'),
  notes('mcp-sign-in:calendar', 'Calendar'),
  notes('model-switch:usage-limit-ended', 'Claude Sonnet → Claude Opus'),
  you('Nobody will notice the flag.'),
  says('I will. But I can keep a secret.'),
];
