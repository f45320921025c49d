/*
 * Runs the member page. Opening it requests the members, and the list is filled from the model
 * when the member events arrive. A click on a row gathers that member's data and opens the options
 * menu beside the row, while the exit button leads through `leave` to a question or to a request
 * about the second leader.
 */
import { EventEnum } from '../../../core/EventEnum';
import type { OptPlayerData } from '../../../core/FriendsEnum';
import { Global } from '../../../core/Global';
import type { PointerInput } from '../../../kit/display/Node';
import { isFilledAnew } from '../../../ui/frame/fillAnew';
import { UIBase } from '../../../ui/UIBase';
import { UIEnum } from '../../../ui/UIEnum';
import { UIManager } from '../../../ui/UIManager';
import { FamilyPosition, FamilyTip } from '../terms';
import type { FamilyMemberItem } from './FamilyMemberItem';
import { FamilyMemberListUI } from './FamilyMemberListUI';

/** Within so many pixels of the list's right edge, the menu opens to the left. */
const MENU_ROOM = 351;

export class FamilyMemberMediator extends UIBase<InstanceType<typeof FamilyMemberListUI>> {
  override get mdrName() {
    return 'FamilyMemberMediator';
  }

  protected override initMdr() {
    const ui = (this._view = new FamilyMemberListUI());
    ui.list_1.clickHandler = (row, _index, input) => this.showOptions(row, input);
    ui.btn_exit.on('click', this, this.leave);
  }

  protected override registerN() {
    this.subscribe(EventEnum.FAMILY_MEMBER_LIST, this.fill);
    this.subscribe(EventEnum.FAMILY_MEMBER_CHANGE, this.fill);
  }

  protected override opened() {
    // Clears rows from an earlier visit until the answer arrives, unless the page is being filled
    // anew.
    if (!isFilledAnew()) this._view.list_1.array = [];
    Global.model.familyProxy.send857_memberList();
  }

  private fill() {
    // The selection is dropped because the index may belong to another member in the new list.
    this._view.list_1.selectedIndex = -1;
    this._view.list_1.array = Global.model.family.memberDatas;
  }

  private showOptions(row: FamilyMemberItem, { stageX, stageY }: PointerInput) {
    const { family, user } = Global.model;
    const member = row.dataSource;
    // There is no menu for an empty row or for the player himself.
    if (!member || member.id === user.id) return;
    const { id, name, lv, sex, power, familyId, teamId } = member;
    // Translates the guild's member record into the shape that the options menu takes. Several
    // fields change their names, and `online` is the reverse of `status`, whose 0 means online.
    const player: OptPlayerData = {
      id,
      name,
      lv,
      sex,
      power,
      familyId,
      teamId,
      online: !member.status,
      vipLv: member.vip,
      familyname: member.familyName,
      familyPosition: member.rank,
      isLeader: member.teamIsLeader,
      canOptPositions: family.getMemberPositionOptions(member.rank),
    };
    const { list_1: list } = this._view;
    // The pointer comes in stage coordinates, while the comparison below needs them relative to
    // the list.
    const { x, y } = list.globalToLocal(stageX, stageY);
    // 0 keeps the menu's usual side and -1 turns it round. The list is 1004 + 18 = 1022 wide, so a
    // click at x 671 or beyond (1022 - 351) turns it to the left; a click in the lower half turns
    // it upwards.
    const direction = [x < list.width - MENU_ROOM ? 0 : -1, y > list.height / 2 ? -1 : 0] as const;
    UIManager.show(UIEnum.PLAYER_OPTIONS, {
      player,
      options: family.getMemberOptions(member.rank),
      anchor: row,
      direction,
    });
  }

  private leave() {
    const { family, familyProxy, tips, user } = Global.model;
    const isLeader = user.data.commonData.familyOffice === FamilyPosition.LEADER;
    // A leader whose guild has others in it first asks the server for the second leader. A leader
    // who is alone is asked about dissolving the guild and an ordinary member about leaving it;
    // either way a yes sends the same leave request.
    if (isLeader && family.myFamily?.count !== 1) familyProxy.send886_getFamilySecondLeader();
    else
      tips.showTip(
        isLeader ? FamilyTip.ASK_DISSOLVE : FamilyTip.ASK_LEAVE,
        (yes) => yes && familyProxy.send865_familyLeave(),
      );
  }
}
