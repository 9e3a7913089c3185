/*
 * The style of the French texts.
 *
 * Tone: a helpful colleague, "vous", present tense, short sentences, no "veuillez", no "s’il vous plaît".
 * What the user says to an agent (ideas to send) is put with "tu": "Montre-moi ce que tu peux faire."
 * Marks: ’ « » …, a narrow no-break space before : ; ? ! % and inside « », a no-break space before a unit.
 * Titles, labels and buttons: capital only at the start, no full stop. Buttons: the infinitive ("Supprimer").
 * Asking: "Supprimer ce souvenir ?" Then "Cette action est irréversible." Then "Supprimer".
 * What will follow: the future ("L’agent sera supprimé de ce serveur."). What stays "est conservé". Limits: "jusqu’à 5".
 * Failing: "Impossible d’enregistrer le nom. Réessayez." On its way: a noun ("Enregistrement…").
 * Away: "Ce serveur n’est pas connecté." or "Connectez-vous à ce serveur pour voir ses sites."
 * Too old: "Mettez à jour Dovik sur ce serveur pour utiliser les rôles."
 * Nothing there: "Aucune routine". Gone: "Cette routine n’existe plus."
 * Plans and sign-ins "expirent", settings "s’appliquent", what is left out is "ignoré". "This" is named ("cet
 * élément"), never "ceci".
 * Hints for screen readers: the third person ("Ouvre le workflow"). On the phone: "Touchez", never "cliquez".
 * Names: "de {name}" would need "d’" before a vowel. Put "avec", "à", "pour", "par", " · ", a colon, or a
 * noun between ("les dépôts du compte {login}"). No participle that tells whether the user is a man or a woman.
 *
 * One word for each thing:
 * - server: serveur. computer: ordinateur. cloud server: serveur cloud. device: appareil. phone: téléphone.
 * - agent: agent. lead agent: agent principal. chat: discussion. channel: canal. section: section.
 * - thread: fil; as a title, "Fils de discussion". reply: réponse. picture: image. photo: photo.
 * - waiting message: message en attente. turn: tour. task: tâche. step: étape. request: demande.
 * - approval: approbation. allow, deny: autoriser, refuser. approve, decline: approuver, refuser.
 * - take over, hand back: prendre la main, rendre la main. browser profile: profil de navigateur.
 * - routine: routine. schedule: planification; that of a day: programme. trigger: déclencheur. run: exécution.
 * - workflow: workflow. memory: souvenir; all of them: mémoire. instructions: instructions. skill: compétence.
 * - app: application. connector: connecteur. marketplace: marketplace. template: modèle d’agent.
 * - provider: fournisseur. endpoint, custom provider: fournisseur personnalisé. model: modèle.
 * - reasoning effort: effort de raisonnement. backup model: modèle de secours. runtime: moteur.
 * - account: compte. sign in, out: se connecter, se déconnecter. API key: clé API. token: jeton (AI: token).
 * - access: accès. permission: autorisation. workspace: espace de travail. shared folder: dossier partagé.
 * - owner: propriétaire. admin: admin. member: membre. role: rôle. invitation: invitation. pair: associer.
 * - vault: coffre-fort. login: identifiant. usage: utilisation. usage limit: limite d’utilisation.
 * - spend cap: plafond de dépenses. plan: forfait; in a chat: plan. quiet hours: heures calmes.
 * - mute: mettre en sourdine. site: site. storage: stockage. settings: réglages. refresh: actualiser.
 * - export, import, transfer: exporter, importer, transférer. update: mettre à jour, mise à jour.
 * - delete: supprimer. remove: retirer. clear: effacer. discard: abandonner. archive, restore: archiver,
 *   restaurer. hide, show again: masquer, réafficher. pin: épingler. turn on, off: activer, désactiver.
 * - connected: connecté. online, offline: en ligne, hors ligne. working: au travail. waiting: en attente.
 *   paused: en pause. failed: échec. done: terminé; a run: succès. needs you: à traiter.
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
