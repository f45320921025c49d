/*
 * Hooks the chat into the program: its models, windows, listeners and first requests. The
 * listeners that `start` sets up must be in place before the answers to `enter` arrive, since
 * `ChatProxy` hands those to the model. The `declare module` blocks add types only.
 */
import type { Contributions } from '../../core/contributions';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import type { Instances } from '../../core/ModelFacade';
import type { Node } from '../../kit/display/Node';
import { UIEnum, type WindowsOf } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { ChatEnum } from './ChatEnum';
import { ChatModel } from './ChatModel';
import { ChatProxy } from './ChatProxy';
import { ChatSender } from './ChatSender';
import type { ChatLine, ChatUIVo } from './ChatUIVo';
import { CHAT, KEPT_LINES, KEPT_WHISPERS } from './terms';

const { FAMILY, SECRET, TEAM, WORLD } = ChatEnum.CHANNEL;

/** Whose lines the player doesn't want to see has to be known before they come. */
export const after = ['friends'];

export const models = { chat: ChatModel, chatProxy: ChatProxy, chatSender: ChatSender };

/**
 * Each window's code is imported when its function is called, not together with this module.
 */
export const windows = {
  [CHAT]: async () => (await import('./window/ChatModule')).ChatModule,
  [UIEnum.FRIEND_CHAT]: async () => (await import('./window/FriendsChatNewMediator')).FriendsChatNewMediator,
};

export function start() {
  const { chat } = Global.model;
  ChatProxy.instance.init();
  MessageManager.on(EventEnum.TEAM_RESET, chat, () => {
    // `forget` raises no event itself, so the views are told here. It also takes the team's lines
    // out of the list of all channels.
    chat.forget(TEAM);
    MessageManager.event(EventEnum.GET_CHAT_MSG);
  });
  MessageManager.on(EventEnum.FAMILY_ATTRIBUTE, chat, () => {
    chat.forget(FAMILY);
    // No event is needed here, because the answer to this request raises `GET_CHAT_MSG`.
    ChatProxy.instance.getChatMsg(FAMILY, KEPT_LINES);
  });
}

/** Also what was said while the connection was lost. */
export function enter() {
  // Asking again after a reconnect doubles nothing: `addHistory` skips lines it knows and sorts
  // the others in by time.
  for (const channel of [FAMILY, TEAM, WORLD]) ChatProxy.instance.getChatMsg(channel, KEPT_LINES);
  // The 100 lines are shared by all partners, yet the model trims each talk to 20: of 30 lines
  // with one partner, the 20 latest stay.
  ChatProxy.instance.getChatMsg(SECRET, KEPT_WHISPERS);
}

export const playerActions: Contributions['playerActions'] = {
  whisper: ({ id, name }) =>
    UIManager.jumpPage(CHAT, ChatEnum.CHANNEL.SECRET, { targetId: id, targetName: name }),
};

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
declare module '../../core/EventEnum' {
  // Each tuple lists the arguments that follow the event's name, so it has to match both the
  // `event` calls and the handlers.
  interface EventData {
    CHAT_RESULT: [];
    CHAT_REFUSED: [];
    CHAT_ADD_MESSAGE_MSG: [];
    CHAT_PUSH_MSG: [line: ChatLine];
    CHAT_CLICK_HEAD: [cell: Node, entry: ChatUIVo];
    CHAT_CLICK_LINK: [link: string, entry: ChatUIVo];
  }
}
