/*
 * Lists, for each skill id, the packages, programs and keys that the skill needs, each marked as
 * present or absent. The ids are those of the skills in mira.ts, and a kind that a skill does not
 * need is an empty array, not a missing field.
 */
import type { SkillRequirementStatus } from '#/contracts/marketplace/skill-requirement-status';

/**
 * Picked from the contract, so the four fields keep its types and follow its changes.
 */
export type Requirements = Pick<SkillRequirementStatus, 'python' | 'node' | 'programs' | 'keys'>;

/** What skills need on the host, by their ids. */
export const REQUIREMENTS: Readonly<Record<string, Requirements>> = {
  'press-kit': {
    python: [
      { package: 'pillow', version: '11.0.0', installed: true },
      { package: 'python-docx', version: '1.1.2', installed: false },
    ],
    node: [],
    programs: [
      { program: 'imagemagick', installed: true, command: null, manual: false, version: '7.1.1' },
      { program: 'pandoc', installed: false, command: 'sudo apt install pandoc', manual: false },
    ],
    keys: [
      {
        name: 'PRESS_LIST_KEY',
        label: 'Key of the press list',
        saved: false,
        optional: false,
        docsUrl: 'https://press.example/keys',
      },
      { name: 'TRANSLATOR_KEY', label: 'Key of the translator', saved: false, optional: true },
    ],
  },
  'plain-words': {
    python: [],
    node: [{ package: 'retext', version: '9.0.0', installed: true }],
    programs: [],
    keys: [],
  },
};
