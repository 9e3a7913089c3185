/*
 * Supplies the Spanish texts for setting up a first agent, from the greeting through server, role,
 * name and first task to the finished agent. The object is a flat map from key to sentence,
 * without logic or state. Words in braces, such as {name}, are filled in outside this catalog and
 * must keep their exact spelling. Two voices alternate: the ideas are what the user says to the
 * agent, while the questions about work, name and first task are what the agent says to the user.
 * "Mi" therefore means the user in "mi semana" but the agent in "mi trabajo".
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * Builder, researcher, planner, writer and helper each have a title, a Body text and ideas
 * numbered 1 to 3; custom has no ideas. Titles name the activity ("Redacción"), which gives the
 * agent no gender and still reads well after a verb: {role} as "Redacción" makes "Elegir
 * Redacción". {current} 2 and {total} 5 make "Paso 2 de 5". {name} is a server while connecting,
 * but the agent in the later steps. bodyTask says that work has begun, so it fits only an agent
 * created with a task; bodyRole makes no such promise. computerSteps quotes a button, and the
 * quote must match its label.
 */
export const messages: Catalog = {
  'mobile.onboarding.idea.builder1': 'Crea un sitio web de una página sobre mi pasatiempo.',
  'mobile.onboarding.idea.builder2':
    'Haz una pequeña herramienta para dividir una cuenta entre amigos.',
  'mobile.onboarding.idea.builder3': 'Convierte una tabla mía en un gráfico que pueda compartir.',
  'mobile.onboarding.idea.researcher1': 'Compara tres portátiles para trabajar de viaje.',
  'mobile.onboarding.idea.researcher2': 'Averigua qué ha cambiado este mes en mi campo.',
  'mobile.onboarding.idea.researcher3': 'Explícame un tema en cinco minutos. Pregúntame cuál.',
  'mobile.onboarding.idea.planner1':
    'Planifica una escapada de fin de semana para dos con poco presupuesto.',
  'mobile.onboarding.idea.planner2':
    'Ayúdame a planificar mi semana. Pregúntame qué tengo en mente.',
  'mobile.onboarding.idea.planner3': 'Haz un plan para aprender un idioma en tres meses.',
  'mobile.onboarding.idea.writer1': 'Escribe una respuesta amable a un correo difícil.',
  'mobile.onboarding.idea.writer2': 'Redacta una publicación breve sobre un proyecto mío.',
  'mobile.onboarding.idea.writer3': 'Mejora un texto que te voy a enviar.',
  'mobile.onboarding.idea.helper1': 'Muéstrame qué puedes hacer por mí.',
  'mobile.onboarding.idea.helper2': 'Ayúdame a terminar una cosa hoy. Pregúntame cuál.',
  'mobile.onboarding.idea.helper3': 'Propón una rutina que me ahorre tiempo cada semana.',
  'mobile.onboarding.role.builder': 'Desarrollo',
  'mobile.onboarding.role.builderBody':
    'Crea sitios web, pequeñas herramientas y prototipos, y se ocupa de que sigan funcionando.',
  'mobile.onboarding.role.researcher': 'Investigación',
  'mobile.onboarding.role.researcherBody':
    'Busca información, compara fuentes y resume lo importante, con enlaces.',
  'mobile.onboarding.role.planner': 'Planificación',
  'mobile.onboarding.role.plannerBody':
    'Convierte objetivos en planes, lleva la cuenta de las fechas y te recuerda lo siguiente.',
  'mobile.onboarding.role.writer': 'Redacción',
  'mobile.onboarding.role.writerBody':
    'Redacta, acorta y mejora textos, desde una respuesta rápida hasta un artículo largo.',
  'mobile.onboarding.role.helper': 'Ayuda general',
  'mobile.onboarding.role.helperBody':
    'Ayuda con lo que surja y pregunta cuando algo no está claro.',
  'mobile.onboarding.role.custom': 'Un agente a tu medida',
  'mobile.onboarding.role.customBody': 'Tú decides qué hace y qué aspecto tiene.',
  'mobile.onboarding.role.question': '¿Cuál es mi trabajo?',
  'mobile.onboarding.progress': 'Paso {current} de {total}',
  'mobile.onboarding.skip': 'Omitir',
  'mobile.onboarding.hello.title': 'Recibe ayuda de tu primer agente',
  'mobile.onboarding.hello.body':
    'Un agente es un asistente que trabaja por su cuenta en un equipo. Escribes lo que necesitas y lo hace, aunque lleves el teléfono en el bolsillo.',
  'mobile.onboarding.hello.start': 'Empezar',
  'mobile.onboarding.server.title': '¿Dónde trabajará tu agente?',
  'mobile.onboarding.server.body':
    'Necesita un equipo que pueda usar, llamado servidor. Solo lo conectas una vez.',
  'mobile.onboarding.server.connecting': 'Conectando con {name}…',
  'mobile.onboarding.server.invitation': 'Tengo una invitación',
  'mobile.onboarding.server.invitationBody':
    'Únete al servidor de alguien que conoces, con su enlace o código QR.',
  'mobile.onboarding.server.cloud': 'Un servidor en la nube',
  'mobile.onboarding.server.cloudBody':
    'Lo mantenemos en marcha por ti, día y noche. No hay que instalar nada.',
  'mobile.onboarding.server.computer': 'Mi propio equipo',
  'mobile.onboarding.server.computerBody': 'Dovik funciona en él y allí trabaja tu agente.',
  'mobile.onboarding.server.computerTitle': 'Conecta tu equipo',
  'mobile.onboarding.server.computerSteps':
    'Abre Dovik en tu equipo y elige conectar un teléfono. Luego cierra sesión aquí, toca “Conectar tu equipo” y escanea el código.',
  'mobile.onboarding.server.signOut': 'Cerrar sesión',
  'mobile.onboarding.agent.title': '¿Con qué necesitas ayuda?',
  'mobile.onboarding.agent.body': 'Empieza con un agente. Después puedes cambiarlo y añadir otros.',
  'mobile.onboarding.agent.pickerLabel': 'Tu primer agente',
  'mobile.onboarding.agent.choose': 'Elegir {role}',
  'mobile.onboarding.agent.startFromScratch': 'Crear el mío',
  'mobile.onboarding.custom.title': 'Ponle cara',
  'mobile.onboarding.custom.body': 'Para que lo reconozcas entre tus chats.',
  'mobile.onboarding.custom.roleLabel': 'Trabajo',
  'mobile.onboarding.custom.rolePlaceholder':
    'Escríbelo como se lo contarías a alguien nuevo en el trabajo',
  'mobile.onboarding.name.question': '¿Cómo me llamo?',
  'mobile.onboarding.name.greeting': '¡Hola, soy {name}!',
  'mobile.onboarding.name.label': 'Nombre',
  'mobile.onboarding.name.placeholder': 'El nombre que quieras',
  'mobile.onboarding.name.idea1': 'Robin',
  'mobile.onboarding.name.idea2': 'Juno',
  'mobile.onboarding.name.idea3': 'Milo',
  'mobile.onboarding.name.idea4': 'Pixel',
  'mobile.onboarding.name.continue': 'Continuar',
  'mobile.onboarding.task.question': '¿En qué te ayudo primero?',
  'mobile.onboarding.task.label': 'Primera tarea',
  'mobile.onboarding.task.placeholder': 'Escríbela con tus palabras o elige una idea',
  'mobile.onboarding.task.create': 'Crear {name}',
  'mobile.onboarding.task.creating': 'Creando…',
  'mobile.onboarding.task.withoutTask': 'Crear sin tarea',
  'mobile.onboarding.task.failed': 'No se pudo crear el agente. Inténtalo de nuevo.',
  'mobile.onboarding.ready.stamp': 'Tu primer agente',
  'mobile.onboarding.ready.title': '{name} ya está aquí',
  'mobile.onboarding.ready.bodyTask': '{name} ha empezado con tu tarea. Síguela en el chat.',
  'mobile.onboarding.ready.bodyRole': '{name} te espera en el chat.',
  'mobile.onboarding.ready.open': 'Abrir el chat',
};
