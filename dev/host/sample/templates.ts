import type { AgentTemplateDetail } from '#/contracts/marketplace/agent-template';

/** Templates that somebody has shared before the platform starts. */
export const SHARED_TEMPLATES: readonly AgentTemplateDetail[] = [
  {
    id: 'FerryGuide_Hamburg2027',
    updatedAt: '2026-12-18T09:30:00.000Z',
    creatorName: 'Jonas Brandt',
    name: 'Fährmann',
    title: 'Kennt jede Linie',
    description: 'Erklärt Gästen den Hafen, in der Reihenfolge, in der das Schiff fährt.',
    avatarSeed: 'ferry-guide',
    avatarHue: 215,
    avatarUrl: null,
    skills: [
      {
        kind: 'marketplace',
        skillId: 'tide-tables',
        versionId: 'tide-tables-4',
        slug: 'tide-tables',
        name: 'Tide tables',
        version: 4,
      },
      {
        kind: 'embedded',
        slug: 'hafengeschichten',
        name: 'Hafengeschichten',
        markdown: '# Hafengeschichten\n\nErzähle zu jedem Anleger genau eine Geschichte.',
      },
    ],
    routines: [
      {
        name: 'Fahrplan',
        instruction: 'Sieh nach, ob heute alle Schiffe fahren.',
        active: true,
        schedule: { kind: 'daily', time: '07:15' },
      },
    ],
  },
];

/** An agent whose template is there from the beginning. */
export const PUBLISHED = { agentId: 'priya', templateId: 'PriyaDraws_LessIsMore_' };

/** Why the skills of an agent can't go into its template. */
export const UNREADABLE_SKILLS: ReadonlyMap<string, string> = new Map([
  ['bruno', 'The skill “Release notes” is too long.'],
]);
