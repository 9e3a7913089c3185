/*
 * Supplies the wording for sample agents of the marketplace, as plain data grouped by skill
 * category. There is no logic here: an entry has no id, price or picture, and its category is
 * known only from the list in which it stands. Code that needs the category beside the text
 * therefore has to carry the key along while it walks through the groups. The three texts of an
 * entry are told apart by their position alone. As all three are strings, the compiler would not
 * notice a title and a description that changed places.
 */
import type { SkillCategory } from '#/contracts/marketplace/skills';

/** Name, title and what the agent says of itself. */
export type AgentText = readonly [name: string, title: string, description: string];

/**
 * The type asks for a list under every category of the contract, so a category added there fails
 * the type check until it has one here, and a misspelt key fails as well. The lists differ in
 * length, from six entries under `other` to eight under `coding` and `productivity`, 57 in all, so
 * a reader has to go by the length of each list and not by a fixed number. `readonly` holds for
 * the compiler only: nothing is frozen at run time, and whoever wants to sort or change a list
 * should copy it first.
 */
export const AGENT_TEXTS: Readonly<Record<SkillCategory, readonly AgentText[]>> = {
  coding: [
    [
      'Release Captain',
      'Ships your releases',
      'Collects changes, writes the notes and asks before it tags.',
    ],
    [
      'Bug Whisperer',
      'Finds the cause of a bug',
      'Reads logs and code until it can show the failing line.',
    ],
    ['Review Buddy', 'Reads every pull request', 'Looks for mistakes first and for style last.'],
    [
      'Test Gardener',
      'Keeps the tests green',
      'Mends tests that fail now and then, and tells why they did.',
    ],
    [
      'Dependency Warden',
      'Updates your packages',
      'Reads what has changed in each one before it updates.',
    ],
    ['Legacy Guide', 'Explains old code', 'Draws maps of programs that nobody remembers writing.'],
    [
      'Schema Smith',
      'Designs databases',
      'Plans tables and writes changes that can be taken back.',
    ],
    [
      'Night Watch',
      'Watches your servers',
      'Looks at the graphs while you sleep and wakes you only when it must.',
    ],
  ],
  design: [
    [
      'Colour Coach',
      'Picks palettes that work',
      'Checks each pair of colours for people who see less.',
    ],
    ['Icon Maker', 'Draws small pictures', 'Makes families of icons that look like siblings.'],
    [
      'Layout Critic',
      'Looks at your screens',
      'Says kindly what confuses, and shows what would help.',
    ],
    ['Type Setter', 'Chooses and pairs fonts', 'Knows which letters are easy to read on a phone.'],
    [
      'Poster Studio',
      'Posters for events',
      'Turns a date and a place into something people stop for.',
    ],
    ['Brand Keeper', 'Guards your style', 'Compares everything that goes out with your rules.'],
    ['Prototype Pal', 'Makes ideas clickable', 'Builds a page to try within an hour.'],
  ],
  'data-analytics': [
    [
      'Number Cruncher',
      'Answers from your tables',
      'Give it a file and a question in plain words.',
    ],
    ['Chart Painter', 'Charts that say one thing', 'Chooses the form that fits the message.'],
    ['Survey Reader', 'Sums up answers', 'Groups thousands of free texts by what people meant.'],
    [
      'Forecast Fox',
      'Looks a quarter ahead',
      'Tells how sure it is, and what would change its mind.',
    ],
    ['Dashboard Doctor', 'Repairs reports', 'Finds out why two numbers that should agree do not.'],
    ['Log Miner', 'Finds patterns in logs', 'Shows what happened just before things went wrong.'],
    [
      'Metric Minder',
      'Weekly numbers by mail',
      'Sends five figures each Monday, and a sentence on each.',
    ],
  ],
  documents: [
    [
      'Minute Taker',
      'Notes from your meetings',
      'Writes down decisions and who does what until when.',
    ],
    [
      'Contract Reader',
      'Reads the small print',
      'Marks what is unusual. It is no lawyer, and says so.',
    ],
    ['Manual Writer', 'Instructions people follow', 'Tries each step before it writes it down.'],
    ['Archive Angel', 'Sorts old files', 'Names, dates and files what has piled up for years.'],
    ['Slide Smith', 'Talks in ten slides', 'One thought per slide, and notes for the speaker.'],
    ['Proof Reader', 'Finds the last mistake', 'Corrects spelling and leaves your voice alone.'],
    ['Harbour Clerk', 'Forms and permits', 'Fills in forms and reminds you of dates.'],
  ],
  productivity: [
    ['Day Planner', 'A day that fits', 'Moves what can wait and protects your lunch.'],
    ['Inbox Ranger', 'Tames your mail', 'Sorts, drafts answers and never sends one without you.'],
    ['Travel Scout', 'Trains, hotels, maps', 'Plans trips with enough time to change trains.'],
    ['Meeting Broker', 'Finds a time for all', 'Asks everybody once and books the room.'],
    ['Habit Coach', 'Small steps each day', 'Reminds you, cheers and knows when to be quiet.'],
    ['Errand Runner', 'Lists that get shorter', 'Puts errands in the order of your way home.'],
    ['Birthday Keeper', 'Never forgets a date', 'Suggests presents two weeks ahead.'],
    ['Kitchen Chief', 'Plans what you eat', 'A week of meals from what is in the fridge.'],
  ],
  research: [
    [
      'Paper Scout',
      'Reads new papers',
      'Tells in three lines what is new, and what is only claimed.',
    ],
    ['Market Watcher', 'Knows your competitors', 'Notes when their prices or pages change.'],
    ['Fact Checker', 'Looks for the source', 'Follows a claim back to where it began.'],
    ['Patent Pilot', 'Searches patents', 'Finds what exists before you build it.'],
    [
      'Interview Guide',
      'Questions for users',
      'Prepares talks in which people say what they think.',
    ],
    [
      'History Buff',
      'Stories from archives',
      'Digs up what happened in your street a century ago.',
    ],
    ['Grant Finder', 'Money for good ideas', 'Lists programmes that fit, with their dates.'],
  ],
  automation: [
    ['Chain Builder', 'Connects your tools', 'When this happens, that gets done.'],
    ['Backup Buddy', 'Copies what matters', 'Tests each month whether the copies can be read.'],
    ['Invoice Sorter', 'Files your bills', 'Reads amounts and dates and asks when they look odd.'],
    [
      'Form Filler',
      'Types so you need not',
      'Fills in the same form a hundred times without a sigh.',
    ],
    ['Price Alarm', 'Waits for the right price', 'Looks every morning and tells you once.'],
    ['Page Watcher', 'Sees when pages change', 'Shows the difference, not the page.'],
    ['House Keeper', 'Lights, heat and blinds', 'Learns when you are at home and saves the rest.'],
  ],
  other: [
    ['Tea Sommelier', 'The right tea for now', 'Knows leaves, temperatures and minutes.'],
    ['Chess Uncle', 'Plays and explains', 'Loses on purpose only when you ask for it.'],
    ['Language Friend', 'Talks with you daily', 'Corrects one mistake at a time.'],
    [
      'Story Teller',
      'A tale for each evening',
      'Invents stories in which your children meet a whale.',
    ],
    ['Plant Doctor', 'Looks at your leaves', 'Tells what your plants miss, from a photo.'],
    ['Song Smith', 'Words for your melody', 'Rhymes without forcing them.'],
  ],
};
