/*
 * Lets the player type a name and passes it on as a request for friendship or for the blacklist.
 * The relation given at opening picks title and prompt, and is read again from `_params` when he
 * sends. Sending doesn't close the dialog: the field is emptied once the server has accepted the
 * name, ready for another.
 */
import { RelationshipEnum } from '#proto/friend';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';
import { CloseHandle } from '../../ui/CloseHandle';
import { UIBase } from '../../ui/UIBase';
import { UIEnum } from '../../ui/UIEnum';
import { UiModel } from '../../ui/UiModel';
import { FriendsSearchUI } from './FriendsSearchUI';
import { FriendTip } from './terms';

const TEXT_FRIEND_PROMPT = 3231;
const TEXT_BLACKLIST_PROMPT = 3232;

/** Takes the name of a friend to be, or of one for the blacklist. */
export class FriendsSearchMediator extends UIBase<InstanceType<typeof FriendsSearchUI>, RelationshipEnum> {
  protected override _loadAssets = [`${UiModel.UI_PATH}${UIEnum.FRIEND}.atlas`];

  override get mdrName() {
    return 'FriendsSearchMediator';
  }

  protected override initMdr() {
    const ui = (this._view = new FriendsSearchUI());
    new CloseHandle(this, ui.btn_close);
    ui.btn_send.on('click', this, this.send);
    ui.input_name.on('enter', this, this.send);
    this.mobileScaleShow(ui);
  }

  protected override registerN() {
    // A name that nobody has stays, to be mended.
    this.subscribe(EventEnum.RELATION_ADDED, () => (this._view.input_name.text = ''));
  }

  /**
   * One view serves both relations, so title, prompt and text are set anew at each opening.
   */
  protected override opened(relation: RelationshipEnum) {
    const { img_title, input_name } = this._view;
    const isFriendly = relation === RelationshipEnum.FRIEND;
    img_title.skin = isFriendly ? 'Friend/tianjiahaoyou.png' : 'Friend/tjhmd.png';
    input_name.prompt = Lang.get(isFriendly ? TEXT_FRIEND_PROMPT : TEXT_BLACKLIST_PROMPT);
    input_name.text = '';
  }

  private send() {
    const { friendsProxy, tips } = Global.model;
    const { input_name } = this._view;
    // " pal " is sent as "pal"; blanks alone bring the tip and no request.
    const name = input_name.text.trim();
    if (!name) return tips.showTip(FriendTip.EMPTY);
    // Blacklisting goes through a question first, a request for friendship doesn't.
    if (this._params === RelationshipEnum.BLACKLIST) friendsProxy.blacklist(name);
    else friendsProxy.addFriend(name, this._params!);
  }
}
