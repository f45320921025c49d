import { TIP_BLACKLISTED } from '../../../core/commonWords';
import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import { Lang } from '../../../core/Lang';
import { MessageManager } from '../../../core/MessageManager';
import type { Node } from '../../../kit/display/Node';
import { layers } from '../../../ui/layers';
import { ChatEnum } from '../ChatEnum';
import type { ChatLine } from '../ChatUIVo';
import { levelsOf } from '../terms';
import { ChatBaseMediator } from './ChatBaseMediator';
import { FriendChatUI } from './ChatChannelUI';

const { SECRET } = ChatEnum.CHANNEL;
const TEXT_MY_LEVEL = 3721;
const AFTER_NAME = 3;

export interface FriendChat {
  readonly host: Node;
  readonly friend: { readonly id: string; readonly name: string };
  /** The player has just tapped him; else the page shows its last talk. */
  readonly isChosen?: boolean;
}

/** The conversation with one friend, inside the friends page. */
export class FriendsChatNewMediator extends ChatBaseMediator<FriendChat | undefined> {
  declare protected _view: InstanceType<typeof FriendChatUI>;
  protected readonly channel = SECRET;
  protected override readonly alwaysFollows = true;
  private _friendId = '';
  private _friendName = '';
  /** What the player was writing to each. The page opens anew with a new connection, and must not lose it. */
  private readonly _drafts = new Map<string, string>();

  constructor() {
    super(layers.layUiContainer, FriendChatUI);
  }

  override get mdrName() {
    return 'FriendsChatNewMediator';
  }

  /** Without a partner, with the last one. */
  override show(chat?: FriendChat) {
    if (chat) {
      if (chat.friend.id !== this._friendId) this.hide();
      this.parent = chat.host;
      ({ id: this._friendId, name: this._friendName } = chat.friend);
    }
    super.show(chat);
  }

  protected override opened(chat?: FriendChat) {
    const { lb_name, lb_chat, input_text } = this._view;
    super.opened();
    input_text.text = this._drafts.get(this._friendId) ?? '';
    lb_name.text = this._friendName;
    lb_chat.x = lb_name.x + lb_name.width + AFTER_NAME;
    if (chat?.isChosen) this.beginWriting();
  }

  override hide() {
    if (this.isShow) {
      this.keepDraft(this._friendId, this._view.input_text.text, this.unsent);
      this._panel.removeCells();
      Global.model.friends.setHasNewMsg(this._friendId, false);
    }
    super.hide();
  }

  /** A line that was sent just before closing is written again only if the server doesn't take it. */
  private keepDraft(friendId: string, written: string, unsent: string) {
    this._drafts.set(friendId, unsent);
    if (unsent === written) return;
    MessageManager.once(EventEnum.CHAT_RESULT, this, () => {
      if (this._drafts.get(friendId) === unsent) this._drafts.set(friendId, written);
    });
  }

  protected override get entries() {
    return Global.model.chat.getSecretMsgById(this._friendId);
  }

  protected override onPushMsg({ channel, senderId, targetId }: ChatLine) {
    const partner = senderId === Global.model.user.id ? targetId : senderId;
    if (channel === SECRET && partner === this._friendId) this.addNewest();
  }

  /** The input is always there; sending tells what is missing. */
  protected override updateLimit() {
    this._view.box_limit.visible = this._view.btn_location.visible = false;
  }

  protected override send(content: string): boolean {
    const { friends, tips, user } = Global.model;
    const [lv] = levelsOf(SECRET, (key) => user.getGameSetVo(key)?.value);
    if (user.lv < lv) tips.showCommonTip(Lang.get(TEXT_MY_LEVEL, lv));
    else if (friends.isInMyBlacklist(this._friendId, this._friendName)) tips.showTip(TIP_BLACKLISTED);
    else return this.sendTo(SECRET, content, this._friendId, this._friendName);
    return false;
  }
}
