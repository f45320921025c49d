/*
 * Lists the applications that wait in the team model and lets the captain answer them one by one
 * or all together. Every answer goes through the model's answerApplications; the view keeps no
 * copy but draws the list again when one of the subscribed events arrives.
 */
import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import { CloseHandle } from '../../../ui/CloseHandle';
import { UIBase } from '../../../ui/UIBase';
import { UiModel } from '../../../ui/UiModel';
import { TeamRequestUI } from './teamPopupsUI';

/** Who asks to join the player's team. */
export class TeamApplyMediator extends UIBase<InstanceType<typeof TeamRequestUI>> {
  protected override _loadAssets = [`${UiModel.UI_PATH}Team.atlas`];

  override get mdrName() {
    return 'TeamApplyMediator';
  }

  protected override initMdr() {
    const { team } = Global.model;
    const ui = (this._view = new TeamRequestUI());
    new CloseHandle(this, ui.btn_close);
    ui.list_people.renderHandler = ({ player }, index) => {
      const { name, lv, sex, familyName } = team.applyInfoArr[index];
      player.show({ name, lv, sex, familyname: familyName });
    };
    ui.list_people.clickHandler = ({ btn_agree, btn_refuse }, index, { target }) => {
      // Wrapped in an array because answerApplications takes a list.
      const one = [team.applyInfoArr[index]];
      // A press elsewhere on the row does nothing. Only agreeing needs a free seat; refusing works
      // in a full team too.
      if (target === btn_refuse) team.answerApplications(one, false);
      else if (target === btn_agree && team.checkEnough(['checkMyTeamHasSeat']))
        team.answerApplications(one, true);
    };
    // Agrees only to as many as there are seats, the oldest first: with three members of at most
    // five, two are accepted and a third applicant goes on waiting.
    ui.btn_allagree.on('click', this, () => {
      if (team.checkEnough(['checkHasApply', 'checkMyTeamHasSeat']))
        team.answerApplications(team.getAgreeApplyMax(), true);
    });
    ui.btn_allrefuse.on('click', this, () => {
      if (team.checkEnough(['checkHasApply'])) team.answerApplications(team.applyInfoArr, false);
    });
    this.mobileScaleShow(ui);
  }

  protected override registerN() {
    this.subscribe(EventEnum.UPDATE_APPLY_TEAM, this.opened);
    // Who is captain no longer has no applications.
    this.subscribe(EventEnum.UPDATE_TEAM_MEMBER, this.opened);
    this.subscribe(EventEnum.TEAM_RESET, this.opened);
  }

  /**
   * Serves as the refresh as well: the events above call it while the popup is open.
   */
  protected override opened() {
    const { applyInfoArr } = Global.model.team;
    this._view.list_people.array = applyInfoArr;
    this._view.note.showIf(!applyInfoArr.length);
  }
}
