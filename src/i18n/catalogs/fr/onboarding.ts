/*
 * Holds the French texts that lead a new user to a first agent: choose a server, choose a role or
 * describe one, give a name, set a first task, then open the chat. Three voices alternate, and the
 * key decides which one applies. The idea texts are orders from the user to the agent, so they use
 * "tu". The question texts for role, name and task, and the greeting, are the agent speaking of
 * itself as "je". Titles and explanations speak to the user as "vous", while the role bodies
 * describe the agent in the third person with the subject left out.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * The role id ties the groups together: builder has a name in role.builder, a description in
 * role.builderBody and the ideas builder1 to builder3. The custom role has a name and a body but
 * no ideas. Placeholders must keep their spelling, since values are matched to them by name:
 * current 2 and total 5 give "Étape 2 sur 5". In server.connecting {name} stands for what is being
 * connected to, elsewhere for the agent. "{name} est là" needs no agreement, so it suits any name.
 * Text in server.computerSteps quotes a label in « », so both must change together. Typographic
 * apostrophes need no escaping, whereas a straight one would end the string.
 */
export const messages: Catalog = {
  'mobile.onboarding.idea.builder1': 'Crée un site d’une page sur mon loisir préféré.',
  'mobile.onboarding.idea.builder2': 'Fais un petit outil pour partager une addition entre amis.',
  'mobile.onboarding.idea.builder3': 'Transforme un de mes tableaux en graphique à partager.',
  'mobile.onboarding.idea.researcher1':
    'Compare trois ordinateurs portables pour travailler en déplacement.',
  'mobile.onboarding.idea.researcher2': 'Cherche ce qui a changé dans mon domaine ce mois-ci.',
  'mobile.onboarding.idea.researcher3':
    'Explique-moi un sujet en cinq minutes. Demande-moi lequel.',
  'mobile.onboarding.idea.planner1': 'Prépare un week-end à deux avec un petit budget.',
  'mobile.onboarding.idea.planner2':
    'Aide-moi à planifier ma semaine. Demande-moi ce que j’ai en tête.',
  'mobile.onboarding.idea.planner3': 'Fais un plan pour apprendre une langue en trois mois.',
  'mobile.onboarding.idea.writer1': 'Écris une réponse aimable à un e-mail délicat.',
  'mobile.onboarding.idea.writer2': 'Rédige un court post sur un de mes projets.',
  'mobile.onboarding.idea.writer3': 'Améliore un texte que je vais t’envoyer.',
  'mobile.onboarding.idea.helper1': 'Montre-moi ce que tu peux faire pour moi.',
  'mobile.onboarding.idea.helper2':
    'Aide-moi à régler une chose aujourd’hui. Demande-moi laquelle.',
  'mobile.onboarding.idea.helper3':
    'Propose une routine qui me ferait gagner du temps chaque semaine.',
  'mobile.onboarding.role.builder': 'Créateur',
  'mobile.onboarding.role.builderBody':
    'Crée des sites web, de petits outils et des prototypes, et veille à ce qu’ils fonctionnent.',
  'mobile.onboarding.role.researcher': 'Chercheur',
  'mobile.onboarding.role.researcherBody':
    'Se renseigne, compare les sources et résume l’essentiel, liens à l’appui.',
  'mobile.onboarding.role.planner': 'Organisateur',
  'mobile.onboarding.role.plannerBody':
    'Transforme les objectifs en plans, suit les échéances et vous rappelle la suite.',
  'mobile.onboarding.role.writer': 'Rédacteur',
  'mobile.onboarding.role.writerBody':
    'Rédige, raccourcit et améliore des textes, de la réponse rapide au long article.',
  'mobile.onboarding.role.helper': 'Assistant',
  'mobile.onboarding.role.helperBody':
    'Aide pour tout ce qui se présente, et pose des questions quand quelque chose n’est pas clair.',
  'mobile.onboarding.role.custom': 'Votre propre agent',
  'mobile.onboarding.role.customBody': 'Vous décidez de ce qu’il fait et de son apparence.',
  'mobile.onboarding.role.question': 'Quel est mon rôle ?',
  'mobile.onboarding.progress': 'Étape {current} sur {total}',
  'mobile.onboarding.skip': 'Passer',
  'mobile.onboarding.hello.title': 'Faites-vous aider par votre premier agent',
  'mobile.onboarding.hello.body':
    'Un agent est un assistant qui travaille en autonomie sur un ordinateur. Dites-lui ce dont vous avez besoin et il s’en charge, même quand votre téléphone est dans votre poche.',
  'mobile.onboarding.hello.start': 'Commencer',
  'mobile.onboarding.server.title': 'Où votre agent va-t-il travailler ?',
  'mobile.onboarding.server.body':
    'Il lui faut un ordinateur, appelé serveur. Vous le connectez une seule fois.',
  'mobile.onboarding.server.connecting': 'Connexion à {name}…',
  'mobile.onboarding.server.invitation': 'J’ai une invitation',
  'mobile.onboarding.server.invitationBody':
    'Rejoignez le serveur d’une personne que vous connaissez, avec son lien ou son code QR.',
  'mobile.onboarding.server.cloud': 'Un serveur dans le cloud',
  'mobile.onboarding.server.cloudBody':
    'Nous le faisons tourner pour vous, jour et nuit. Rien à installer.',
  'mobile.onboarding.server.computer': 'Mon propre ordinateur',
  'mobile.onboarding.server.computerBody': 'Dovik y est installé, et votre agent y travaille.',
  'mobile.onboarding.server.computerTitle': 'Connecter votre ordinateur',
  'mobile.onboarding.server.computerSteps':
    'Ouvrez Dovik sur votre ordinateur et choisissez de connecter un téléphone. Ensuite, déconnectez-vous ici, touchez « Connecter votre ordinateur » et scannez le code.',
  'mobile.onboarding.server.signOut': 'Se déconnecter',
  'mobile.onboarding.agent.title': 'Pour quoi avez-vous besoin d’aide ?',
  'mobile.onboarding.agent.body':
    'Commencez avec un agent. Vous pourrez le modifier plus tard et en ajouter d’autres.',
  'mobile.onboarding.agent.pickerLabel': 'Votre premier agent',
  'mobile.onboarding.agent.choose': 'Choisir {role}',
  'mobile.onboarding.agent.startFromScratch': 'Créer le mien',
  'mobile.onboarding.custom.title': 'Donnez-lui un visage',
  'mobile.onboarding.custom.body': 'Pour le reconnaître parmi vos discussions.',
  'mobile.onboarding.custom.roleLabel': 'Rôle',
  'mobile.onboarding.custom.rolePlaceholder': 'Décrivez-le comme à un nouveau collègue',
  'mobile.onboarding.name.question': 'Quel est mon nom ?',
  'mobile.onboarding.name.greeting': 'Bonjour, je m’appelle {name} !',
  'mobile.onboarding.name.label': 'Nom',
  'mobile.onboarding.name.placeholder': 'Le nom que vous voulez',
  'mobile.onboarding.name.idea1': 'Robin',
  'mobile.onboarding.name.idea2': 'Juno',
  'mobile.onboarding.name.idea3': 'Milo',
  'mobile.onboarding.name.idea4': 'Pixel',
  'mobile.onboarding.name.continue': 'Continuer',
  'mobile.onboarding.task.question': 'Par quoi puis-je commencer ?',
  'mobile.onboarding.task.label': 'Première tâche',
  'mobile.onboarding.task.placeholder': 'Écrivez-la avec vos propres mots, ou choisissez une idée',
  'mobile.onboarding.task.create': 'Créer {name}',
  'mobile.onboarding.task.creating': 'Création…',
  'mobile.onboarding.task.withoutTask': 'Créer sans tâche',
  'mobile.onboarding.task.failed': 'Impossible de créer l’agent. Réessayez.',
  'mobile.onboarding.ready.stamp': 'Votre premier agent',
  'mobile.onboarding.ready.title': '{name} est là',
  'mobile.onboarding.ready.bodyTask':
    '{name} a commencé votre tâche. Suivez son travail dans la discussion.',
  'mobile.onboarding.ready.bodyRole': '{name} vous attend dans la discussion.',
  'mobile.onboarding.ready.open': 'Ouvrir la discussion',
};
