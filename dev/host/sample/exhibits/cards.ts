/*
 * Sample messages that hold cards, written as a fenced block of JSON in the text of a message. The
 * entries vary in how much they fill in: the first of a kind is mostly rich, the second sparse.
 * Times vary too, from ISO dates to words such as `Yesterday`, which have to be shown as well. The
 * last message breaks off in the middle of its JSON, and the test beside this file expects it to
 * stay last.
 */
import type { ChatCardKind } from '#/features/message-content/model/chat-cards';
import { says } from '../script';

/**
 * The fence has to open and close the text, since the test finds cards by a pattern that spans the
 * whole message. Words before it would hide the block from the test.
 */
const cards = (kind: ChatCardKind, title: string, items: readonly object[]) =>
  says(`\`\`\`vosel-cards\n${JSON.stringify({ kind, title, items }, null, 2)}\n\`\`\``);

/**
 * Short enough to be used as a shorthand property. The spreads of literals inside an item merely
 * group its fields; the result is one flat object.
 */
const link = 'https://ahoy.example/';

/** The seven kinds, and one that nobody can read. */
export const CARDS = [
  cards('email', 'Unanswered', [
    {
      ...{ from: 'Hafenamt', subject: 'Ihr Stand, Nr. 14', time: '2026-12-30T09:14:00Z', link },
      ...{ snippet: 'Bitte bringen Sie ein Verlängerungskabel mit.', unread: true, attachments: 2 },
      ...{ important: true, labels: ['Hafenfest', 'Strom'] },
    },
    { from: 'Choir', snippet: 'We can also sing quietly.', time: 'Yesterday' },
  ]),
  cards('event', 'This week', [
    {
      ...{ title: 'Fährfahrt mit der Presse', start: '2027-01-05T08:30:00Z', attendees: 14 },
      ...{ end: '2027-01-05T09:30:00Z', location: 'Anleger 3', meetLink: `${link}meet`, link },
    },
    { title: 'Nobody deploys', start: '2027-01-04', allDay: true },
  ]),
  cards('file', 'Shared with you', [
    { name: 'Fahrplan 2027.xlsx', type: 'Spreadsheet', owner: 'Ben', modified: '2026-12-28', link },
    { name: '乗船のしおり', type: 'Document', owner: '千夏', modified: 'tomorrow at 9' },
  ]),
  cards('task', 'Before Friday', [
    { title: 'Find the pole', due: '2027-01-08', done: true, notes: 'It was in the boat.' },
    { title: 'Wake Ben', due: '12.03.2027', notes: 'Twice.', link },
  ]),
  cards('contact', 'At the harbour', [
    {
      ...{ name: 'Käte Petersen', email: 'kaete@example.com', phone: '+49 40 555 0114' },
      ...{ organization: 'Hafenamt', link },
    },
    { name: 'The captain' },
  ]),
  cards('tender', 'Open tenders', [
    {
      ...{
        title: 'Ticket machines for eleven piers',
        entity: 'Stadt Kiel',
        reference: 'K-2027-14',
      },
      ...{ category: 'Software', location: 'Kiel', value: '€ 240,000', status: 'Open', link },
      ...{ source: 'tenders.example', closing: '2027-02-12T12:00:00Z' },
    },
  ]),
  cards('result', 'Umbrellas that survive a pier', [
    {
      ...{ title: 'Sturmfest 2', site: 'schirme.example', price: '€ 39', badge: 'Best', link },
      ...{ snippet: 'Bends, and comes back.', rating: 4.6, reviews: 1204, location: 'Hamburg' },
    },
    { title: 'Cloud', price: '€ 7', rating: 2.1, reviews: 88, date: '2026-11-02' },
  ]),
  says('```vosel-cards\n{ "kind": "email", "items": [ { "from": \n```'),
];
