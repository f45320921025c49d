/*
 * Fills the window in which a player thanks his helpers, and sends the thanks he has chosen.
 * `initMdr` wires the buttons and builds the choice of texts once; `opened` reads the first
 * waiting record of the post station and derives helpers, title and rewards from it. `_record` and
 * `_helpers` hold that state for the buttons until the next opening. The friend list may arrive
 * later, so its event shows the helpers again.
 */
import { PostStationEnum, type PostStationInfo } from '#proto/poststation';
import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import { Lang } from '../../../core/Lang';
import { CloseHandle } from '../../../ui/CloseHandle';
import { UIBase } from '../../../ui/UIBase';
import { choiceRow } from '../../../ui/widgets/choiceRow';
import { UIComboBox, UIComboBoxVo } from '../../../ui/widgets/UIComboBox';
import { kindText } from '../look';
import { bossKindOf, columnOf, readThanks } from '../terms';
import { befriend, type HelpPlayer } from './FamilyHelpThanksSendItemRender';
import { helperCell } from './FamilyHelpThanksSendItemUI';
import { CHOICE_WIDTH, FamilyHelpThanksSendUI } from './FamilyHelpThanksSendUI';

const TEXT_HELPED_AT = 3899;
/** More helpers scroll. */
const IN_VIEW = 6;
const KIND = PostStationEnum.FAMILYHELPBOSSTHANKS;

/** The player thanks those who have helped him, for the oldest help that waits for it. */
export class FamilyHelpSendModule extends UIBase<InstanceType<typeof FamilyHelpThanksSendUI>> {
  private _words!: UIComboBox;
  private _record: PostStationInfo | undefined;
  private _helpers: HelpPlayer[] = [];

  override get mdrName() {
    return 'FamilyHelpSendModule';
  }

  protected override initMdr() {
    const ui = (this._view = new FamilyHelpThanksSendUI());
    this.mobileScaleShow(ui);
    new CloseHandle(this, ui.but_close);
    ui.box_goto.on('click', this, this.befriendAll);
    ui.box_send.on('click', this, this.send);
    // The setting lists text ids cut at `;`: `12;15` makes two choices, 0 and 1, each showing the
    // text of its id.
    const textIds = Global.model.familyHelp.getHelpValueByKey('helperwords').split(';');
    this._words = new UIComboBox(ui.box_chatselect, choiceRow('FamilyHelp/choice.png', CHOICE_WIDTH));
    this._words.array = textIds.map((id, index) => new UIComboBoxVo(index, id, Lang.get(Number(id))));
  }

  protected override registerN() {
    this.subscribe(EventEnum.FRIEND_LSIT_INIT, this.showHelpers);
  }

  protected override opened() {
    const ui = this._view;
    const { battleBoss, friends, friendsProxy, postStation, familyHelp } = Global.model;
    // Asked for only while the list is empty. The answer is not awaited; `FRIEND_LSIT_INIT` brings
    // the rows up to date.
    if (!friends.friendList.length) friendsProxy.getFriendList();
    this._record = postStation.getListByType(KIND)?.at(0);
    const { bossId, helpers } = readThanks(this._record?.store ?? '');
    // Each opening starts with fresh copies on which no friend request counts as sent.
    this._helpers = helpers.map((helper) => ({ ...helper, isSend: false }));
    const { spaceX } = ui.list_players;
    // As wide as the helpers in view, with gaps only between them: three take 3 cells and 2 gaps,
    // eight take 6 cells and 5 gaps. With none the sum would be minus one gap, hence the lower
    // bound of 0.
    ui.list_players.width = Math.max(
      Math.min(helpers.length, IN_VIEW) * (helperCell.width + spaceX) - spaceX,
      0,
    );
    this.showHelpers();
    ui.list_players.scrollTo(0);

    const boss = battleBoss.getFieldBossVoById(bossId);
    ui.lbl_title.text = boss
      ? `${Lang.get(TEXT_HELPED_AT)}：${kindText(boss)}${boss.bossName} ${Global.model.user.getRoleLvStrByLv(boss.level)}`
      : '';
    // The setting has one column for each kind of boss, cut at `#`: with `a#b`, kind 0 gets `a`
    // and kind 1 gets `b`. Without a known boss both reward cells are given undefined and the
    // title is blank.
    ui.cell_own.dataSource = boss && columnOf(familyHelp.getHelpValueByKey('neederreward'), bossKindOf(boss));
    ui.cell_helpers.dataSource = boss && familyHelp.getHelpValueByKey('helpboxid');
  }

  private showHelpers() {
    this._view.list_players.array = this._helpers;
  }

  private befriendAll() {
    // Those who are friends already are left out, so they get no second request.
    this._helpers.filter(({ id }) => !Global.model.friends.isMyFriend(id)).forEach(befriend);
    this.showHelpers();
  }

  private send() {
    const textId = Number(this._words.selectedItem?.type);
    // The record's id tells the server which help is meant. The window closes at once, without
    // waiting for an answer, and also when there was no record.
    if (this._record) Global.model.familyHelpProxy.send943_FamilyHelpGetReward(this._record.id, KIND, textId);
    this.hide();
  }
}
