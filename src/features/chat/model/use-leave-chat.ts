import { router } from 'expo-router';

function leaveChat(): void {
  if (router.canGoBack()) router.back();
  else router.replace('/connected');
}

/** Back to where the chat was opened, or to the chats when nothing lies behind it. */
export const useLeaveChat = (): (() => void) => leaveChat;
