/*
 * Lets the player pick a server from tabs of groups. The caller hands over the groups and a
 * handler; choosing a tab fills one of two server lists, and choosing a server notes its sid in
 * LoginModel, tells the handler and closes the window. The groups and the handler last from one
 * opening to the next unless replaced or cleared.
 */
import { Single, single } from '../../core/single';
import { LoginModel } from '../../net/login/LoginModel';
import { LoginGameServerListUI } from './LoginGameServerListUI';
import type { ServerGroup, ShownServer } from './serverGroups';

type Chosen = (name: string, state: number) => void;

/** The list of servers, by groups. */
export class LoginGameServerListMediator extends Single {
  private readonly _view = new LoginGameServerListUI();
  private _groups: ServerGroup[] = [];
  private _handler: Chosen | undefined;

  static show(groups: ServerGroup[], handler: Chosen) {
    single(LoginGameServerListMediator).open(groups, handler);
  }

  constructor() {
    super();
    const ui = this._view;
    ui.btn_close.on('click', this, () => ui.close());
    // However the window closes, the caller's handler is dropped, so a choice can reach it only
    // while its own opening lasts.
    ui.closeHandler = () => (this._handler = undefined);
    ui.list_tab.renderHandler = (cell, index) => {
      cell.btn.label = (ui.list_tab.getItem(index) as ServerGroup).name;
      cell.btn.selected = index === ui.list_tab.selectedIndex;
    };
    ui.list_tab.selectHandler = (index) => this.showGroup(index);
    for (const servers of [ui.list_server1, ui.list_server2]) {
      servers.renderHandler = (cell, index) => {
        const server = servers.getItem(index) as ShownServer;
        const player = server.player_name || '';
        cell.btn.selected = index === servers.selectedIndex;
        cell.img_state.skin = LoginModel.instance.getServerStateUrl(Number(server.status));
        cell.lb_serverName.text = server.name;
        // The character has a line below it.
        cell.lb_serverName.height = player ? 36 : 56;
        cell.lb_roleName.text = player;
        cell.sp_player.visible = !!player;
        cell.lb_roleLv.text = levelText(server);
        cell.sp_tuijian.visible = !!server.isRecommend;
      };
      servers.selectHandler = (index) => this.choose(servers.getItem(index) as ShownServer | undefined);
    }
  }

  /**
   * Expects the order that serverGroups gives: the visited servers at 0, the recommended at 1. The
   * groups must be stored before a tab is selected, since showGroup reads them from the field.
   */
  private open(groups: ServerGroup[], handler: Chosen) {
    const ui = this._view;
    ui.popup();
    this._groups = groups;
    this._handler = handler;
    // Back to -1 first, so that selecting 0 or 1 below is a change even when the same tab was open
    // last time.
    ui.list_tab.selectedIndex = -1;
    ui.list_tab.array = groups;
    // A newcomer has visited none.
    ui.list_tab.selectedIndex = groups[0]?.dataArr.length ? 0 : 1;
  }

  /** The visited servers have a list of their own, so that it keeps its place. */
  private showGroup(index: number) {
    const { list_server1: visited, list_server2: others } = this._view;
    const [shown, hidden] = index === 0 ? [visited, others] : [others, visited];
    hidden.array = [];
    hidden.visible = false;
    shown.visible = true;
    // The last choice is taken back before the new servers come, or the cell at the same place
    // would be drawn as selected.
    shown.selectedIndex = -1;
    shown.array = this._groups[index]?.dataArr;
    shown.scrollTo(0);
    this._view.lb_none.visible = !shown.array?.length;
  }

  private choose(server: ShownServer | undefined) {
    // Taking a selection back to -1 leaves no server at that index, and must neither change the
    // sid nor close the window.
    if (!server) return;
    LoginModel.instance.rungameInfo.sid = String(server.sid);
    this._handler?.(server.name, Number(server.status));
    this._view.close();
  }
}

function levelText({ player_level: level, player_zhuangshen: rebirth }: ShownServer) {
  if (!level) return '';
  // Rebirth 2 with level 80 gives 2转80级. Number() makes a rebirth of 0, '0' or undefined count as
  // none, which leaves 80级.
  return Number(rebirth) ? `${rebirth}转${level}级` : `${level}级`;
}
