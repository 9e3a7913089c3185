/*
 * The style of the German texts.
 *
 * Tone: a helpful colleague, "du" and "dein" in lower case, present tense, short sentences, no "bitte".
 * Commands as in "Versuche es erneut" and "Wähle"; everyday verbs may be short: "Schau", "Schreib", "Hol".
 * Marks: „ “ … –, and a no-break blank before "%". No quotes around names, but around titles and buttons.
 * Titles, labels and buttons: no full stop. Buttons and menus: the infinitive, last ("Server entfernen").
 * Asking: "Diese Erinnerung löschen?", "Das lässt sich nicht rückgängig machen.", then "Löschen".
 * Failing: "Der Name konnte nicht gespeichert werden. Versuche es erneut."; a dialog's title has no article:
 * "Datei konnte nicht geöffnet werden". On its way: "Wird geladen…".
 * Away: "Verbinde dich mit diesem Server, um … zu sehen." Too old: "Aktualisiere Dovik auf diesem Server,
 * um … zu nutzen." Nothing there: "Noch keine Routinen". Gone: "Diese Routine gibt es nicht mehr."
 * Hints for screen readers: "Öffnet den Workflow".
 * Names never take a case: "Chats von {name}". What may be "1 Agent" or "3 Agenten" stands after a colon.
 * Hyphens join foreign words: MCP-Server, API-Schlüssel, Cloud-Server, QR-Code. But: Browserprofil.
 * People: "Person" and "Mitglied" rather than "Benutzer" or "Nutzer".
 *
 * One word for each thing:
 * - server: Server. computer: Computer. cloud server: Cloud-Server. device: Gerät. phone: Smartphone.
 * - agent: Agent. lead agent: Hauptagent. chat: Chat. thread: Thread. channel: Kanal. section: Bereich.
 * - message: Nachricht. reply: Antwort. picture, photo: Bild; only camera and library have "Fotos".
 * - waiting message: wartende Nachricht. turn: Durchlauf. task: Aufgabe. step: Schritt.
 * - request: Anfrage. approval: Freigabe. allow, deny: erlauben, ablehnen. approve, decline: freigeben,
 *   ablehnen. share: teilen, never "freigeben".
 * - needs you: wartet auf dich; on a chip: Prüfen. weekdays: Mo–Fr, as “Werktage” include Saturday.
 * - take over, hand back: übernehmen, zurückgeben. computer use: Computersteuerung.
 * - routine: Routine. schedule: Zeitplan. trigger: Auslöser. run: Ausführung. signing secret: Schlüssel.
 * - memory: Erinnerung; those of an agent or channel: Erinnerungen; the page of all agents: Gedächtnis.
 *   instructions: Anweisungen. skill: Skill. app: App.
 * - connector: Konnektor. template: Vorlage. shared agent: geteilter Agent. marketplace: Marktplatz.
 * - provider: Anbieter. model: Modell. reasoning effort: Denkaufwand. backup model: Ersatzmodell.
 *   account: Konto. runtime: Laufzeitumgebung. endpoint, custom provider: eigener Anbieter.
 * - access: Zugriff. permission: Berechtigung. workspace: Arbeitsordner, but Slack’s is "Workspace".
 *   shared folder: gemeinsamer Ordner.
 * - owner: Inhaber. admin: Admin. member: Mitglied. role: Rolle. invitation: Einladung. pair: koppeln.
 * - vault: Tresor. login: Login. sign in, out: anmelden, abmelden. key: Schlüssel. password: Passwort.
 * - usage: Nutzung. usage limit: Nutzungslimit. spend cap: Kostenlimit. plan: Tarif; in a chat: Plan.
 * - quiet hours: Ruhezeiten. mute: stummschalten. notification: Benachrichtigung. site: Website.
 * - storage: Speicher. save: speichern, never “sichern”. log: Protokoll. installs: Downloads.
 *   export, import, transfer: exportieren, importieren, übertragen.
 * - delete: löschen. remove: entfernen. clear: leeren. discard: verwerfen. archive: archivieren. restore:
 *   wiederherstellen. hide, show again: ausblenden, wieder einblenden. pin, unpin: anheften, lösen.
 * - turn on, off: einschalten, ausschalten. update: aktualisieren, Update. refresh: neu laden.
 * - connected: verbunden. working: arbeitet. waiting: wartet. paused: pausiert. failed: fehlgeschlagen.
 *   done: fertig; of tasks and steps: erledigt.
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
