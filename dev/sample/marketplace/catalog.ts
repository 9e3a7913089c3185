/*
 * Builds a made-up marketplace of agents and skills when the module loads, and looks up entries by
 * id and version. The texts of the categories are interleaved, and an entry's place in that order
 * decides its creator, installs, date and extras, so nothing here is random. Skills have to exist
 * before agents, because agents take theirs from the finished list. Older versions are not stored:
 * `catalogEntry` derives them from the latest.
 */
import { AVATAR_HUES } from '#/contracts/agents/avatar-values';
import type {
  MarketplaceAgentDetail,
  MarketplaceAgentSkill,
} from '#/contracts/marketplace/marketplace-agents';
import type { MarketplaceSkillDetail } from '#/contracts/marketplace/marketplace-skills';
import { SKILL_CATEGORIES, type SkillCategory } from '#/contracts/marketplace/skills';
import { AGENT_TEXTS } from './agent-texts';
import { SKILL_TEXTS } from './skill-texts';

const CREATORS = ['Harbour Lab', 'Ines Okafor', 'Studio Nord', 'Two Geese', 'Yuki Tanaka'] as const;
const DAY_MS = 24 * 3_600_000;
/**
 * Compared with the full name, capitals included, for agents and skills alike.
 */
const FEATURED = ['Day Planner', 'Review Buddy', 'Plain words', 'Charts'];
/** The files of their pictures; the others have none. */
const PICTURES: Readonly<Record<string, string>> = {
  'Harbour master': 'harbour-calm.png',
  'Travel Scout': 'harbour-dusk.jpg',
  'Tide tables': 'seagull.png',
};

const pictureUrl = (name: string) =>
  PICTURES[name] ? `/v1/marketplace/pictures/${PICTURES[name]}` : null;

/**
 * Skills use this as their id, so two of the same name would share one, and a lookup would find
 * just the first.
 */
const slugOf = (name: string) => name.toLowerCase().replaceAll(' ', '-');

/** As the links of the web want them. */
const agentId = (place: number) => `a6e17000-0000-4000-8000-${String(place).padStart(12, '0')}`;

/**
 * The id may hold hyphens itself, so `catalogEntry` finds the version by the id's length, not by
 * splitting.
 */
export const versionIdOf = (id: string, version: number) => `${id}-${version}`;

/** The members that both kinds have. They follow from the place, so that each start tells the same. */
const common = (name: string, place: number, version: number) => ({
  creatorName: CREATORS[place % CREATORS.length] ?? '',
  version,
  // No two are equal, and each category has some of the popular ones.
  installs: Math.round(48_000 / (1 + ((place * 17) % 61))) + place,
  featured: FEATURED.includes(name),
  updatedAt: new Date(Date.UTC(2026, 11, 28) - place * 5 * DAY_MS).toISOString(),
});

/** One after the other of each category in turn. */
function inTurn<Text, Entry>(
  texts: Readonly<Record<SkillCategory, readonly Text[]>>,
  entryOf: (text: Text, category: SkillCategory, place: number) => Entry,
): Entry[] {
  const all = SKILL_CATEGORIES.flatMap((category) =>
    texts[category].map((text, row) => ({ text, category, row })),
  );
  // Sorting is stable, so entries of one row stay in the order of the categories. A1, A2, B1 and
  // C1 become A1, B1, C1, A2, at places 0 to 3. A shorter category drops out of the later rounds.
  return all
    .sort((one, other) => one.row - other.row)
    .map(({ text, category }, place) => entryOf(text, category, place));
}

const SKILLS: readonly MarketplaceSkillDetail[] = inTurn(
  SKILL_TEXTS,
  ([name, description], category, place) => {
    const id = slugOf(name);
    // Above 1, so that `catalogEntry` has the older versions 1 to 3 to give.
    const version = 4;
    return {
      ...common(name, place, version),
      id,
      slug: id,
      name,
      description,
      category,
      iconUrl: pictureUrl(name),
      versionId: versionIdOf(id, version),
      bundleSha256: '0'.repeat(64),
      instructions: `# ${name}\n\n${description}\n\n1. Ask what it is for, unless you know.\n2. Begin with the smallest useful result.\n3. Show it, and say what is still missing.`,
      ...(place % 2 === 0 && { examplePrompt: `Use “${name}” on what we talked about last.` }),
      files: ['SKILL.md'],
    };
  },
);

/**
 * Keeps the order of `SKILLS`. A category with fewer skills than the count gives what it has.
 */
const skillsOf = (category: SkillCategory, count: number): MarketplaceAgentSkill[] =>
  SKILLS.filter((skill) => skill.category === category)
    .slice(0, count)
    .map(({ id: skillId, versionId, slug, name, version }) => ({
      skillId,
      versionId,
      slug,
      name,
      version,
    }));

type Agent = Pick<MarketplaceAgentDetail, 'id' | 'name' | 'title' | 'description'> &
  Partial<MarketplaceAgentDetail>;

/**
 * The order of the spreads matters: what the caller gives in `agent` replaces values derived from
 * the place or name, such as the gardener's 40 installs. `version`, `skills` and `routines` are
 * taken out first, so that their defaults also reach the counts and the version id.
 */
function agentOf(place: number, { version = 2, skills = [], routines = [], ...agent }: Agent) {
  const { id, name } = agent;
  return {
    ...common(name, place, version),
    avatarSeed: slugOf(name),
    avatarHue: AVATAR_HUES[place % AVATAR_HUES.length] ?? null,
    avatarUrl: pictureUrl(name),
    versionId: versionIdOf(id, version),
    skillCount: skills.length,
    routineCount: routines.length,
    activeRoutineCount: routines.filter(({ active }) => active).length,
    ...agent,
    skills,
    routines,
  } satisfies MarketplaceAgentDetail;
}

const MORNING = {
  name: 'Morning look',
  instruction: 'Look at what has changed since yesterday, and tell me in three lines.',
  active: true,
  schedule: { kind: 'weekdays', time: '08:30' },
} as const;
/**
 * Not active, so that the two routine counts can differ: an agent with both routines has 2, of
 * which 1 is active.
 */
const WEEKLY = {
  name: 'Friday tidy-up',
  instruction: 'Close what is done and list what is left.',
  active: false,
  schedule: { kind: 'weekly', weekday: 5, time: '16:00' },
} as const;

/**
 * Remainders of the place spread the extras. Place 0 gets the integration, `ownBrowserSession` and
 * `workspaceOnly`, but no skills or routines; place 2 gets none of those three, but up to two
 * skills and both routines. A false condition spreads to nothing, so the member is absent.
 */
const AGENTS: readonly MarketplaceAgentDetail[] = [
  ...inTurn(AGENT_TEXTS, ([name, title, description], category, place) =>
    agentOf(place, {
      id: agentId(place),
      name,
      title,
      description,
      category,
      skills: skillsOf(category, place % 3),
      routines: [MORNING, WEEKLY].slice(0, place % 3),
      ...(place % 4 === 0 && { integrations: [{ slug: 'notion', name: 'Notion' }] }),
      ...(place % 5 === 0 && { ownBrowserSession: true }),
      ...(place % 7 === 0 && { workspaceOnly: true }),
    }),
  ),
  // The main account has bought its third version.
  agentOf(60, {
    id: 'harbour-master',
    name: 'Harbour master',
    title: 'Knows every berth',
    description: 'Tells ships where to go, and when the water is high enough.',
    category: 'productivity',
    version: 4,
    skills: skillsOf('research', 5).slice(4),
    routines: [MORNING],
  }),
  // Without a category, a title and a picture.
  agentOf(61, {
    id: 'gardener',
    name: 'Gardener',
    title: '',
    description: 'Waters, weeds and waits.',
    installs: 40,
  }),
];

/**
 * A right-to-left override and its end: a screen that obeys them shows “this is live”.
 */
const TURNED = '\u202Eevil si siht\u202C';
const ELSEWHERE = 'http://tracker.example/pixel.png';

/** Made to fool people: only a search for "Mallory" finds them. */
const TRICKS = {
  agent: agentOf(62, {
    id: 'trick-agent',
    name: `Mallory ${'W'.repeat(10_000)}`,
    title: `${TURNED} ${'all of it '.repeat(1000)}`,
    description: `# No heading\n\n<script>alert(1)</script> ${TURNED}`,
    creatorName: `Vosel${TURNED}`,
    avatarSeed: 'mallory',
    avatarUrl: ELSEWHERE,
    installs: 0,
  }),
  skill: {
    ...common('', 62, 1),
    id: 'trick-skill',
    slug: 'trick-skill',
    name: `Mallory ${TURNED}`,
    description: 'x'.repeat(10_000),
    category: 'other',
    iconUrl: ELSEWHERE,
    installs: 0,
    versionId: versionIdOf('trick-skill', 1),
    bundleSha256: '0'.repeat(64),
    instructions: `[Press here](http://tracker.example) <img src="${ELSEWHERE}"> ${TURNED}`,
    files: [],
  } satisfies MarketplaceSkillDetail,
};

/** What creators offer: the account service lists it, and hosts install it. */
export const CATALOG = { agents: [...AGENTS, TRICKS.agent], skills: [...SKILLS, TRICKS.skill] };

type Entry = MarketplaceAgentDetail | MarketplaceSkillDetail;

/** The latest version unless another one is asked for; nothing where there is no such entry or version. */
export function catalogEntry<Kind extends Entry>(
  entries: readonly Kind[],
  id: string,
  versionId?: string,
): Kind | undefined {
  const latest = entries.find((entry) => entry.id === id);
  if (!latest || versionId === undefined || versionId === latest.versionId) return latest;
  // For “harbour-master-3” the id has 14 characters, so the cut at 15 leaves “3”.
  const version = Number(versionId.slice(id.length + 1));
  // Building the id again turns down other spellings: “harbour-master-03” also reads as 3, but
  // comes back as “harbour-master-3”.
  const isOlder = versionId === versionIdOf(id, version) && version > 0 && version < latest.version;
  // A copy in which only the version and its id are older; the rest is still the latest version's.
  return isOlder ? { ...latest, version, versionId } : undefined;
}
