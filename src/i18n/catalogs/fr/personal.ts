/*
 * Holds the French texts for the user's own area: requests that wait for an answer, quick notes,
 * purchases, ready-made routines and what the agents remember. Several texts cover data that may
 * be old or incomplete, and they say so with "peut-être" instead of claiming that nothing is left.
 * Two offline texts differ in what they promise: capture.offline says that the note waits on the
 * phone and leaves when the server returns, while the general one only says that the user can go
 * on later.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * Keys are flat strings, which lets mobile.personal.capture be a title and also the start of
 * mobile.personal.capture.label; nested objects could not hold both. A routine needs two entries
 * with the same id: routines.follow-up is its title and routineInstructions.follow-up its
 * instructions, written as the user's words to the agent with "tu". Status texts such as
 * routines.failed share the prefix of the titles, so a routine can't take an id like "failed".
 * Keep the limits inside the instructions when rewording: follow-up tells the agent to send
 * nothing without asking, and evening-review tells it to ask about what it can't know.
 */
export const messages: Catalog = {
  'mobile.personal.attention.question': 'Question',
  'mobile.personal.attention.approval': 'Approbation',
  'mobile.personal.attention.takeover': 'À vous',
  'mobile.personal.attention.failed': 'Problème',
  'mobile.personal.attention.completed': 'Réponse',
  'mobile.personal.attention.loading': 'Recherche de ce qui vous attend…',
  'mobile.personal.attention.stale': 'Ces demandes ne sont peut-être plus à jour.',
  'mobile.personal.attention.partial': 'Il y a peut-être d’autres demandes sur le serveur.',
  'mobile.personal.attention.threadUnavailable': 'Ce fil n’est plus disponible.',
  'mobile.personal.capture': 'Note rapide',
  'mobile.personal.capture.label': 'Note',
  'mobile.personal.capture.placeholder': 'Qu’avez-vous en tête ?',
  'mobile.personal.capture.dictate': 'Dicter',
  'mobile.personal.capture.stop': 'Arrêter la dictée',
  'mobile.personal.capture.queue': 'Chaque agent reçoit la note comme message dans sa discussion.',
  'mobile.personal.capture.offline':
    'Ce serveur n’est pas connecté. La note attend sur votre téléphone et partira au retour du serveur.',
  'mobile.personal.owned.body':
    'Ce que vous avez acheté dans la marketplace. Ouvrez un élément pour l’ajouter à votre serveur.',
  'mobile.personal.owned.empty': 'Vous n’avez encore rien acheté.',
  'mobile.personal.owned.failed': 'Impossible de charger vos achats. Réessayez.',
  'mobile.personal.owned.unavailable': 'N’est plus disponible',
  'mobile.personal.owned.linkSignInTitle': 'De la marketplace',
  'mobile.personal.owned.linkSignInBody': 'Connectez-vous pour voir où mène ce lien.',
  'mobile.personal.owned.updateRequired':
    'Mettez à jour Dovik sur ce serveur pour ajouter la version que vous avez achetée.',
  'mobile.personal.owned.applyVersion': 'Utiliser cette version',
  'mobile.personal.owned.versionChange':
    'Votre agent a une autre version. Vous pouvez la remplacer par celle que vous avez achetée.',
  'mobile.personal.updating': 'Mise à jour…',
  'mobile.personal.savedAt': 'Enregistré : {time}',
  'mobile.personal.today': 'Aujourd’hui',
  'mobile.personal.tasks': 'Fils de discussion',
  'mobile.personal.routines': 'Idées de routines',
  'mobile.personal.routines.unavailable': 'Impossible de charger les routines. Réessayez.',
  'mobile.personal.routines.body':
    'Des tâches qu’un agent effectue tout seul pour vous. Vous pourrez modifier chaque routine après l’avoir ajoutée.',
  'mobile.personal.routines.permission':
    'Seuls les propriétaires et admins de ce serveur peuvent les ajouter.',
  'mobile.personal.routines.add': 'Ajouter',
  'mobile.personal.routines.adding': 'Ajout…',
  'mobile.personal.routines.added': 'La routine est ajoutée.',
  'mobile.personal.routines.existing': 'L’agent a déjà cette routine.',
  'mobile.personal.routines.failed': 'Impossible d’ajouter la routine. Réessayez.',
  'mobile.personal.routines.morning-plan': 'Plan du matin',
  'mobile.personal.routines.evening-review': 'Bilan du soir',
  'mobile.personal.routines.weekly-review': 'Bilan de la semaine',
  'mobile.personal.routines.research': 'Recherche',
  'mobile.personal.routines.follow-up': 'Suivi',
  'mobile.personal.routineInstructions.morning-plan':
    'Planifie ma journée. Regarde mon calendrier, mes tâches en cours et ce que nous n’avons pas terminé. Donne-moi les trois choses les plus importantes aujourd’hui, dans l’ordre où je devrais les faire, et dis-moi ce que je dois préparer.',
  'mobile.personal.routineInstructions.evening-review':
    'Fais le point sur ma journée. Dis-moi en quelques lignes ce qui a été fait, ce qui reste à faire et ce que j’ai promis à quelqu’un. Demande-moi tout ce que tu ne peux pas savoir.',
  'mobile.personal.routineInstructions.weekly-review':
    'Fais le point sur ma semaine. Résume ce qui est terminé, ce qui a avancé et ce qui est bloqué, et propose les priorités de la semaine prochaine.',
  'mobile.personal.routineInstructions.research':
    'Cherche ce qu’il y a de nouveau dans les domaines sur lesquels je travaille. Dis-moi seulement ce que je devrais savoir, avec la source de chaque point, et pourquoi c’est important pour moi.',
  'mobile.personal.routineInstructions.follow-up':
    'Cherche les personnes qui attendent une réponse de ma part, et les réponses que j’attends. Classe-les par urgence et prépare un court message pour chacune. N’envoie rien sans me demander.',
  'mobile.personal.memory': 'Mémoire',
  'mobile.personal.memory.body':
    'Vos agents se souviennent de ce qui compte. Voyez ce que chacun sait, et corrigez ce qui est faux.',
  'mobile.personal.chooseAssistant': 'Choisir un agent',
  'mobile.personal.offline': 'Ce serveur n’est pas connecté. Vous pourrez continuer à son retour.',
  'mobile.personal.owned': 'Achats',
  'mobile.personal.noServer': 'Choisissez d’abord un serveur',
  'mobile.personal.noAgents': 'Ce serveur n’a encore aucun agent.',
  'mobile.personal.tabLoadFailed':
    'Tout n’a pas pu être chargé. Cette liste n’est peut-être plus à jour.',
};
