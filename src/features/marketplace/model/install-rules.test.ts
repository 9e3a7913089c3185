/*
 * Checks by two tables when an installed agent counts as outdated and which text of a skill is
 * shown.
 */
import { expect, test } from 'vitest';
import { isOutdated, skillInstructions } from './install-rules';

test.each([
  ['an older version is outdated', 2, false, true],
  ['a newer one is not', 4, false, false],
  ['it is where another one was bought', 4, true, true],
  ['the very version that was bought stays', 3, true, false],
])('%s', (_, version, pinned, outdated) => {
  // The offer is version 3. Unpinned, 4 < 3 is false and the agent stays; pinned, `guide-4`
  // differs from `guide-3`, so even the newer one is outdated.
  const marketplaceSource = { listingId: 'guide', versionId: `guide-${version}`, version };
  const offered = { versionId: 'guide-3', version: 3 };
  expect(isOutdated({ marketplaceSource }, offered, pinned)).toBe(outdated);
});

// The first case has Windows line ends and a blank line, which the split and the final trim must
// both remove.
test.each([
  ['a heading with the name of the skill goes', '# Tides\r\n\r\nLook it up.', 'Look it up.'],
  ['another heading stays', '# About tides\n\nLook it up.', '# About tides\n\nLook it up.'],
  ['a smaller heading stays', '## Tides\nLook it up.', '## Tides\nLook it up.'],
  ['without instructions, the description tells', '', 'High and low water.'],
])('%s', (_, instructions, shown) => {
  const skill = { name: 'Tides', description: 'High and low water.', instructions };
  expect(skillInstructions(skill)).toBe(shown);
});
