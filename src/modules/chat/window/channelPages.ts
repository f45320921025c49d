// The pages of the chat window: what each does otherwise than their base.
import { TIP_BLACKLISTED } from '../../../core/commonWords';
import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import type { Node } from '../../../kit/display/Node';
import { ChatEnum } from '../ChatEnum';
import type { ChatLine } from '../ChatUIVo';
import { KEPT_LINES } from '../terms';
import { ChatBaseMediator } from './ChatBaseMediator';

const { ALL, SYSTEM, WORLD, FAMILY, TEAM, SECRET, CROSS, MESSAGE } = ChatEnum.CHANNEL;

const TIP_NO_PREFIX = 57;

/** Reads every channel and writes to the world. */
class ChatAllMediator extends ChatBaseMediator {
  protected readonly channel = ALL;
  private _init = false;

  override get mdrName() {
    return 'ChatAllMediator';
  }

  protected override opened() {
    super.opened();
    if (this._init) return;
    this._init = true;
    for (const channel of [FAMILY, WORLD]) Global.model.chatProxy.getChatMsg(channel, KEPT_LINES);
  }

  protected override isListed(channel: number) {
    return Global.model.chat.isInAllMsg(channel);
  }

  protected override send(content: string) {
    return this.sendTo(WORLD, content);
  }

  /** It has no wait of its own; the server keeps that of the world. */
  protected override onChatResult() {}
}

class ChatSystemMediator extends ChatBaseMediator {
  protected readonly channel = SYSTEM;

  override get mdrName() {
    return 'ChatSystemMediator';
  }

  protected override send() {
    return true;
  }
}

class ChatWorldMediator extends ChatBaseMediator {
  protected readonly channel = WORLD;
  protected override readonly pickerY = undefined;

  override get mdrName() {
    return 'ChatWorldMediator';
  }
}

class ChatFamilyMediator extends ChatBaseMediator {
  protected readonly channel = FAMILY;

  override get mdrName() {
    return 'ChatFamilyMediator';
  }
}

class ChatTeamMediator extends ChatBaseMediator {
  protected readonly channel = TEAM;

  override get mdrName() {
    return 'ChatTeamMediator';
  }
}

class ChatCrossServerMediator extends ChatBaseMediator {
  protected readonly channel = CROSS;

  override get mdrName() {
    return 'ChatCrossServerMediator';
  }
}

/** Its input begins with the name of whom it writes to. */
class ChatSecretMediator extends ChatBaseMediator {
  protected readonly channel = SECRET;
  /** What the input began with when it was last reset, and whom that names. */
  private _prefix = '';
  private _target = { targetId: '', targetName: '' };

  override get mdrName() {
    return 'ChatSecretMediator';
  }

  /** Somebody who has written meanwhile takes no line that is begun to another. Who has chosen somebody writes at once. */
  protected override restoreDraft() {
    const { chat } = Global.model;
    const { input_text } = this._view;
    const { isTargetChosen } = chat;
    chat.isTargetChosen = false;
    if ((isTargetChosen && chat.targetId !== this._target.targetId) || input_text.text === this._prefix)
      this.initInput();
    if (isTargetChosen) this.beginWriting();
  }

  protected override initInput() {
    const { chat } = Global.model;
    const { targetId, targetName } = chat;
    this._target = { targetId, targetName };
    this._view.input_text.prompt = '';
    this._view.input_text.text = this._prefix = chat.formatSecretChat();
  }

  protected override opened() {
    super.opened();
    this.noteAsRead();
  }

  /** What stands here needs no dot beside a friend any more. */
  private noteAsRead() {
    const { chat, friends } = Global.model;
    for (const partner of chat.secretMsg.keys()) friends.setHasNewMsg(partner, false);
  }

  /** Who writes to the player becomes the target: the input opens, and names him unless a line is begun. */
  protected override onPushMsg(line: ChatLine) {
    super.onPushMsg(line);
    if (line.channel !== SECRET) return;
    this.noteAsRead();
    this.updateLimit();
    if (this._view.input_text.text === this._prefix) this.initInput();
  }

  protected override send(text: string) {
    const { chat, friends, tips } = Global.model;
    // Another may have written meanwhile: a line that is begun still goes to whom it names.
    if (this._prefix && text.startsWith(this._prefix)) Object.assign(chat, this._target);
    const content = chat.parseSecretFormat(text);
    if (!content) tips.showTip(TIP_NO_PREFIX);
    else if (friends.isInMyBlacklist(chat.targetId, chat.targetName)) tips.showTip(TIP_BLACKLISTED);
    else return this.sendTo(SECRET, content, chat.targetId, chat.targetName);
    return false;
  }
}

/** The log of gains and losses. */
class ChatMessageMediator extends ChatBaseMediator {
  protected readonly channel = MESSAGE;

  override get mdrName() {
    return 'ChatMessageMediator';
  }

  protected override registerN() {
    this.subscribe(EventEnum.CHAT_CLICK_LINK, this.onClickLink);
    this.subscribe(EventEnum.CHAT_ADD_MESSAGE_MSG, this.addNewest);
  }

  protected override get entries() {
    return Global.model.chat.formatChannelMessageMsg();
  }

  protected override send() {
    return true;
  }
}

export const channelPages: Record<number, (new (parent: Node) => ChatBaseMediator) | undefined> = {
  [ALL]: ChatAllMediator,
  [SYSTEM]: ChatSystemMediator,
  [WORLD]: ChatWorldMediator,
  [FAMILY]: ChatFamilyMediator,
  [TEAM]: ChatTeamMediator,
  [SECRET]: ChatSecretMediator,
  [CROSS]: ChatCrossServerMediator,
  [MESSAGE]: ChatMessageMediator,
};
