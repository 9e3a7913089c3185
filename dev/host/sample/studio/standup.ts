/*
 * Makes a long channel from little text: on each of 36 mornings three agents say one line, taken
 * in turn from their lists. The oldest morning comes first, and flat joins them into one list of
 * steps. With the greetings that makes 112 lines.
 */
import type { ChannelContent } from '../host-content';
import { day, type Step, says, you } from '../script';

const BRUNO = [
  'The payment test. Still the payment test.',
  'Found it: a bank holiday in a country that we don’t even serve.',
  'Cleaned up after the payment test.',
  'Made the ticket screen open in half the time.',
  'Made it open at all on very old phones.',
  'Wrote tests for what I did on Monday.',
  'Read my own code from last year. We don’t talk about it.',
  'Ferry 62 sends its position in feet. Fixed.',
  'Nothing broke. I am suspicious.',
  'It broke. I am relieved.',
  'Signed tickets with the new key.',
  'Deleted four hundred lines. Nobody noticed, which was the plan.',
];

const PRIYA = [
  'Buttons, third round. They are round now.',
  'The empty basket looks less sad.',
  'Colours for people who read outside, in the sun.',
  'Tickets in large print. They are prettier than the small ones.',
  'Took away a line. Took away another one.',
  'Put one line back.',
  'Icons for dogs, bicycles and prams.',
  'The dark theme, for the last boat home.',
  'Arabic, from right to left, seagull included.',
  'Measured everything again. 44 points, as promised.',
  'The poster. It has a seagull with a hat.',
  'Screenshots, forty of them.',
];

const SANA = [
  '12 mails, 12 answers.',
  'Nineteen mails. Nine ask about dogs.',
  'وصلت أول رسالة شكر. طبعتها.',
  'A school class wants to visit the app. I explained.',
  'Seven mails, and one drawing of a ferry.',
  'Wrote down the ten answers that I give most.',
  'Someone likes the waiting music. We have none.',
  'Four refunds, all friendly.',
  'رسالة واحدة اليوم، لكنها طويلة جدًا.',
  'Nobody wrote before ten. Then everybody did.',
  'Answered in five languages, once in all of them.',
  'Twenty mails. The parrot is back.',
];

/**
 * Three times through the lists of twelve. The first morning lies 36 days back and the last was
 * yesterday, so nothing is said today.
 */
const DAYS = 36;

/** Some weeks of mornings: more than one page. */
const mornings = Array.from({ length: DAYS }, (_, index): Step[] => {
  // Index 12 gives the first line again. As the lists are equally long, the same three lines
  // always share a morning.
  const line = (lines: readonly string[]) => lines[index % lines.length] ?? '';
  // Greets at index 0, 9, 18 and 27, and each greeting begins a turn that lasts for nine mornings.
  // It has to stand before the answers, or they would still belong to the turn before.
  const hello = index % 9 === 0 ? [you('Good morning! What is everybody at?')] : [];
  return [
    day(DAYS - index, '09:00'),
    ...hello,
    says(line(BRUNO), { senderAgentId: 'bruno' }),
    says(line(PRIYA), { senderAgentId: 'priya' }),
    says(line(SANA), { senderAgentId: 'sana' }),
  ];
});

export const STANDUP: ChannelContent = {
  id: 'standup',
  name: 'Morning round',
  title: 'One line each, at nine',
  instructions: 'Say what you are at in one line. No meetings.',
  members: ['bruno', 'priya', 'sana'],
  lead: 'bruno',
  chat: mornings.flat(),
};
