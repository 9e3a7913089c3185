import { useNavigation } from 'expo-router';
import {
  type NavigationProp,
  type NavigationState,
  type ParamListBase,
  StackActions,
} from 'expo-router/react-navigation';
import { useEffect, useRef } from 'react';
import {
  type ComposerFocus,
  type ComposerRequest,
  requestComposerFocus,
  requestComposerText,
} from '#/features/composer/model/composer-request';

const CHAT = 'chat/[agentId]';

type Stack = Pick<NavigationProp<ParamListBase>, 'dispatch'> & {
  getState(): NavigationState;
  getParent(): Stack | undefined;
};

/** The stack in which chats open; the page may lie in another one within it. */
function chatStack(navigation: Stack): Stack {
  const parent = navigation.getParent();
  const hasChats = navigation.getState().routeNames.includes(CHAT);
  return hasChats || !parent ? navigation : chatStack(parent);
}

/** Leads from a page to an agent's chat, with something prepared in its composer. Nothing is sent. */
export function useChatHandover(): (request: ComposerRequest) => void {
  const navigation = useNavigation<Stack>();
  const handed = useRef<ComposerFocus | null>(null);
  // The keyboard comes up once the page has slid away.
  useEffect(
    () => () => {
      if (handed.current) requestComposerFocus(handed.current);
    },
    [],
  );
  return (request) => {
    const { agentId, serverId } = request;
    handed.current = { agentId, serverId };
    requestComposerText(request);
    const stack = chatStack(navigation);
    const below = stack.getState().routes.at(-2);
    const { agentId: belowId, serverId: belowServerId } = { ...below?.params } as ComposerFocus;
    const isBelow = below?.name === CHAT && belowId === agentId && belowServerId === serverId;
    // Whatever else lies below stays as it is: a form there may hold what nobody has saved.
    stack.dispatch(
      isBelow ? StackActions.pop() : StackActions.replace(CHAT, { agentId, serverId }),
    );
  };
}
