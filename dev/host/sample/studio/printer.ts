/*
 * Describes an agent who is busy in two directions: her chat holds what she has asked others, and
 * her deliveries hold what others have sent her. Bruno's and Sana's answers are still to come,
 * while Priya's has arrived as a delivery that points back to 'lea-poster', the id given to tells.
 * The six lines of the chat end about 85 minutes ago, so all the deliveries are younger than the
 * chat.
 */
import type { QueueDelivery } from '#/contracts/conversation/queue-deliveries';
import { agent } from '../agent';
import { files, minutesAgo, says, thinks, timeText, you } from '../script';
import { tells } from '../script-exchanges';
import { asks } from '../script-questions';

/**
 * Makes a queued message from the user unless members say otherwise, as they are spread last: the
 * seagull replaces the sender with an agent. The id serves as the messageId too. The minutes count
 * back from the time of loading, and the list is not sorted by them.
 */
const waiting = (
  id: string,
  minutes: number,
  text: string,
  members: Partial<QueueDelivery> = {},
): QueueDelivery => ({
  id,
  messageId: id,
  recipientAgentId: 'lea',
  sender: { kind: 'user' },
  text,
  attachments: [],
  replyToMessageId: null,
  status: 'queued',
  position: null,
  turnId: null,
  error: null,
  createdAt: timeText({ at: new Date(Date.now() - minutes * 60_000) }),
  ...members,
});

/** In the middle of something, with much that waits for her, and two from whom she waits herself. */
export const PRINTER = agent({
  id: 'lea',
  name: 'Léa',
  title: 'Imprimerie',
  description: 'Prints what people shall hold in their hands, and smells of ink.',
  avatarHue: 100,
  chat: [
    minutesAgo(88),
    you('Le programme peut partir à l’imprimerie ce soir ?'),
    says('Presque : il manque un numéro et une phrase. Je demande.'),
    tells('lea-asks', 'lea', ['bruno', 'sana'], 'Which version number goes on the back page?', {
      bruno: 'running',
      sana: 'queued',
    }),
    tells('lea-poster', 'lea', ['priya'], 'Can I have the seagull without its hat?', {
      priya: 'completed',
    }),
    thinks('Papier mat ou brillant : cela change le prix, et l’odeur.'),
    asks('question-paper', {
      header: 'Papier',
      question: 'Mat ou brillant ?',
      options: [
        { label: 'Mat', description: 'Se lit bien au soleil, + 40 €' },
        { label: 'Brillant', description: 'Les photos sont plus belles' },
      ],
    }),
  ],
  deliveries: [
    waiting('lea-copies', 41, 'Print 400 copies, not 300.'),
    // Somebody rewrites it on another device.
    waiting('lea-folding', 36, 'Fold them twice, please. Or once', { editing: true }),
    waiting('lea-bags', 12, 'Und lege jedem zweiten @[Priya](agent:priya)s Papiermöwe bei. 🕊️', {
      attachments: files('seagull.png', 'launch-plan.pdf').attachments,
    }),
    waiting(
      'lea-seagull',
      30,
      'Result: The seagull is drawn without its hat, and looks surprised.\nEvidence: seagull.png',
      {
        sender: { kind: 'agent', agentId: 'priya' },
        replyToMessageId: 'lea-poster',
        expectsReply: false,
      },
    ),
  ],
});
