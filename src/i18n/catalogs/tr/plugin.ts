/*
 * Describes in Turkish the outside services that agents can be connected to, such as Notion,
 * Outlook, Linear and Figma. A service has a short tagline, a description of what agents do with
 * it and one or two sample requests; some add texts for signing in or for a key or address. Two
 * voices meet here: descriptions address the user as "siz", while the sample requests are words
 * the user would say to an agent, hence "özetle", "bul" and "our price list". Taglines are noun
 * phrases without a full stop, as in "Notion sayfalarınızda arama, okuma ve yazma".
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * Service names written out here may carry a suffix, because its vowel and consonant can be
 * matched to the name: Notion’da, Outlook’ta, Apify’dan. The general signIn text can't do that for
 * {name}, so the noun "hesabında" takes the ending; with Linear it reads "Linear hesabında oturum
 * açın". The sentence about a Microsoft sign-in code is repeated word for word in both Outlook
 * descriptions and in OneDrive, so change it in all three. The Firecrawl hint tells the user that
 * the address contains the API key and that the field may stay empty. Google Cloud and Figma
 * depend on a program on the computer where the agent works, which their descriptions must keep
 * saying.
 */
export const messages: Catalog = {
  'mobile.plugin.signIn': '{name} hesabında oturum açın ve erişime izin verin',
  'mobile.plugin.notion.tagline': 'Notion sayfalarınızda arama, okuma ve yazma',
  'mobile.plugin.notion.description':
    'Ajanlar ekibinizin yazdıklarını bulur, sayfaları güncel tutar ve yenilerini ekler. Notion’da siz neyi görüyorsanız onu görürler.',
  'mobile.plugin.notion.signIn': 'Notion’da oturum açın ve bir çalışma alanı seçin',
  'mobile.plugin.notion.summary': 'Bu hafta Notion çalışma alanımızda nelerin değiştiğini özetle.',
  'mobile.plugin.notion.notes':
    'Bugünkü notlarımı, sonraki adımların listesiyle bir Notion sayfasına dönüştür.',
  'mobile.plugin.outlookMail.tagline': 'Outlook’ta e-posta okuma, düzenleme ve yazma',
  'mobile.plugin.outlookMail.description':
    'Ajanlar Outlook e-postalarınıza göz atar, yanıt taslakları hazırlar ve klasörleri düzenli tutar. İlk kullanımda ajan size Microsoft’ta oturum açmak için bir kod verir.',
  'mobile.plugin.outlookMail.unread':
    'Outlook’taki okunmamış e-postalardan hangileri bugün yanıt bekliyor?',
  'mobile.plugin.outlookMail.draft':
    'Kimsenin yanıtlamadığı e-postalar için nazik bir hatırlatma taslağı hazırla.',
  'mobile.plugin.outlookCalendar.tagline': 'Outlook’taki randevuları görme ve planlama',
  'mobile.plugin.outlookCalendar.description':
    'Ajanlar ne zaman boş olduğunuzu bilir, toplantıları planlar ve çakışmaları haber verir. İlk kullanımda ajan size Microsoft’ta oturum açmak için bir kod verir.',
  'mobile.plugin.outlookCalendar.week':
    'Haftam nasıl görünüyor ve odaklanmak için ne zaman vaktim var?',
  'mobile.plugin.outlookCalendar.overlaps':
    'Outlook’ta çakışan randevuları bul ve yeni saatler öner.',
  'mobile.plugin.onedrive.tagline': 'OneDrive’daki dosyalarınızı bulma ve okuma',
  'mobile.plugin.onedrive.description':
    'Ajanlar OneDrive’ınızda belge arar ve içindekilerle çalışır. İlk kullanımda ajan size Microsoft’ta oturum açmak için bir kod verir.',
  'mobile.plugin.onedrive.find': 'OneDrive’da fiyat listemizin son sürümünü bul.',
  'mobile.plugin.linear.tagline': 'Linear’da kayıt bulma, yazma ve güncelleme',
  'mobile.plugin.linear.description':
    'Ajanlar ekibinizin ne üzerinde çalıştığını bilir, sohbetten kayıt açar ve bunları güncel tutar.',
  'mobile.plugin.linear.mine': 'Linear’daki kayıtlarımdan hangilerinin süresi bu hafta doluyor?',
  'mobile.plugin.linear.file': 'Birazdan anlatacağım hata için Linear’da bir kayıt aç.',
  'mobile.plugin.sentry.tagline': 'Uygulamalarınızdaki hataları inceleme',
  'mobile.plugin.sentry.description':
    'Ajanlar Sentry’nin kaydettiği hataları okur, ortak yanlarını bulur ve çözüm önerir.',
  'mobile.plugin.sentry.new': 'Dünden beri Sentry’de hangi yeni hatalar var?',
  'mobile.plugin.context7.tagline': 'Her kitaplık için güncel belgeler',
  'mobile.plugin.context7.description':
    'Kod yazan ajanlar, hatırladıklarına güvenmek yerine bir kitaplığın kullandığınız sürümde nasıl çalıştığına bakar.',
  'mobile.plugin.context7.lookUp': 'En son Node.js’te bir dosyayı satır satır nasıl okurum?',
  'mobile.plugin.braveSearch.tagline': 'Web, haber, resim ve yer arama',
  'mobile.plugin.braveSearch.description':
    'Ajanlar Brave’in bağımsız diziniyle web’de arama yapar. Brave’den bir API anahtarı gerekir.',
  'mobile.plugin.braveSearch.news': 'Basın bu ay şirketimiz hakkında neler yazdı?',
  'mobile.plugin.firecrawl.tagline': 'Web sitelerini metne ve tablolara dönüştürme',
  'mobile.plugin.firecrawl.description':
    'Ajanlar web sitelerini baştan sona okur ve içindekileri toplar. Firecrawl’dan aldığınız kendi adresinizle daha fazlasını, daha sık yapabilirler.',
  'mobile.plugin.firecrawl.address': 'MCP adresiniz',
  'mobile.plugin.firecrawl.addressHint':
    'API anahtarınız bu adresin içindedir. Firecrawl’ı anahtarsız denemek için boş bırakın.',
  'mobile.plugin.firecrawl.docs': 'Adresinizi bulun',
  'mobile.plugin.firecrawl.prices': 'Bu üç web sitesindeki fiyatları bir tabloda karşılaştır.',
  'mobile.plugin.apify.tagline': 'Web’den veri toplayan hazır araçlar',
  'mobile.plugin.apify.description':
    'Ajanlar sosyal medyayı, haritaları, mağazaları ve başka web sitelerini okuyan binlerce araç arasından seçer. Apify’dan bir API token’ı gerekir.',
  'mobile.plugin.apify.token': 'API token’ı',
  'mobile.plugin.apify.reviews': 'Kafemizin son yorumlarını topla ve özetle.',
  'mobile.plugin.googleCloud.tagline': 'Google Cloud’daki projelerinizle ilgilenme',
  'mobile.plugin.googleCloud.description':
    'Ajanlar, sunucunuzun bilgisayarındaki gcloud programıyla ve orada oturum açmış hesabın yetkileriyle çalışır.',
  'mobile.plugin.googleCloud.cost':
    'Google Cloud projelerimizden hangisi son zamanlarda hiç trafik almadı?',
  'mobile.plugin.figma.tagline': 'Figma’da açık olan tasarımdan üretme',
  'mobile.plugin.figma.description':
    'Ajanlar, çalıştıkları bilgisayardaki Figma uygulamasında açık olan tasarımı okur.',
  'mobile.plugin.figma.build': 'Figma’da seçtiğim sayfayı oluştur.',
};
