/*
 * Checks the rules for agent levels, role members and edits against one snapshot, where ben is in
 * both roles and chiyo in the first alone. Edits run through editedAccess on a copy, so the cases
 * can share that snapshot. holdsEdit takes the same edits and tells whether the snapshot already
 * has their result.
 */
import { expect, test } from 'vitest';
import type { AgentAccessLevel, AgentAccessSnapshot } from '#/contracts/agents/agent-access';
import {
  type AccessEdit,
  editedAccess,
  everyoneLevel,
  holdsEdit,
  memberRoleNames,
  roleLevel,
  setRoleMember,
} from './server-roles';

const BOOKS = { id: 'books', name: 'Books', agents: {}, memberIds: ['ben', 'chiyo'] };
const WORDS = { id: 'words', name: 'Words', agents: { mira: 'chat' }, memberIds: ['ben'] } as const;
const ACCESS: AgentAccessSnapshot = {
  revision: 3,
  mine: {},
  everyone: { mira: 'view' },
  roles: [BOOKS, { ...WORDS, memberIds: [...WORDS.memberIds] }],
};

test('an agent that nobody has decided about is open to everyone, and adds nothing to a role', () => {
  // Plain objects inherit a property of this name, so a lookup that skipped Object.hasOwn would
  // find a function here and miss the default.
  expect(everyoneLevel({}, 'constructor')).toBe('manage');
  expect(roleLevel(BOOKS, 'constructor')).toBe('none');
});

test('the roles of a member are named in the order of the server', () => {
  expect(memberRoleNames(ACCESS.roles, 'ben')).toEqual(['Books', 'Words']);
  expect(memberRoleNames(undefined, 'ben')).toEqual([]);
});

test.each([
  ['a member who is in already', 'books', 'ben', true, ['chiyo', 'ben']],
  ['a member who leaves', 'books', 'ben', false, ['chiyo']],
  ['a role that is gone', 'gone', 'ben', true, ['ben', 'chiyo']],
])('%s', (_, roleId, membershipId, isMember, memberIds) => {
  // Joining takes the id out before it appends it, so ben moves from first to last and is not
  // doubled.
  const edited = editedAccess(ACCESS, (access) =>
    setRoleMember(access, roleId, membershipId, isMember),
  );
  expect(edited?.roles[0]?.memberIds).toEqual(memberIds);
  expect(BOOKS.memberIds).toEqual(['ben', 'chiyo']);
});

const setMira =
  (level: AgentAccessLevel): AccessEdit =>
  ({ everyone }) => {
    everyone['mira'] = level;
  };

test.each<[string, AccessEdit, boolean]>([
  [
    'a member who came in before others',
    (access) => setRoleMember(access, 'books', 'ben', true),
    true,
  ],
  ['a member who is not in', (access) => setRoleMember(access, 'words', 'chiyo', true), false],
  ['a level that is set', setMira('view'), true],
  ['a level that is not', setMira('chat'), false],
])('whether the server has an edit whose answer got lost: %s', (_, edit, isHeld) => {
  // Adding ben again reorders the members, yet counts as held because holdsEdit sorts them on both
  // sides.
  expect(holdsEdit(ACCESS, edit)).toBe(isHeld);
});
