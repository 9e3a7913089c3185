/*
 * The style of the Dutch texts.
 *
 * Tone: a helpful colleague. "je", "jij" only for stress, never "u". Short sentences, present tense.
 * Marks: ’ “ ” …, no blank before : ; ? !, sentence case everywhere. Compounds are one word or get a hyphen.
 * Buttons and pages that a sentence names stand in quotes: “Instellingen → Facturering”.
 * Buttons: an infinitive ("Opslaan", "Taak aanmaken"). Titles and labels: no full stop.
 * Asking: "Deze routine verwijderen?" Then: "Je kunt dit niet ongedaan maken." Then "Verwijderen".
 * Failing: "Kan de naam niet opslaan. Probeer het opnieuw." But never "Kan je …", which begins a question:
 * "Je wijzigingen zijn niet opgeslagen."
 * Away: "Deze server is niet verbonden." or "Maak verbinding met deze server om de sites te zien."
 * Too old: "Werk Dovik op deze server bij om rollen te gebruiken."
 * Nothing there: "Nog geen routines". Gone: "Deze routine bestaat niet meer."
 * Hints for screen readers say what a press does: "Opent de workflow".
 * No "zijn" or "haar" for a name in a placeholder; an agent is "de agent" or "hij", a thing.
 *
 * One word for each thing:
 * - server, computer, cloudserver; device: apparaat. agent; lead agent: hoofdagent.
 * - chat, thread; channel: kanaal. section: sectie. message: bericht. reply: antwoord. reaction: reactie.
 * - file: bestand. picture: afbeelding. photo: foto. folder: map. attachment: bijlage.
 * - waiting message: wachtend bericht. turn: beurt. task: taak. step: stap. request: verzoek.
 * - question: vraag. approval: goedkeuring. allow, deny: toestaan, weigeren.
 * - approve, decline: goedkeuren, afwijzen. take over, hand back: overnemen, teruggeven.
 * - browser profile: browserprofiel. routine, trigger, workflow, run; schedule: schema.
 * - memory: herinnering; the page of all agents: Geheugen. instructions: instructies. skill, app, connector.
 * - computer use: computerbediening. same as the phone: net als de telefoon.
 * - template: sjabloon (het). provider, model, runtime, account; endpoint: eigen provider.
 * - reasoning effort: denkniveau. backup model: reservemodel.
 * - access: toegang. permissions: rechten. workspace: werkmap. shared folder: gedeelde map.
 * - owner, admin, member: eigenaar, beheerder, lid. join: lid worden. role: rol. invitation: uitnodiging.
 * - pair: koppelen. key, API key, signing secret: sleutel, API-sleutel, geheime sleutel. needs you: wacht op jou.
 * - vault: kluis. login: login. sign in, sign out: inloggen, uitloggen.
 * - usage: verbruik. usage limit: verbruikslimiet. spend cap: uitgavenlimiet.
 * - plan: abonnement (paid), plan (in a chat). quiet hours: stille uren. mute: dempen.
 * - site; marketplace; storage: opslag. export, import, transfer: exporteren, importeren, overzetten.
 * - delete, remove: verwijderen. clear: wissen. discard: niet bewaren.
 * - archive, restore: archiveren, terugzetten. hide, show again: verbergen, weer tonen.
 * - pin, unpin: vastzetten, losmaken. turn on, off: aanzetten, uitzetten. update: bijwerken, an update.
 * - connected: verbonden. working: bezig. waiting: wacht. paused: gepauzeerd. failed: mislukt. done: klaar.
 */

export { messages as agent } from './agent';
export { messages as app } from './app';
export { messages as auth } from './auth';
export { messages as browser } from './browser';
export { messages as channel } from './channel';
export { messages as chat } from './chat';
export { messages as common } from './common';
export { messages as computer } from './computer';
export { messages as connectors } from './connectors';
export { messages as format } from './format';
export { messages as home } from './home';
export { messages as language } from './language';
export { messages as link } from './link';
export { messages as liveActivity } from './live-activity';
export { messages as mailbox } from './mailbox';
export { messages as marketplace } from './marketplace';
export { messages as onboarding } from './onboarding';
export { messages as page } from './page';
export { messages as personal } from './personal';
export { messages as plugin } from './plugin';
export { messages as providers } from './providers';
export { messages as search } from './search';
export { messages as server } from './server';
export { messages as settings } from './settings';
export { messages as share } from './share';
export { messages as shared } from './shared';
export { messages as start } from './start';
export { messages as thread } from './thread';
export { messages as uiBlock } from './ui-block';
export { messages as voice } from './voice';
export { messages as workflow } from './workflow';
export { messages as workspace } from './workspace';
