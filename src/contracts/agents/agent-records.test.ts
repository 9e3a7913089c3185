/*
 * Tests the parser for declared record types, which either returns a cleaned declaration or null
 * for the whole of it. A valid pair of types, where deals have companies as parents, serves as the
 * base, and a table changes one thing at a time to break it. The last test covers parents that
 * form a circle.
 */
import { expect, test } from 'vitest';
import { parseAgentRecordsDeclaration } from './agent-records';

const name = { id: 'name', label: 'Name', kind: 'text', required: true };
const stage = { id: 'stage', label: 'Stage', kind: 'enum', options: ['Lead', 'Won'] };
const company = {
  id: 'company',
  label: 'Company',
  plural: 'Companies',
  fields: [name],
  title: '{name}',
};
/**
 * The buyer field and the parent both point to `company`, so this type is valid only next to that
 * one. The repeated search field is accepted and kept.
 */
const deal = {
  id: 'deal',
  label: 'Deal',
  plural: 'Deals',
  fields: [
    name,
    stage,
    { id: 'value', label: 'Value', kind: 'money', currency: 'EUR', description: 'Per year.' },
    { id: 'buyer', label: 'Buyer', kind: 'ref', ref: 'company', required: false },
  ],
  title: '{name}',
  subtitle: '{stage} · {value}',
  icon: 'users',
  status: 'stage',
  parent: 'company',
  search: ['name', 'name'],
  columns: ['name', 'stage', 'value'],
  source: { kind: 'skill-sqlite', skill: 'crm-sync', view: 'deals' },
};

test('a full declaration comes out clean', () => {
  // Cleaning trims labels and options, puts the currency in capitals and drops undeclared members,
  // as well as `options` and `ref` on a text field.
  const untidy = {
    ...deal,
    label: ' Deal ',
    fields: [
      { ...name, options: 'none', ref: 5, color: 'red' },
      { ...stage, options: [' Lead', 'Won '] },
      { ...deal.fields[2], currency: 'eur' },
      deal.fields[3],
    ],
    color: 'red',
  };
  const types = [untidy, { ...company, source: { kind: 'records' } }];
  // The strict comparison also fails on members left as undefined, so the company's `records`
  // source must be gone entirely. Deals come first here, so a type may name a parent declared
  // after it.
  expect(parseAgentRecordsDeclaration({ types })).toStrictEqual({ types: [deal, company] });
});

test.each([
  ['a title without a placeholder', { title: 'Deal {Name}' }],
  ['a title of an unknown field', { title: '{name} {city}' }],
  ['a subtitle of an unknown field', { subtitle: '{constructor}' }],
  ['an unknown icon', { icon: 'deal' }],
  ['a status that is no choice', { status: 'name' }],
  ['a parent of null', { parent: null }],
  ['itself as parent', { parent: 'deal' }],
  ['an undeclared parent', { parent: 'person' }],
  ['four columns', { columns: ['name', 'stage', 'value', 'buyer'] }],
  ['a search in an unknown field', { search: ['city'] }],
  ['a skill in capitals', { source: { ...deal.source, skill: 'CRM' } }],
  ['a label of blanks', { label: '  ' }],
  ['no fields', { fields: [] }],
  ['two fields of one id', { fields: [...deal.fields, name] }],
  ['options that look alike', { fields: [name, { ...stage, options: ['Won', ' Won'] }] }],
  ['a choice without options', { fields: [name, { ...stage, options: undefined }] }],
  ['an undeclared reference', { fields: [name, { ...deal.fields[3], ref: 'person' }] }],
])('no type with %s', (_, change) => {
  // Changes to the fields start from the company, whose title needs just `name`; on the deal,
  // missing fields would break the subtitle or columns and hide the real cause. The id is set so
  // that it doesn't clash with the company beside it.
  const type = { ...('fields' in change ? company : deal), id: 'deal', ...change };
  expect(parseAgentRecordsDeclaration({ types: [type, company] })).toBeNull();
});

test('no type is its own ancestor', () => {
  // 'bca' gives the parents by position: a has b, b has c and c has a. No type is its own direct
  // parent, so the whole chain has to be followed.
  const ring = ['a', 'b', 'c'].map((id, at) => ({ ...company, id, parent: 'bca'.charAt(at) }));
  expect(parseAgentRecordsDeclaration({ types: ring })).toBeNull();
  // The same chain with no parent for c ends there and is accepted, which shows that the circle
  // alone was at fault.
  expect(
    parseAgentRecordsDeclaration({ types: [...ring.slice(0, 2), { ...company, id: 'c' }] }),
  ).not.toBeNull();
});
