/** A template that somebody has shared. */
export const FERRY_GUIDE = {
  templateId: 'FerryGuide_Hamburg2027',
  updatedAt: '2026-12-18T09:30:00.000Z',
  name: 'Fährmann',
  title: 'Kennt jede Linie',
  description: 'Erklärt Gästen den Hafen, in der Reihenfolge, in der das Schiff fährt.',
};

/** An agent whose template is there from the beginning. */
export const PUBLISHED = { agentId: 'priya', templateId: 'PriyaDraws_LessIsMore_' };

/** Why the skills of an agent can't go into its template. */
export const UNREADABLE_SKILLS: ReadonlyMap<string, string> = new Map([
  ['bruno', 'The skill “Release notes” is too long.'],
]);
