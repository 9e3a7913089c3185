/*
 * Holds the German wording for a user's personal area: requests waiting for attention, quick
 * notes, marketplace purchases, routine ideas and agent memory. The whole module is one constant
 * that maps dotted keys to text, and the type import is erased at compile time, so loading it runs
 * no logic. Most entries are labels or status sentences that address the user informally with
 * "du". The routine instructions are different, since they are full prompts spoken by the user to
 * an agent.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * Keys are flat strings, not paths: 'mobile.personal.capture' has its own text and is also the
 * prefix of 'mobile.personal.capture.label', so nesting the map would need one key to be both
 * string and object. Each routine suffix, such as 'morning-plan', occurs under both 'routines'
 * (title) and 'routineInstructions' (prompt), so rename or add them in pairs. Prompt wording
 * carries behaviour: the follow-up prompt ends by telling the agent to send nothing without
 * asking, and a translation that drops this loses the limit. '{time}' must stay literal; filled
 * with 14:05 it reads 'Gespeichert: 14:05'.
 */
export const messages: Catalog = {
  'mobile.personal.attention.question': 'Frage',
  'mobile.personal.attention.approval': 'Freigabe',
  'mobile.personal.attention.takeover': 'Du bist dran',
  'mobile.personal.attention.failed': 'Problem',
  'mobile.personal.attention.completed': 'Antwort',
  'mobile.personal.attention.loading': 'Anfragen werden geladen…',
  'mobile.personal.attention.stale': 'Diese Anfragen sind vielleicht nicht mehr aktuell.',
  'mobile.personal.attention.partial': 'Auf dem Server gibt es vielleicht mehr Anfragen als hier.',
  'mobile.personal.attention.threadUnavailable': 'Dieser Thread ist nicht mehr verfügbar.',
  'mobile.personal.capture': 'Kurze Notiz',
  'mobile.personal.capture.label': 'Notiz',
  'mobile.personal.capture.placeholder': 'Was geht dir durch den Kopf?',
  'mobile.personal.capture.dictate': 'Diktieren',
  'mobile.personal.capture.stop': 'Diktat beenden',
  'mobile.personal.capture.queue': 'Jeder Agent bekommt die Notiz als Nachricht in seinem Chat.',
  'mobile.personal.capture.offline':
    'Dieser Server ist nicht verbunden. Die Notiz wartet auf deinem Smartphone und geht raus, sobald er wieder da ist.',
  'mobile.personal.owned.body':
    'Was du im Marktplatz gekauft hast. Öffne etwas davon, um es deinem Server hinzuzufügen.',
  'mobile.personal.owned.empty': 'Du hast noch nichts gekauft.',
  'mobile.personal.owned.failed': 'Deine Käufe konnten nicht geladen werden. Versuche es erneut.',
  'mobile.personal.owned.unavailable': 'Nicht mehr verfügbar',
  'mobile.personal.owned.linkSignInTitle': 'Aus dem Marktplatz',
  'mobile.personal.owned.linkSignInBody': 'Melde dich an, um zu sehen, wohin dieser Link führt.',
  'mobile.personal.owned.updateRequired':
    'Aktualisiere Dovik auf diesem Server, um die gekaufte Version hinzuzufügen.',
  'mobile.personal.owned.applyVersion': 'Diese Version verwenden',
  'mobile.personal.owned.versionChange':
    'Dein Agent hat eine andere Version. Du kannst sie durch die gekaufte ersetzen.',
  'mobile.personal.updating': 'Wird aktualisiert…',
  'mobile.personal.savedAt': 'Gespeichert: {time}',
  'mobile.personal.today': 'Heute',
  'mobile.personal.tasks': 'Threads',
  'mobile.personal.routines': 'Ideen für Routinen',
  'mobile.personal.routines.unavailable':
    'Die Routinen konnten nicht geladen werden. Versuche es erneut.',
  'mobile.personal.routines.body':
    'Arbeit, die ein Agent von selbst für dich erledigt. Nach dem Hinzufügen kannst du jede Routine ändern.',
  'mobile.personal.routines.permission':
    'Nur Inhaber und Admins dieses Servers können sie hinzufügen.',
  'mobile.personal.routines.add': 'Hinzufügen',
  'mobile.personal.routines.adding': 'Wird hinzugefügt…',
  'mobile.personal.routines.added': 'Die Routine ist hinzugefügt.',
  'mobile.personal.routines.existing': 'Der Agent hat diese Routine schon.',
  'mobile.personal.routines.failed':
    'Die Routine konnte nicht hinzugefügt werden. Versuche es erneut.',
  'mobile.personal.routines.morning-plan': 'Tagesplan',
  'mobile.personal.routines.evening-review': 'Tagesrückblick',
  'mobile.personal.routines.weekly-review': 'Wochenrückblick',
  'mobile.personal.routines.research': 'Recherche',
  'mobile.personal.routines.follow-up': 'Nachfassen',
  'mobile.personal.routineInstructions.morning-plan':
    'Plane meinen Tag. Schau in meinen Kalender, auf meine offenen Aufgaben und auf das, was wir nicht fertig bekommen haben. Nenne mir die drei Dinge, die heute am wichtigsten sind, in der Reihenfolge, in der ich sie angehen sollte, und sag mir, was ich vorbereiten muss.',
  'mobile.personal.routineInstructions.evening-review':
    'Blicke auf meinen Tag zurück. Sag mir in wenigen Zeilen, was erledigt wurde, was noch offen ist und was ich jemandem versprochen habe. Frag mich nach allem, was du nicht wissen kannst.',
  'mobile.personal.routineInstructions.weekly-review':
    'Blicke auf meine Woche zurück. Fasse zusammen, was fertig geworden ist, was vorangekommen ist und was feststeckt, und schlag vor, worum es nächste Woche gehen sollte.',
  'mobile.personal.routineInstructions.research':
    'Finde heraus, was es bei den Themen, an denen ich arbeite, Neues gibt. Sag mir nur, was ich wissen sollte, mit der Quelle zu jedem Punkt, und warum es für mich wichtig ist.',
  'mobile.personal.routineInstructions.follow-up':
    'Such nach Leuten, die auf eine Antwort von mir warten, und nach Antworten, auf die ich warte. Ordne alles nach Dringlichkeit und entwirf jeweils eine kurze Nachricht. Sende nichts, ohne mich zu fragen.',
  'mobile.personal.memory': 'Gedächtnis',
  'mobile.personal.memory.body':
    'Deine Agenten merken sich, was wichtig ist. Sieh nach, was jeder von ihnen weiß, und korrigiere, was nicht stimmt.',
  'mobile.personal.chooseAssistant': 'Agent auswählen',
  'mobile.personal.offline':
    'Dieser Server ist nicht verbunden. Du kannst weitermachen, sobald er wieder da ist.',
  'mobile.personal.owned': 'Käufe',
  'mobile.personal.noServer': 'Wähle zuerst einen Server',
  'mobile.personal.noAgents': 'Dieser Server hat noch keine Agenten.',
  'mobile.personal.tabLoadFailed':
    'Nicht alles konnte geladen werden. Diese Liste ist vielleicht nicht mehr aktuell.',
};
