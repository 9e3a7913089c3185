/*
 * Holds the Spanish texts for the user's own area: things that wait for an answer, quick notes,
 * purchases, routine ideas and memory. The entries are static strings in a flat map. Dots in a key
 * are only characters, which is why 'mobile.personal.capture' can have a text of its own beside
 * 'mobile.personal.capture.label'; nested objects couldn't hold both. Most texts speak to the
 * user, but those under routineInstructions are the user's words to an agent, so there a change of
 * wording changes what the agent is asked to do.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * The five routine ids, such as morning-plan, appear twice, as a title under routines and as a
 * task under routineInstructions, and must be spelled alike in both. Titles share their prefix
 * with texts such as add, body and failed, so a new id must not take one of those words. The
 * follow-up task ends by forbidding the agent to send anything unasked; keep that sentence.
 * "stale" warns that the list may be old, "partial" that it may be too short. The colon in savedAt
 * avoids an article: {time} as 9:00 gives "Guardado: 9:00", and 1:00 works just as well.
 */
export const messages: Catalog = {
  'mobile.personal.attention.question': 'Pregunta',
  'mobile.personal.attention.approval': 'Aprobación',
  'mobile.personal.attention.takeover': 'Te toca a ti',
  'mobile.personal.attention.failed': 'Problema',
  'mobile.personal.attention.completed': 'Respuesta',
  'mobile.personal.attention.loading': 'Buscando lo que te espera…',
  'mobile.personal.attention.stale': 'Puede que estas solicitudes no estén al día.',
  'mobile.personal.attention.partial':
    'Puede que el servidor tenga más solicitudes que las que aparecen aquí.',
  'mobile.personal.attention.threadUnavailable': 'Este hilo ya no está disponible.',
  'mobile.personal.capture': 'Nota rápida',
  'mobile.personal.capture.label': 'Nota',
  'mobile.personal.capture.placeholder': '¿Qué tienes en mente?',
  'mobile.personal.capture.dictate': 'Dictar',
  'mobile.personal.capture.stop': 'Dejar de dictar',
  'mobile.personal.capture.queue': 'Cada agente recibe la nota como un mensaje en su chat.',
  'mobile.personal.capture.offline':
    'Este servidor no está conectado. La nota espera en tu teléfono y se enviará cuando el servidor vuelva.',
  'mobile.personal.owned.body':
    'Lo que has comprado en el marketplace. Abre un elemento para añadirlo a tu servidor.',
  'mobile.personal.owned.empty': 'Aún no has comprado nada.',
  'mobile.personal.owned.failed': 'No se pudo cargar lo que has comprado. Inténtalo de nuevo.',
  'mobile.personal.owned.unavailable': 'Ya no está disponible',
  'mobile.personal.owned.linkSignInTitle': 'Del marketplace',
  'mobile.personal.owned.linkSignInBody': 'Inicia sesión para ver adónde lleva este enlace.',
  'mobile.personal.owned.updateRequired':
    'Actualiza Dovik en este servidor para añadir la versión que compraste.',
  'mobile.personal.owned.applyVersion': 'Usar esta versión',
  'mobile.personal.owned.versionChange':
    'Tu agente tiene otra versión. Puedes cambiarla por la que compraste.',
  'mobile.personal.updating': 'Actualizando…',
  'mobile.personal.savedAt': 'Guardado: {time}',
  'mobile.personal.today': 'Hoy',
  'mobile.personal.tasks': 'Hilos',
  'mobile.personal.routines': 'Ideas de rutinas',
  'mobile.personal.routines.unavailable': 'No se pudieron cargar las rutinas. Inténtalo de nuevo.',
  'mobile.personal.routines.body':
    'Trabajo que un agente hace para ti por su cuenta. Puedes cambiar cada rutina después de añadirla.',
  'mobile.personal.routines.permission':
    'Solo los propietarios y administradores de este servidor pueden añadirlas.',
  'mobile.personal.routines.add': 'Añadir',
  'mobile.personal.routines.adding': 'Añadiendo…',
  'mobile.personal.routines.added': 'La rutina se ha añadido.',
  'mobile.personal.routines.existing': 'El agente ya tiene esta rutina.',
  'mobile.personal.routines.failed': 'No se pudo añadir la rutina. Inténtalo de nuevo.',
  'mobile.personal.routines.morning-plan': 'Plan de la mañana',
  'mobile.personal.routines.evening-review': 'Repaso del día',
  'mobile.personal.routines.weekly-review': 'Repaso de la semana',
  'mobile.personal.routines.research': 'Investigación',
  'mobile.personal.routines.follow-up': 'Seguimiento',
  'mobile.personal.routineInstructions.morning-plan':
    'Planifica mi día. Revisa mi calendario, mis tareas abiertas y lo que dejamos sin terminar. Dime las tres cosas más importantes de hoy, en el orden en que debería hacerlas, y qué tengo que preparar.',
  'mobile.personal.routineInstructions.evening-review':
    'Repasa mi día. Dime en pocas líneas qué se hizo, qué sigue abierto y qué le prometí a alguien. Pregúntame todo lo que no puedas saber.',
  'mobile.personal.routineInstructions.weekly-review':
    'Repasa mi semana. Resume qué se terminó, qué avanzó y qué está atascado, y propón en qué centrarse la próxima semana.',
  'mobile.personal.routineInstructions.research':
    'Averigua qué hay de nuevo en los temas en los que trabajo. Cuéntame solo lo que debería saber, con la fuente de cada punto y por qué me importa.',
  'mobile.personal.routineInstructions.follow-up':
    'Busca a las personas que esperan una respuesta mía y las respuestas que espero yo. Ordénalas por urgencia y redacta un mensaje corto para cada una. No envíes nada sin preguntarme.',
  'mobile.personal.memory': 'Memoria',
  'mobile.personal.memory.body':
    'Tus agentes recuerdan lo importante. Mira lo que sabe cada uno y corrígelo.',
  'mobile.personal.chooseAssistant': 'Elige un agente',
  'mobile.personal.offline': 'Este servidor no está conectado. Podrás seguir cuando vuelva.',
  'mobile.personal.owned': 'Compras',
  'mobile.personal.noServer': 'Elige antes un servidor',
  'mobile.personal.noAgents': 'Este servidor aún no tiene agentes.',
  'mobile.personal.tabLoadFailed': 'No se pudo cargar todo. Puede que esta lista no esté al día.',
};
