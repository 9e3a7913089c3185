/*
 * The style of the Spanish texts.
 *
 * Tone: a helpful colleague, "tú", present tense, short sentences, no "por favor". Neutral Spanish, at home in
 * Madrid and in Mexico: no "ordenador", "móvil", "celular", "vosotros", "coste", "pulsar"; but "video".
 * Marks: ¿ ¡ “ ” …, and a no-break blank before "%" and units.
 * Titles, labels and buttons: capital only at the start, no full stop. Buttons and menus: the infinitive
 * ("Eliminar"). What the user is asked to do, in a text: the imperative ("Elige otro").
 * Asking: "¿Eliminar este recuerdo?" Then "Esta acción no se puede deshacer." Then "Eliminar".
 * Failing: "No se pudo guardar el nombre. Inténtalo de nuevo." On its way: "Guardando…".
 * Away: "Este servidor no está conectado." or "Conéctate a este servidor para ver sus sitios."
 * Too old: "Actualiza Dovik en este servidor para usar los roles."
 * Nothing there: "Aún no hay rutinas". Gone: "Esta rutina ya no existe."
 * Hints for screen readers: the third person ("Abre el flujo"). On the phone: "toca"; "clic" in browsers only.
 * People: no participle that shows whether the user is a man or a woman ("Has iniciado sesión").
 * Names may be of any gender: no adjective or article goes with them; a noun, a verb or a colon does.
 * Times stand without an article ("hasta {end}"), since it would be "las 9:00" but "la 1:00".
 * What follows a press or waits for something is told in the future: "Se eliminará", "Se enviará cuando vuelva".
 * A state that has no subject: "Esperando tu respuesta", since "Espera tu respuesta" reads as an order.
 *
 * One word for each thing:
 * - server: servidor. computer: equipo. cloud server: servidor en la nube. device: dispositivo.
 *   On the way to the first server: PC o Mac, since "equipo" is first of all a team.
 * - phone: teléfono. agent: agente. lead agent: agente principal. chat: chat. thread: hilo. channel: canal.
 * - section: sección. message: mensaje. reply: respuesta. picture: imagen. waiting message: mensaje en espera.
 * - turn: turno. task: tarea. step: paso. request: solicitud. question: pregunta. approval: aprobación.
 * - allow, deny: permitir, denegar. approve, decline: aprobar, rechazar.
 * - needs you: te necesita; of things in a list: te espera, pendiente. computer use: uso del equipo.
 * - support: soporte. to run, of a program or model: ejecutarse.
 * - take over, hand back: tomar el control, devolver el control. browser profile: perfil de navegador.
 * - routine: rutina. schedule: horario. trigger: activador. workflow: flujo. run: ejecución.
 * - memory: recuerdo; all of them: memoria. instructions: instrucciones. skill: habilidad. app: aplicación.
 * - connector: conector. template: plantilla. marketplace: marketplace. registry: catálogo. log: registro.
 * - provider: proveedor. endpoint, custom provider: proveedor personalizado. runtime: programa del proveedor.
 * - model: modelo. reasoning effort: nivel de razonamiento. backup model: modelo de respaldo. account: cuenta.
 * - access: acceso. permission: permiso. workspace: espacio de trabajo. shared folder: carpeta compartida.
 * - owner: propietario. admin: administrador. member: miembro. role: rol. invitation: invitación.
 * - pair: vincular. sign in, sign out: iniciar sesión, cerrar sesión. e-mail: correo. settings: ajustes.
 * - vault: bóveda. login: credenciales. password: contraseña. key, signing secret: clave, clave de firma.
 * - usage: uso. usage limit: límite de uso. spend cap: límite de gasto. cost: gasto. storage: almacenamiento.
 * - quiet hours: horas de silencio. mute: silenciar. site: sitio. default: predeterminado, (por defecto).
 * - delete: eliminar. remove: quitar. clear: borrar; a list: vaciar. discard: descartar. restore: restaurar.
 * - hide, show again: ocultar, volver a mostrar. pin, unpin: fijar, desfijar. refresh: recargar.
 * - turn on, off: activar, desactivar. update: actualizar. connected: conectado. offline: sin conexión.
 * - working: trabajando. waiting: en espera. paused: en pausa. failed: con error. done: hecho; of a button that
 *   closes a page: "Listo". On buttons, "Tomar control" and "Devolver control" are enough.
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
