/*
 * The style of the simplified Chinese texts.
 *
 * Tone: a helpful colleague. Short spoken sentences, "你" (never "您"), and no pronoun where it is clear
 * without one. An agent is "它". No "进行", no chains of "的", no passive "被" where the active will do.
 * Marks: full-width ，。！？：；（） and “ ”, "…" once (never "……" or "..."), "、" between names.
 * A blank between Chinese and Latin letters or digits ("5 个文件", "更新 Dovik"), none beside a full-width mark.
 * Names that users give stand in “ ” where they are things (files, routines, folders); names of agents, people,
 * providers and models stand between blanks. No form depends on a name or a number.
 * Titles, labels, buttons: no full stop; a button is a verb ("删除", "添加智能体"). In progress: "保存中…".
 * Asking: "要删除这条记忆吗？" Then what it does: "此操作无法撤销。" Then "删除".
 * Failing: "无法保存名称，请重试。" As a title: "无法保存名称".
 * Away: "服务器未连接。" or "连接服务器后即可查看…". Too old: "要…，请更新这台服务器上的 Dovik。"
 * Nothing there: "还没有例行任务". Gone: "这个例行任务已不存在。" Hints for screen readers: "打开工作流".
 *
 * One translation for each thing:
 * - server 服务器, computer 电脑, cloud server 云服务器, device 设备, phone 手机
 * - agent 智能体, lead agent 主智能体, chat 聊天, thread 话题, channel 频道, section 分组
 * - message 消息, reply 回复, reaction 表情回应, file 文件, picture 图片, photo 照片
 * - waiting message 排队消息, turn 回复 (当前回复, 下次回复), task 任务, step 步骤, request 请求, question 问题
 * - approval 批准, allow 允许, deny 拒绝, approve 批准, decline 驳回, take over 接管, hand back 交还
 * - browser profile 浏览器配置文件, routine 例行任务, schedule 时间安排 (as a tab: 日程), trigger 触发方式, workflow 工作流, run 运行
 * - memory 记忆, instructions 指令, skill 技能, app 应用, marketplace 市场, connector 连接器, template 模板
 * - provider 提供商, model 模型, reasoning effort 推理强度, backup model 备用模型, account 账号
 * - runtime 运行环境, endpoint 自定义提供商, access 访问权限, permission 权限, workspace 工作区
 * - shared folder 共享文件夹, shared table 共享表格, owner 所有者, admin 管理员, member 成员, role 角色
 * - invitation 邀请, pair 配对, vault 保险库, login 登录信息, usage 用量, usage limit 用量上限
 * - spend cap 支出上限, plan 套餐 (of an agent: 计划), quiet hours 安静时段, mute 静音, site 网站, storage 存储空间
 * - export 导出, import 导入, transfer 迁移, delete 删除, remove 移除, clear 清空, discard 放弃, archive 归档
 * - restore 恢复, hide 隐藏, show again 重新显示, pin 置顶, unpin 取消置顶, turn on 开启, turn off 关闭
 * - connected 已连接, online 在线, offline 离线, working 工作中, waiting 等待中, paused 已暂停, failed 失败, done 完成
 * - problem 异常, logo 图标, prompt 提示词, tokens of a model Token, token of a service 令牌, code to sign in 验证码
 * - start, end of a time 开始, 结束 (never 从, 到)
 * - registry 目录, branch of a workflow 分支; a page that makes something: 新建智能体, 添加银行卡 (never 新智能体)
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
