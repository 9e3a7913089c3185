/*
 * Chinese texts that present the apps an agent can use. Each app has a tagline and a description;
 * beside them stand example requests and, where an app needs them, labels for signing in or
 * entering an address or token. `{name}` in the general sign-in label is the one placeholder here
 * and must keep its name, while Notion has a sign-in label of its own.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * Two voices are kept apart: descriptions tell the user what agents can do, while examples such as
 * `linear.mine` are worded as the user's own request to an agent. The two Outlook entries and
 * OneDrive end with the same sentence about a Microsoft sign-in code on first use, so a new
 * wording belongs in all three. The Firecrawl hint says both that the address contains the API key
 * and that the field may stay empty; losing the second half would make the address look required.
 */
export const messages: Catalog = {
  'mobile.plugin.signIn': '登录 {name} 并允许访问',
  'mobile.plugin.notion.tagline': '搜索、阅读和编写 Notion 页面',
  'mobile.plugin.notion.description':
    '智能体可以查找团队写下的内容，更新页面，添加新页面。你在 Notion 里能看到什么，它们就能看到什么。',
  'mobile.plugin.notion.signIn': '登录 Notion 并选择工作区',
  'mobile.plugin.notion.summary': '总结一下本周我们 Notion 工作区的变化。',
  'mobile.plugin.notion.notes': '把我今天的笔记整理成一个 Notion 页面，并列出后续步骤。',
  'mobile.plugin.outlookMail.tagline': '阅读、整理和撰写 Outlook 邮件',
  'mobile.plugin.outlookMail.description':
    '智能体可以浏览你的 Outlook 邮件，起草回复，整理文件夹。第一次使用时，智能体会给你一个登录 Microsoft 的验证码。',
  'mobile.plugin.outlookMail.unread': 'Outlook 里哪些未读邮件今天需要回复？',
  'mobile.plugin.outlookMail.draft': '给没人回复的邮件起草一封友好的提醒。',
  'mobile.plugin.outlookCalendar.tagline': '查看和安排 Outlook 日程',
  'mobile.plugin.outlookCalendar.description':
    '智能体知道你什么时候有空，可以安排会议，并提醒你日程冲突。第一次使用时，智能体会给你一个登录 Microsoft 的验证码。',
  'mobile.plugin.outlookCalendar.week': '我这周的日程怎么样？什么时候能专心做事？',
  'mobile.plugin.outlookCalendar.overlaps': '找出 Outlook 里冲突的日程，并建议新的时间。',
  'mobile.plugin.onedrive.tagline': '查找和阅读 OneDrive 文件',
  'mobile.plugin.onedrive.description':
    '智能体可以在你的 OneDrive 里查找文档，并根据内容完成工作。第一次使用时，智能体会给你一个登录 Microsoft 的验证码。',
  'mobile.plugin.onedrive.find': '在 OneDrive 里找到我们价目表的最新版本。',
  'mobile.plugin.linear.tagline': '查找、编写和更新 Linear 里的事项',
  'mobile.plugin.linear.description':
    '智能体了解团队在做什么，可以直接从聊天中创建事项，并随时更新。',
  'mobile.plugin.linear.mine': '我在 Linear 里的哪些事项本周到期？',
  'mobile.plugin.linear.file': '把我接下来描述的错误提交到 Linear。',
  'mobile.plugin.sentry.tagline': '排查你的应用中的错误',
  'mobile.plugin.sentry.description':
    '智能体可以查看 Sentry 记录的错误，找出共同点，并给出修复建议。',
  'mobile.plugin.sentry.new': '从昨天到现在，Sentry 里有哪些新错误？',
  'mobile.plugin.context7.tagline': '各种代码库的最新文档',
  'mobile.plugin.context7.description': '写代码的智能体会查阅你所用版本的说明，而不是凭记忆。',
  'mobile.plugin.context7.lookUp': '在最新的 Node.js 里，怎么逐行读取文件？',
  'mobile.plugin.braveSearch.tagline': '搜索网页、新闻、图片和地点',
  'mobile.plugin.braveSearch.description':
    '智能体用 Brave 的独立索引搜索网页。需要一个 Brave 的 API 密钥。',
  'mobile.plugin.braveSearch.news': '这个月媒体是怎么报道我们公司的？',
  'mobile.plugin.firecrawl.tagline': '把网站变成文字和表格',
  'mobile.plugin.firecrawl.description':
    '智能体可以读取整个网站并收集内容。有了你自己的 Firecrawl 地址，能做的更多，次数也更多。',
  'mobile.plugin.firecrawl.address': '你的 MCP 地址',
  'mobile.plugin.firecrawl.addressHint':
    '地址里包含你的 API 密钥。留空即可在没有密钥的情况下试用 Firecrawl。',
  'mobile.plugin.firecrawl.docs': '如何找到你的地址',
  'mobile.plugin.firecrawl.prices': '用表格比较这三个网站的价格。',
  'mobile.plugin.apify.tagline': '从网上收集数据的现成工具',
  'mobile.plugin.apify.description':
    '智能体可以从数千种工具中选用，读取社交媒体、地图、商店和其他网站。需要一个 Apify 的 API 令牌。',
  'mobile.plugin.apify.token': 'API 令牌',
  'mobile.plugin.apify.reviews': '收集我们咖啡馆的最新评价，并做个总结。',
  'mobile.plugin.googleCloud.tagline': '管理你的 Google Cloud 项目',
  'mobile.plugin.googleCloud.description':
    '智能体使用服务器电脑上的 gcloud 程序，权限与那里登录的账号相同。',
  'mobile.plugin.googleCloud.cost': '我们的哪些 Google Cloud 项目最近没有流量？',
  'mobile.plugin.figma.tagline': '根据 Figma 中打开的设计进行制作',
  'mobile.plugin.figma.description': '智能体会读取其所在电脑上 Figma 应用中打开的设计。',
  'mobile.plugin.figma.build': '把我在 Figma 里选中的页面做出来。',
};
