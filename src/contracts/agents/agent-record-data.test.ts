/*
 * Exercises the path of record data from input to display: values are checked and cleaned against
 * the fields of a type, then written as text and filled into a title template. Tables of cases
 * cover what a kind of field stores, what it refuses and how separators vanish around missing
 * values. The last test turns to guards for stored records and for pages of them.
 */
import { expect, test } from 'vitest';
import { fieldPresence } from '../testing/field-presence';
import {
  agentRecordValueText,
  checkAgentRecordData,
  fillAgentRecordTemplate,
} from './agent-record-data';
import type { AgentRecordField, AgentRecordType } from './agent-records';
import { type AgentRecord, isAgentRecord, isAgentRecordsPage } from './stored-agent-records';

/**
 * The title uses `{f}`, the id of the single field in the tables below, but `checkAgentRecordData`
 * doesn't read it.
 */
function typeOf(...fields: AgentRecordField[]): AgentRecordType {
  return { id: 'deal', label: 'Deal', plural: 'Deals', title: '{f}', fields };
}

// The less obvious cases: blank short text is stored as '' but an empty number as null, long text
// keeps its blanks, and a bare amount takes the currency of its field. The date and time moves to
// UTC, so 09:30 at +02:00 becomes 07:30.
test.each<[AgentRecordField['kind'], unknown, unknown]>([
  ['text', ' Ada ', 'Ada'],
  ['text', '   ', ''],
  ['longtext', ' Ada\n', ' Ada\n'],
  ['money', ' 1250.50 ', { amount: '1250.50', currency: 'EUR' }],
  ['money', { amount: '-5', currency: 'usd' }, { amount: '-5', currency: 'USD' }],
  ['date', '2028-02-29', '2028-02-29'],
  ['datetime', '2026-11-06T09:30:00+02:00', '2026-11-06T07:30:00.000Z'],
  ['enum', 'Won', 'Won'],
  ['email', ' Ada@Example.COM ', 'ada@example.com'],
  ['phone', ' +49 (0)30-1234 ', '+49 (0)30-1234'],
  ['url', 'http://a.test/?q=1', 'http://a.test/?q=1'],
  ['bool', false, false],
  ['number', 0, 0],
  ['number', '', null],
])('a %s field stores %j as %j', (kind, given, stored) => {
  // The same options and currency go to all kinds, though just "enum" and "money" look at them.
  const type = typeOf({ id: 'f', label: 'F', kind, options: ['Won'], currency: 'EUR' });
  expect(checkAgentRecordData(type, { f: given }, false)).toEqual({
    ok: true,
    value: { f: stored },
  });
});

// Some refusals hang on a detail: 501 characters is one too many, 12.5 is a number and not text,
// 1.23456 has five decimals where four are allowed, 2027 is no leap year, and "won" differs from
// "Won" in case.
test.each<[AgentRecordField['kind'], unknown, string]>([
  ['text', 'a'.repeat(501), 'give text of at most 500 characters.'],
  ['money', 12.5, 'give an amount as a decimal, such as 1250.50.'],
  ['money', '1.23456', 'give an amount as a decimal, such as 1250.50.'],
  ['money', '5', 'give a three-letter currency, such as USD.'],
  ['date', '2027-02-29', 'give a date as YYYY-MM-DD.'],
  [
    'datetime',
    '2026-11-06T09:30:00',
    'give a date and time with its time zone, such as 2026-11-06T09:30:00+02:00.',
  ],
  ['enum', 'won', 'use one of: Lead, Won.'],
  ['url', 'javascript:alert(1)', 'give an address that starts with https:// or http://.'],
  ['file', 'a\0b', 'give the path of a file in your workspace.'],
])('a %s field refuses %j', (kind, value, ask) => {
  // This field has no currency, which is why the bare amount '5' is refused here but accepted in
  // the table above.
  const type = typeOf({ id: 'f', label: 'F', kind, options: ['Lead', 'Won'] });
  expect(checkAgentRecordData(type, { f: value }, false)).toEqual({
    ok: false,
    message: `F: ${ask}`,
  });
});

test('a record needs its required fields and has no others', () => {
  // The id `constructor` is also a name that plain objects inherit. A lookup that didn't ask for
  // own members would find a function there and miss that the field is absent.
  const type = typeOf(
    { id: 'constructor', label: 'Builder', kind: 'text', required: true },
    { id: 'note', label: 'Note', kind: 'longtext' },
  );
  const refused = (message: string) => ({ ok: false, message });
  const needed = refused('Builder: a value is required.');
  expect(checkAgentRecordData(type, { note: 'x' }, false)).toEqual(needed);
  // A partial check skips fields that are left out, but a required field that is given may not be
  // blank.
  expect(checkAgentRecordData(type, { constructor: ' \n' }, true)).toEqual(needed);
  expect(checkAgentRecordData(type, { note: 'x' }, true)).toEqual({
    ok: true,
    value: { note: 'x' },
  });
  // Unknown names are looked for before any value is checked, and all of them are named in one
  // message.
  expect(checkAgentRecordData(type, { city: 1, note: 'x', zip: 2 }, true)).toEqual(
    refused('Deal has no field city, zip. Its fields: constructor, note.'),
  );
  expect(checkAgentRecordData(type, [], true)).toEqual(refused('Give the fields as an object.'));

  const notes = ['a', 'b', 'c', 'd'].map((id) => ({ id, label: id, kind: 'longtext' }) as const);
  // The euro sign takes three bytes in UTF-8, so four texts of 5400 make 64,800 bytes, above the
  // 64,000 of the limit. Counted in characters they would be just 21,600 and pass, so this shows
  // that bytes are counted.
  const data = Object.fromEntries(notes.map(({ id }) => [id, '€'.repeat(5400)]));
  expect(checkAgentRecordData(typeOf(...notes), data, false)).toEqual(
    refused('The fields are larger than 64 KB.'),
  );
});

// Take `{a} · {b} · {c}` without b: the gap leaves two dots with blanks between them, which shrink
// to one, giving "A · C". A separator left at either end is cut off, so nothing remains when all
// values are blank. The last case shows that a value reading `{a}` is not filled in again.
test.each([
  ['{name} · {city}', { name: 'Ada' }, 'Ada'],
  ['{a}, {b}', { b: 'Paris' }, 'Paris'],
  ['{a} · {b} · {c}', { a: 'A', c: 'C' }, 'A · C'],
  ['{a}, {b}, {c}', { a: 'A', c: 'C' }, 'A, C'],
  ['{a} | {b} | {c}', { b: null, c: '  ' }, ''],
  ['{constructor} - {a}', { a: 'A' }, 'A'],
  ['Invoice  {a} -', { a: 7 }, 'Invoice 7'],
  ['{a} · {b}', { a: '\nCall\nAda', b: 'today\n' }, 'Call\nAda · today'],
  // What belongs to a value stays.
  ['{a} · {b}', { a: -12.5 }, '-12.5'],
  ['{a} · {b}', { a: '- A, - B |', b: '{a}' }, '- A, - B | · {a}'],
])('%s with %j is "%s"', (template, values, title) => {
  expect(fillAgentRecordTemplate(template, values)).toBe(title);
});

test('a value is written as people read it', () => {
  // The amount is printed as the stored text, so "12.50" keeps its final zero, while the number
  // 1250.5 gets none added.
  const values = [
    { amount: '12.50', currency: 'USD' },
    true,
    false,
    1250.5,
    3,
    'a',
    null,
    undefined,
  ];
  const texts = ['USD 12.50', 'Yes', 'No', '1250.5', '3', 'a', '', ''];
  expect(values.map(agentRecordValueText)).toEqual(texts);
});

test('a stored record passes whole, and without what may be missing', () => {
  // `Required` makes TypeScript insist on optional members too, so `readOnly` can't be forgotten
  // in the sample.
  const record: Required<AgentRecord> = {
    id: 'r1',
    type: 'deal',
    parentId: 'c1',
    title: 'Ada',
    subtitle: 'Won',
    status: 'Won',
    data: { name: 'Ada', value: { amount: '5', currency: 'EUR' }, won: true, size: 2, city: null },
    revision: 4,
    createdAt: '2026-03-01T08:00:00.000Z',
    updatedAt: '2026-03-02T08:00:00.000Z',
    createdBy: 'agent',
    deletedAt: null,
    readOnly: false,
  };
  expect(fieldPresence(isAgentRecord, record)).toEqual({
    accepted: true,
    mayBeAbsent: ['readOnly'],
    mayBeNull: ['parentId', 'subtitle', 'status', 'deletedAt'],
  });
  // An amount has to be text inside stored data as well; the number 5 is refused.
  expect(isAgentRecord({ ...record, data: { value: { amount: 5, currency: 'EUR' } } })).toBe(false);
  // A page holds at most 50 records. Its total may be larger even though `next` is null, so the
  // guard doesn't compare the two.
  const page = { records: Array(50).fill(record), next: null, total: 51 };
  expect(isAgentRecordsPage(page)).toBe(true);
  expect(isAgentRecordsPage({ ...page, records: Array(51).fill(record) })).toBe(false);
});
