/*
 * Offers players to invite from three sources, one for each tab. Choosing a tab, opening the popup
 * and the subscribed events all lead to refresh, which reads the tab's people and fills the list.
 * The press on a button hands the person to the team model, whose checks decide whether an
 * invitation is sent.
 */
import type { PlayerData } from '#proto/common';
import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import { Lang } from '../../../core/Lang';
import type { LinePlayer } from '../../../ui/cells/PlayerLine';
import { CloseHandle } from '../../../ui/CloseHandle';
import { UIBase } from '../../../ui/UIBase';
import { UiModel } from '../../../ui/UiModel';
import { TeamInviteUI } from './teamPopupsUI';

interface Invitee extends LinePlayer {
  readonly id: string;
  readonly teamId: string;
}

function inSight({ commonData, sex, teamId }: PlayerData): Invitee {
  // Needs commonData to be set. The family name changes its spelling to the one PlayerLine uses.
  const { id, name, lv, familyName } = commonData!;
  return { id, name, lv, sex, teamId, familyname: familyName };
}

/**
 * In the order of the tab labels. The people are functions so that every refresh reads the present
 * state; ifEmpty is the key of the text for an empty list.
 */
const tabs: { people(): readonly Invitee[]; ifEmpty: number }[] = [
  { people: () => Global.model.friends.friendList, ifEmpty: 3199 },
  { people: () => Global.model.team.getNearbyFamilyPeople().map(inSight), ifEmpty: 3200 },
  { people: () => Global.model.team.getNearbyPeople().map(inSight), ifEmpty: 3201 },
];

/** Whom the player can invite: friends, his guild nearby, anybody nearby. */
export class TeamInviteMediator extends UIBase<InstanceType<typeof TeamInviteUI>> {
  protected override _loadAssets = [`${UiModel.UI_PATH}Team.atlas`];
  /**
   * What the list now shows. Rendering and clicking both index into it, so a press meets the
   * person who was drawn in that row.
   */
  private _people: readonly Invitee[] = [];

  override get mdrName() {
    return 'TeamInviteMediator';
  }

  /** To a tab, counted from 0. */
  override jump(index: number) {
    // While the popup is open, changing the tab is enough, since its handler refreshes. Otherwise
    // opened picks the tab from _jumpPage.
    if (this.isShow) this._view.tab_type.selectedIndex = index;
    else super.jump(index);
  }

  protected override initMdr() {
    const ui = (this._view = new TeamInviteUI());
    new CloseHandle(this, ui.btn_close);
    ui.tab_type.selectHandler = () => {
      // Those of another tab have not moved: a press on them is meant.
      ui.list_people.array = [];
      this.refresh();
    };
    ui.list_people.renderHandler = ({ player }, index) => player.show(this._people[index]);
    ui.list_people.clickHandler = ({ btn_invite }, index, { target }) => {
      const { lv, id, name, teamId } = this._people[index];
      if (target === btn_invite) Global.model.team.inviteToTeam(String(lv), id, name, teamId);
    };
    this.mobileScaleShow(ui);
  }

  protected override registerN() {
    this.subscribe(EventEnum.UPDATE_TEAM_MEMBER, this.refresh);
    this.subscribe(EventEnum.FRIEND_LSIT_INIT, this.refresh);
  }

  protected override opened() {
    // A negative page falls back to the first tab, so -1 gives 0.
    this._view.tab_type.selectedIndex = Math.max(0, this._jumpPage);
    // Called outright, as the index may be unchanged and its handler then has nothing to report.
    this.refresh();
    // Once for each opening: the answer refreshes the tab, and may be empty again.
    Global.model.friendsProxy.getFriendList();
  }

  private refresh() {
    const { tab_type, list_people, lb_tip } = this._view;
    const tab = tabs[tab_type.selectedIndex];
    // No tab has the index -1, for example, and then the list stays as it is.
    if (!tab) return;
    // The assignment runs from right to left: _people is set before the list gets its array, so
    // its render handler already finds the new people.
    list_people.array = this._people = tab.people();
    lb_tip.showIf(!this._people.length, Lang.get(tab.ifEmpty));
  }
}
