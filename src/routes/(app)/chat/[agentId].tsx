export { AgentChatScreen as default } from '#/features/chat/components/agent-chat-screen';
