import { type FriendInfo, RelationshipEnum } from '#proto/friend';
import { EventEnum } from '../../core/EventEnum';
import { FriendsEnum, type OptPlayerData } from '../../core/FriendsEnum';
import { Global } from '../../core/Global';
import type { Node, Point } from '../../kit/display/Node';
import { line } from '../../kit/host/line';
import { stage } from '../../kit/stage/Stage';
import { AppModule } from '../../ui/AppModule';
import { isFilledAnew } from '../../ui/frame/fillAnew';
import { UIBase } from '../../ui/UIBase';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { FriendsSearchMediator } from './FriendsSearchMediator';
import { FriendUI } from './FriendUI';
import { FRIEND_APPLICATION } from './terms';

const { RECENT, FRIEND, BLACKLIST } = FriendsEnum.SELECT_TYPE;
/** Why a tab is empty: the texts follow it, by `SELECT_TYPE`. */
const emptyNotes = ['还没有与好友私聊过', '还没有好友，点击下方按钮添加吧', '黑名单是空的'];

/** The friends page: recent contacts, friends and blacklist, and beside them the private chat. */
export class FriendsMediator extends UIBase<InstanceType<typeof FriendUI>> {
  /** With whom the chat is. It outlasts the blacklist tab and the page. */
  private _partner: OptPlayerData | undefined;

  override get mdrName() {
    return 'FriendsMediator';
  }

  protected override initMdr() {
    const ui = (this._view = new FriendUI());
    ui.tab_friend.selectHandler = (index) => {
      // Those of another tab have not moved: a press on them is meant.
      ui.list_people.array = [];
      this.tabHandler(index);
    };
    ui.btn_application.on('click', this, () => UIManager.show(FRIEND_APPLICATION));
    ui.btn_add.on('click', this, () => {
      const relation = this.isBlacklist ? RelationshipEnum.BLACKLIST : RelationshipEnum.FRIEND;
      AppModule.getInstance().showView(FriendsSearchMediator, relation);
    });
  }

  protected override registerN() {
    this.subscribe(EventEnum.FRIEND_LSIT_INIT, this.listArrived);
    this.subscribe(EventEnum.SHOW_FRIEND_CHAT, this.openChat);
    this.subscribe(EventEnum.SHOW_FRIEND_OPEION, this.openOptions);
    this.subscribe(EventEnum.UPDATE_FRIEND_CHAT_HONGDIAN, this.fill);
  }

  protected override opened() {
    const { friendsProxy } = Global.model;
    if (!isFilledAnew()) {
      this._view.list_people.array = [];
      this._view.note.showIf(false);
    }
    friendsProxy.getFriendList();
    friendsProxy.getFriendApplyList();
  }

  override hide() {
    if (this.isShow) {
      this.hideChat();
      AppModule.getInstance().hideView(FriendsSearchMediator);
      UIManager.hide(UIEnum.PLAYER_OPTIONS);
    }
    super.hide();
  }

  private get isBlacklist(): boolean {
    return Global.model.friends.curType >= BLACKLIST;
  }

  private listArrived() {
    // Either of them may have ended the friendship, also while the page was closed.
    if (this._partner && !Global.model.friends.isMyFriend(this._partner.id)) {
      this.hideChat();
      this._partner = undefined;
    }
    const { tab_friend } = this._view;
    const index = Global.model.friends.curType - 1;
    if (tab_friend.selectedIndex === index) this.tabHandler(index);
    else tab_friend.selectedIndex = index;
  }

  private tabHandler(index: number) {
    if (index < 0) return;
    Global.model.friends.curType = index + 1;
    this._view.btn_add.label = this.isBlacklist ? '添 加' : '添加好友';
    if (this.isBlacklist) this.hideChat();
    // One that stands keeps what is being typed.
    else if (this._partner && !Global.model.friends._checkId) this.showChat(this._partner);
    this.fill();
  }

  private fill() {
    const { friends } = Global.model;
    const { curType, friendList, blackList } = friends;
    const { list_people, note, lb_count } = this._view;
    const rows =
      curType === RECENT ? friends.getFriendChatRecent() : curType === FRIEND ? friendList : blackList;
    list_people.array = rows;
    note.showIf(!rows.length, emptyNotes[curType - 1]);
    const online = friendList.filter((friend) => friend.online).length;
    lb_count.text = `好友在线 ${online}/${friendList.length}`;
  }

  private openChat(friend: OptPlayerData) {
    this.hideChat();
    this.showChat(friend, true);
    this._view.list_people.refresh();
  }

  private showChat(friend: OptPlayerData, isChosen = false) {
    this._partner = friend;
    this._view.img_idle.visible = false;
    Global.model.friends._checkId = friend.id;
    Global.model.friends.setHasNewMsg(friend.id, false);
    UIManager.show(UIEnum.FRIEND_CHAT, { host: this._view.box_ui, friend, isChosen });
  }

  private hideChat() {
    UIManager.hide(UIEnum.FRIEND_CHAT);
    this._view.img_idle.visible = true;
    Global.model.friends._checkId = '';
  }

  /**
   * What they offer depends on his team and guild: of those only the list tells, when it is asked for. Who has pressed
   * something else by then has no more use for them.
   */
  private openOptions(anchor: Node, player: FriendInfo) {
    const { autoPlay, friendsProxy } = Global.model;
    const { touchedAt } = autoPlay;
    const at = { x: stage.mouseX, y: stage.mouseY };
    friendsProxy.getFriendList();
    line.whenAnswered(
      () => this.isShow && autoPlay.touchedAt === touchedAt && this.showOptions(anchor, player.id, at),
    );
  }

  private showOptions(anchor: Node, id: string, at: Point) {
    const { friends } = Global.model;
    const player = friends.isMyFriend(id) ?? friends.isInMyBlacklist(id);
    if (!player) return;
    const { list_people } = this._view;
    const isLow = list_people.globalToLocal(at.x, at.y).y > list_people.height / 2;
    const options = friends.getFriendOptions(player);
    UIManager.show(UIEnum.PLAYER_OPTIONS, { player, options, anchor, at, direction: [0, isLow ? -1 : 0] });
  }
}
