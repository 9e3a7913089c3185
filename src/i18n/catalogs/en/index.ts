import { mergeCatalogs } from '#/source-texts/catalog';
import { source } from '#/source-texts/en';
import * as namespaces from './namespaces';

/*
 * The style of the English texts, from which all others are translated.
 *
 * Tone: a helpful colleague. Short sentences, "you", present tense; no "please", nothing technical.
 * Of the short forms with "not", only "can’t". "Someone, anyone, everyone, no one", never "somebody" and the like.
 * Where "it" or "one" could stand for either of two things, the thing is named again.
 * Marks: ’ “ ” …, British spelling (colour, recognise), "e-mail", "sign in" but "the sign-in".
 * Titles, labels and buttons: sentence case, no full stop. Buttons: a verb, the same as in the title.
 * Asking: "Delete this memory?" Then what it does: "You can’t undo this." Then "Delete".
 * What will follow stands in the future: "The agent will be deleted from this server."
 * "Continue", never "go on"; "up to 5" for a limit; "can" for what is allowed, since "may" is also "perhaps".
 * Failing: "Could not save the name. Try again." In a dialog, the title ends before "Try again".
 * Away: "This server is not connected." or "Connect to this server to see its sites."
 * Too old: "Update Dovik on this server to use roles."
 * Nothing there: "No routines yet". Gone: "This routine no longer exists."
 * Hints for screen readers say what a press does: "Opens the workflow".
 * What fills a placeholder never changes its form: where a language has cases, put a colon before it
 * ("Waiting for: {reasons}"). The same where names follow a text, as after "3 messages with".
 * What a server reports (`error.*`, `status.*`) keeps its own English: "cannot", straight marks, and
 * "endpoint" for what the screens call a custom provider. Translate it in the words of the screens.
 * An agent speaks for itself only where a new user makes the first one: "What is my name?"
 *
 * One word for each thing, and one translation:
 * - server: where agents live and work. computer: the machine that a server runs on.
 *   cloud server: one that we run. device: a phone or computer that is signed in.
 * - agent: an assistant that works by itself; "it", never "he" or "she". lead agent: leads a channel.
 * - chat: what you and an agent write. thread: a chat of its own beside it, for one piece of work.
 *   channel: a chat with several agents. section: a group of chats in the list.
 * - message, reply, reaction, file, picture (in a chat), photo (from the phone, or of a profile).
 * - waiting message: one that the agent reads after its turn. turn: from a message to the answer.
 * - task: work that is given to an agent. step: a part of a plan, an answer or a workflow.
 * - request: anything that waits for the user. question: is answered. approval: is given or refused.
 *   "Allow" and "Deny" are for what an agent wants to do, "Approve" and "Decline" for workflows.
 * - take over, hand back: control of an agent’s browser. browser profile: its sign-ins and tabs.
 * - routine: what an agent does by itself at set times. schedule: these times. trigger: what starts it.
 *   workflow: steps that a server runs in order. run: one time that a routine or workflow works.
 * - memory: one thing that an agent remembers; as a title, all of them.
 *   instructions: what an agent is told to do, always.
 * - skill: something an agent has learnt to do. app: a service that agents use, from the marketplace;
 *   "the app" and "Dovik" are this program. connector: links a server to Slack, GitHub and the like.
 * - template: an agent as others can add it. For those who open its link it is a "shared agent".
 * - provider: the company or program behind a model. model, reasoning effort, backup model, account.
 *   runtime: the program of a provider. MCP server, webhook, token and API key stay as they are.
 * - access: what an agent may reach. permission: what it, or the phone, allows.
 *   workspace: the agent’s own folder. shared folder, shared table: for all agents of a server.
 * - owner, admin, member: people on a server. role: which agents a member can use.
 *   invitation: how people join. pair, pairing link: how a phone is connected to a computer.
 * - vault: the logins, cards, contacts and keys that agents may use. login: a user name and password.
 * - usage: what agents have used. usage limit: the provider’s. spend cap: the most that agents may
 *   cost in a month. plan: what is paid for; in a chat, the steps that an agent intends to take.
 * - quiet hours: when agents are quiet. mute: no notifications for a while.
 * - site: a website that agents have published. storage: the server’s disk.
 * - export, import, transfer: to a file, from a file, from server to server.
 * - delete: it is gone. remove: it leaves this place. clear: it stays, but empty. discard: not saved.
 *   archive, restore; hide, show again; pin, unpin; turn on, turn off; install, update.
 * - connected, online, offline; working, waiting, paused, failed, done: the same in every list.
 */

/** Every text that a screen can show. A key that is not in here does not pass the type check. */
export const enMobile = mergeCatalogs(source, ...Object.values(namespaces));

export type MobileKey = keyof typeof enMobile;
