/*
 * Korean texts that present apps an agent can work with, grouped in the key by app, as in
 * mobile.plugin.linear. An app has a tagline, a description of what the agent does with it, and
 * one or more sample requests. Taglines are noun phrases without a full stop, descriptions are 해요체
 * sentences, and the samples are worded as a user would ask an agent, with 해 줘 or a like form. The
 * index re-exports the catalog as `plugin`.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * The general signIn puts 에 after {name} because it fits any ending: “Notion에” and “Figma에” both
 * work, where 을 or 를 would depend on the name. Notion has its own signIn text, since there the
 * user also picks a workspace. The sentence about a Microsoft sign-in code stands in outlookMail,
 * outlookCalendar and onedrive alike, so change all three together. Descriptions also carry what
 * an app needs: a key for Brave, a token for Apify, the gcloud account on the server computer. The
 * Firecrawl address contains an API key, and addressHint says that leaving it empty still works
 * without one.
 */
export const messages: Catalog = {
  'mobile.plugin.signIn': '{name}에 로그인하고 접근 허용',
  'mobile.plugin.notion.tagline': 'Notion 페이지 검색, 읽기, 쓰기',
  'mobile.plugin.notion.description':
    '에이전트가 팀이 적어 둔 내용을 찾고, 페이지를 최신으로 유지하고, 새 페이지를 만들어요. Notion에서 내가 볼 수 있는 것만 볼 수 있어요.',
  'mobile.plugin.notion.signIn': 'Notion에 로그인하고 워크스페이스 선택',
  'mobile.plugin.notion.summary': '이번 주에 우리 Notion 워크스페이스에서 바뀐 내용을 요약해 줘.',
  'mobile.plugin.notion.notes': '오늘 메모를 Notion 페이지로 정리하고 다음에 할 일 목록을 붙여 줘.',
  'mobile.plugin.outlookMail.tagline': 'Outlook 메일 읽기, 정리, 쓰기',
  'mobile.plugin.outlookMail.description':
    '에이전트가 Outlook 메일을 살펴보고, 답장 초안을 쓰고, 폴더를 정리해요. 처음 사용할 때 에이전트가 Microsoft 로그인에 쓸 코드를 알려 줘요.',
  'mobile.plugin.outlookMail.unread': '읽지 않은 Outlook 메일 중 오늘 답장해야 할 게 뭔지 알려 줘.',
  'mobile.plugin.outlookMail.draft':
    '아무도 답하지 않은 메일에 보낼 부드러운 리마인더 초안을 써 줘.',
  'mobile.plugin.outlookCalendar.tagline': 'Outlook 일정 확인 및 계획',
  'mobile.plugin.outlookCalendar.description':
    '에이전트가 비어 있는 시간을 알고, 회의를 잡고, 겹치는 일정을 알려 줘요. 처음 사용할 때 에이전트가 Microsoft 로그인에 쓸 코드를 알려 줘요.',
  'mobile.plugin.outlookCalendar.week': '이번 주 일정이 어떤지, 집중할 시간은 언제인지 알려 줘.',
  'mobile.plugin.outlookCalendar.overlaps': 'Outlook에서 겹치는 일정을 찾아서 새 시간을 제안해 줘.',
  'mobile.plugin.onedrive.tagline': 'OneDrive 파일 찾기 및 읽기',
  'mobile.plugin.onedrive.description':
    '에이전트가 OneDrive에서 문서를 찾고 그 내용으로 작업해요. 처음 사용할 때 에이전트가 Microsoft 로그인에 쓸 코드를 알려 줘요.',
  'mobile.plugin.onedrive.find': 'OneDrive에서 우리 가격표 최신 버전을 찾아 줘.',
  'mobile.plugin.linear.tagline': 'Linear 이슈 찾기, 쓰기, 업데이트',
  'mobile.plugin.linear.description':
    '에이전트가 팀이 하는 일을 알고, 채팅에서 이슈를 등록하고, 최신으로 유지해요.',
  'mobile.plugin.linear.mine': '내 Linear 이슈 중 이번 주가 마감인 걸 알려 줘.',
  'mobile.plugin.linear.file': '지금부터 설명할 버그를 Linear 이슈로 등록해 줘.',
  'mobile.plugin.sentry.tagline': '내 앱의 오류 살펴보기',
  'mobile.plugin.sentry.description':
    '에이전트가 Sentry에 기록된 오류를 읽고, 공통점을 찾아 해결 방법을 제안해요.',
  'mobile.plugin.sentry.new': '어제부터 Sentry에 새로 생긴 오류를 알려 줘.',
  'mobile.plugin.context7.tagline': '모든 라이브러리의 최신 문서',
  'mobile.plugin.context7.description':
    '코드를 쓰는 에이전트가 기억에 의존하지 않고, 사용 중인 버전에서 라이브러리가 어떻게 작동하는지 찾아봐요.',
  'mobile.plugin.context7.lookUp': '최신 Node.js에서 파일을 한 줄씩 읽는 방법을 알려 줘.',
  'mobile.plugin.braveSearch.tagline': '웹, 뉴스, 이미지, 장소 검색',
  'mobile.plugin.braveSearch.description':
    '에이전트가 Brave의 독립 색인으로 웹을 검색해요. Brave API 키가 필요해요.',
  'mobile.plugin.braveSearch.news': '이번 달에 언론에서 우리 회사를 어떻게 다뤘는지 찾아 줘.',
  'mobile.plugin.firecrawl.tagline': '웹사이트를 텍스트와 표로 변환',
  'mobile.plugin.firecrawl.description':
    '에이전트가 웹사이트 전체를 읽고 내용을 모아요. Firecrawl에서 받은 내 주소가 있으면 더 많은 일을 더 자주 할 수 있어요.',
  'mobile.plugin.firecrawl.address': '내 MCP 주소',
  'mobile.plugin.firecrawl.addressHint':
    'API 키가 들어 있어요. 비워 두면 키 없이 Firecrawl을 써 볼 수 있어요.',
  'mobile.plugin.firecrawl.docs': '내 주소 찾는 방법',
  'mobile.plugin.firecrawl.prices': '이 세 웹사이트의 가격을 표로 비교해 줘.',
  'mobile.plugin.apify.tagline': '바로 쓸 수 있는 웹 데이터 수집 도구',
  'mobile.plugin.apify.description':
    '에이전트가 소셜 미디어, 지도, 쇼핑몰과 다른 웹사이트를 읽는 수천 개의 도구 중에서 골라 써요. Apify API 토큰이 필요해요.',
  'mobile.plugin.apify.token': 'API 토큰',
  'mobile.plugin.apify.reviews': '우리 카페의 최신 리뷰를 모아서 요약해 줘.',
  'mobile.plugin.googleCloud.tagline': 'Google Cloud 프로젝트 관리',
  'mobile.plugin.googleCloud.description':
    '에이전트가 서버 컴퓨터의 gcloud 프로그램으로 작업해요. 그곳에 로그인된 계정의 권한을 사용해요.',
  'mobile.plugin.googleCloud.cost':
    '우리 Google Cloud 프로젝트 중 최근에 트래픽이 없었던 걸 알려 줘.',
  'mobile.plugin.figma.tagline': 'Figma에 열려 있는 디자인으로 만들기',
  'mobile.plugin.figma.description':
    '에이전트가 실행 중인 컴퓨터의 Figma 앱에 열려 있는 디자인을 읽어요.',
  'mobile.plugin.figma.build': '내가 Figma에서 선택한 페이지를 만들어 줘.',
};
