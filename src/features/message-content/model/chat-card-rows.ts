/*
 * Turns decoded cards of any kind into one shape of row, so that a list can draw them without
 * knowing the kind. rowsOf picks and joins the fields of a kind, with times put into words by the
 * functions of card-times, and chatCardRows adds the missing flags and a key. The words depend on
 * the clock at the moment of the call, so rows that are kept grow stale.
 */
import type { TextBundle } from '#/i18n/text-bundle';
import { joinFacts } from '#/shared/lib/join-facts';
import { clockTime, closingStatus, shortTime } from './card-times';
import type { ChatCards } from './chat-cards';
import type { CardRow } from './content-types';

/**
 * Only the title is a must here; flags that rowsOf leaves out get their defaults in chatCardRows.
 */
type Row = Omit<Partial<CardRow>, 'key'> & Pick<CardRow, 'title'>;

/**
 * Turns an empty result into undefined, so that a row without facts has no detail rather than an
 * empty one.
 */
const joined = (...parts: (string | undefined)[]) => joinFacts(...parts) || undefined;

function rowsOf(cards: ChatCards, text: TextBundle): Row[] {
  switch (cards.kind) {
    case 'email':
      return cards.items.map(({ subject, from, time, snippet, attachments, ...email }) => ({
        title: subject,
        sender: from,
        time: shortTime(time, text),
        detail: snippet,
        unread: email.unread,
        important: email.important,
        attachments: attachments > 0,
        link: email.link,
      }));
    case 'event':
      return cards.items.map(({ title, start, end, allDay, location, link, meetLink }) => ({
        title,
        time: allDay
          ? text.t('mobile.chat.cards.allDay')
          : joined(clockTime(start, text), clockTime(end, text)),
        detail: location,
        link,
        meetLink,
      }));
    case 'file':
      return cards.items.map(({ name, type, owner, modified, link }) => ({
        title: name,
        detail: joined(type, owner, shortTime(modified, text)),
        link,
      }));
    case 'task':
      return cards.items.map(({ title, due, notes, done, link }) => ({
        title,
        detail: joined(shortTime(due, text), notes),
        done,
        link,
      }));
    case 'contact':
      return cards.items.map(({ name, organization, email, phone, link }) => ({
        title: name,
        detail: joined(organization, email, phone),
        link,
      }));
    case 'tender':
      return cards.items.map(({ title, entity, reference, closing, ...tender }) => ({
        title,
        sender: joined(entity, reference),
        time: closingStatus(closing, text),
        detail: joined(tender.status, tender.value, tender.location),
        link: tender.link,
      }));
    case 'result':
      // A rating of 0 is a real one, so the rating is compared with undefined and shown as "★ 0".
      return cards.items.map(({ title, site, badge, date, price, rating, ...result }) => ({
        title,
        sender: joined(site, badge),
        time: shortTime(date, text),
        detail: joined(
          price,
          rating === undefined ? undefined : `★ ${rating}`,
          result.location,
          result.snippet,
        ),
        link: result.link,
      }));
  }
}

/** The cards as lines of one list, in the user's language. Their times are told as of now. */
export function chatCardRows(cards: ChatCards, text: TextBundle): CardRow[] {
  // The defaults stand before the row, so that its own flags win. Keys such as "email-0" come from
  // the position, so they tell rows apart within one list but not between two lists of the same
  // kind.
  return rowsOf(cards, text).map((row, index) => ({
    unread: false,
    important: false,
    attachments: false,
    done: false,
    ...row,
    key: `${cards.kind}-${index}`,
  }));
}
