/*
 * Turns chat traffic from the server, notices and gains into calls on `Global.model.chat` and
 * events for the views. Nothing is heard until `init` has run, which the chat feature does in its
 * `start`. Pushed lines and notices both pass through `onPushMessage`, while the answer to
 * `getChatMsg` comes back separately, through `onChatMessage`, and is merged as history.
 */
import { create } from '@bufbuild/protobuf';
import { ResultTypeEnum } from '#proto/base';
import {
  ChatChannelMessageSchema,
  CS206_getChatMessageSchema,
  type SC202_Chat,
  SC202_ChatSchema,
  SC203_PushMessageSchema,
  type SC206_getChatMessage,
  SC206_getChatMessageSchema,
} from '#proto/chat';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { standIns } from '../../core/helpers/goods';
import { MessageManager } from '../../core/MessageManager';
import { Single, single } from '../../core/single';
import { ClientSocket } from '../../net/ClientSocket';
import { ChatEnum } from './ChatEnum';
import type { ChatLine } from './ChatUIVo';

const NOTICE_RARE_BOSS = 2022;

/** Hears what is said. What the player says leaves through `chatSender`. */
export class ChatProxy extends Single {
  static get instance(): ChatProxy {
    return single(ChatProxy);
  }

  init() {
    ClientSocket.listen(SC202_ChatSchema, this, this.onChatResult);
    ClientSocket.listen(SC203_PushMessageSchema, this, this.onPushMessage);
    ClientSocket.listen(SC206_getChatMessageSchema, this, this.onChatMessage);
    MessageManager.on(EventEnum.SHOW_TV, this, this.onShowTv);
    MessageManager.on(EventEnum.ITEM_GAINED, this, this.onGain);
    // The two money events bring just a count, so the handlers put an id in front to fit `onGain`.
    MessageManager.on(EventEnum.CHANGE_GOLD, this, (count) => this.onGain(standIns.gold, count));
    MessageManager.on(EventEnum.UPDATE_BINDMONEY, this, (count) => this.onGain(standIns.bindMoney, count));
  }

  /** Asks for the last lines of a channel. */
  getChatMsg(channel: number, num: number) {
    ClientSocket.send(CS206_getChatMessageSchema, { channel, num });
  }

  private onChatResult({ result }: SC202_Chat) {
    const isSaid = result === ResultTypeEnum.SUCCESS;
    MessageManager.event(isSaid ? EventEnum.CHAT_RESULT : EventEnum.CHAT_REFUSED);
  }

  private onPushMessage(line: ChatLine) {
    // The model may turn a line down: a blacklisted sender, an unknown template, no content, or a
    // private line it already has. Then no event follows.
    if (Global.model.chat.addMsg(line)) MessageManager.event(EventEnum.CHAT_PUSH_MSG, line);
  }

  private onChatMessage({ chatChannelMessage }: SC206_getChatMessage) {
    // Lines that are already known are skipped, but the event follows even if nothing was added.
    Global.model.chat.addHistory(chatChannelMessage);
    MessageManager.event(EventEnum.GET_CHAT_MSG);
  }

  private onGain(id: string, count: number) {
    Global.model.chat.channelMessagePush({ id, count });
  }

  /** A notice that has scrolled by can be read again in the system channel. */
  private onShowTv(html: string, noticeId: number) {
    if (noticeId === NOTICE_RARE_BOSS) MessageManager.event(EventEnum.RareBossPushPanel);
    // With `status` true and no `chatId`, `ChatUIVo` shows `content` as the markup it is instead
    // of passing it through `lineMarkup`.
    const line = { channel: ChatEnum.CHANNEL.SYSTEM, content: html, status: true, time: Global.serverTime };
    this.onPushMessage(create(ChatChannelMessageSchema, line));
  }
}
