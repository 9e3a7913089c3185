/*
 * Supplies the Turkish texts of the user's own area on the phone: what waits for an answer, the
 * quick note, things bought in the marketplace, routine ideas and agent memory. Most entries speak
 * to the user as "siz", but the routineInstructions entries are orders from the user to an agent,
 * so they use the plain "planla", "anlat" and say "my day". A routine idea is two entries joined
 * by the end of their keys: routines.morning-plan is the title "Sabah planı", and
 * routineInstructions.morning-plan is the task itself. The same five endings occur in both groups,
 * so a new idea needs both.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * Keys are flat strings, not paths: mobile.personal.routines is a text of its own and also the
 * start of longer keys, as are capture, owned and memory, so the table can't be turned into nested
 * objects as it stands. Rewording a routineInstructions text changes what the agent is asked to
 * do, not just a label; the last sentence of follow-up, which forbids sending anything without
 * asking, has to survive any edit. {time} follows a colon, so 14:30 gives "Kaydedildi: 14:30" with
 * no ending to adapt. The key tasks reads "Konular", the word used here for threads.
 */
export const messages: Catalog = {
  'mobile.personal.attention.question': 'Soru',
  'mobile.personal.attention.approval': 'Onay',
  'mobile.personal.attention.takeover': 'Sıra sizde',
  'mobile.personal.attention.failed': 'Sorun',
  'mobile.personal.attention.completed': 'Yanıt',
  'mobile.personal.attention.loading': 'Sizi bekleyenler aranıyor…',
  'mobile.personal.attention.stale': 'Bu istekler güncel olmayabilir.',
  'mobile.personal.attention.partial': 'Sunucuda burada listelenenden daha fazla istek olabilir.',
  'mobile.personal.attention.threadUnavailable': 'Bu konu artık yok.',
  'mobile.personal.capture': 'Hızlı not',
  'mobile.personal.capture.label': 'Not',
  'mobile.personal.capture.placeholder': 'Aklınızda ne var?',
  'mobile.personal.capture.dictate': 'Dikte et',
  'mobile.personal.capture.stop': 'Dikteyi durdur',
  'mobile.personal.capture.queue': 'Her ajan notu kendi sohbetinde mesaj olarak alır.',
  'mobile.personal.capture.offline':
    'Bu sunucu bağlı değil. Not telefonunuzda bekler, bağlantı gelince gönderilir.',
  'mobile.personal.owned.body':
    'Pazar yerinden satın aldıklarınız. Sunucunuza eklemek için bir öğeyi açın.',
  'mobile.personal.owned.empty': 'Henüz bir şey satın almadınız.',
  'mobile.personal.owned.failed': 'Satın aldıklarınız yüklenemedi. Tekrar deneyin.',
  'mobile.personal.owned.unavailable': 'Artık yok',
  'mobile.personal.owned.linkSignInTitle': 'Pazar yerinden',
  'mobile.personal.owned.linkSignInBody':
    'Bu bağlantının nereye götürdüğünü görmek için oturum açın.',
  'mobile.personal.owned.updateRequired':
    'Satın aldığınız sürümü eklemek için bu sunucudaki Dovik’i güncelleyin.',
  'mobile.personal.owned.applyVersion': 'Bu sürümü kullan',
  'mobile.personal.owned.versionChange':
    'Ajanınızda başka bir sürüm var. Yerine satın aldığınız sürümü koyabilirsiniz.',
  'mobile.personal.updating': 'Güncelleniyor…',
  'mobile.personal.savedAt': 'Kaydedildi: {time}',
  'mobile.personal.today': 'Bugün',
  'mobile.personal.tasks': 'Konular',
  'mobile.personal.routines': 'Rutin fikirleri',
  'mobile.personal.routines.unavailable': 'Rutinler yüklenemedi. Tekrar deneyin.',
  'mobile.personal.routines.body':
    'Bir ajanın sizin için kendiliğinden yaptığı işler. Ekledikten sonra her rutini değiştirebilirsiniz.',
  'mobile.personal.routines.permission':
    'Bunları yalnızca bu sunucunun sahipleri ve yöneticileri ekleyebilir.',
  'mobile.personal.routines.add': 'Ekle',
  'mobile.personal.routines.adding': 'Ekleniyor…',
  'mobile.personal.routines.added': 'Rutin eklendi.',
  'mobile.personal.routines.existing': 'Ajanda bu rutin zaten var.',
  'mobile.personal.routines.failed': 'Rutin eklenemedi. Tekrar deneyin.',
  'mobile.personal.routines.morning-plan': 'Sabah planı',
  'mobile.personal.routines.evening-review': 'Akşam değerlendirmesi',
  'mobile.personal.routines.weekly-review': 'Haftalık değerlendirme',
  'mobile.personal.routines.research': 'Araştırma',
  'mobile.personal.routines.follow-up': 'Takip',
  'mobile.personal.routineInstructions.morning-plan':
    'Günümü planla. Takvimime, açık görevlerime ve yarım bıraktıklarımıza bak. Bugünün en önemli üç işini, yapmam gereken sırayla yaz ve neleri hazırlamam gerektiğini söyle.',
  'mobile.personal.routineInstructions.evening-review':
    'Günümü değerlendir. Nelerin bittiğini, nelerin hâlâ açık olduğunu ve kime ne söz verdiğimi birkaç satırda anlat. Bilemeyeceğin her şeyi bana sor.',
  'mobile.personal.routineInstructions.weekly-review':
    'Haftamı değerlendir. Nelerin bittiğini, nelerin ilerlediğini ve nelerin takıldığını özetle, gelecek hafta neye odaklanmam gerektiğini öner.',
  'mobile.personal.routineInstructions.research':
    'Üzerinde çalıştığım konularda neler yeni, araştır. Yalnızca bilmem gerekenleri, her birinin kaynağıyla ve benim için neden önemli olduğuyla birlikte anlat.',
  'mobile.personal.routineInstructions.follow-up':
    'Benden yanıt bekleyen kişileri ve benim beklediğim yanıtları bul. Bunları aciliyetine göre sırala ve her biri için kısa bir mesaj taslağı hazırla. Bana sormadan hiçbir şey gönderme.',
  'mobile.personal.memory': 'Bellek',
  'mobile.personal.memory.body':
    'Ajanlarınız önemli olanları hatırlar. Her birinin ne bildiğini görün ve düzeltin.',
  'mobile.personal.chooseAssistant': 'Ajan seçin',
  'mobile.personal.offline': 'Bu sunucu bağlı değil. Bağlantı gelince devam edebilirsiniz.',
  'mobile.personal.owned': 'Satın alınanlar',
  'mobile.personal.noServer': 'Önce bir sunucu seçin',
  'mobile.personal.noAgents': 'Bu sunucuda henüz ajan yok.',
  'mobile.personal.tabLoadFailed': 'Bazı öğeler yüklenemedi. Bu liste güncel olmayabilir.',
};
