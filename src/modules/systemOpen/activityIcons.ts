/*
 * Keeps the menu buttons of operation activities in step with the server. Each message brings the
 * whole list, which is compared with the ids kept from the message before: after [1, 2], a list of
 * [2, 3] switches on 2 and 3, refreshes the icon of 2 and switches off 1.
 */
import { type SC843_ActivityShowIcon, SC843_ActivityShowIconSchema } from '#proto/activity';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { ClientSocket } from '../../net/ClientSocket';
import { HongdianManager } from '../../ui/hongdian/HongdianManager';
import { UIEnum } from '../../ui/UIEnum';

/** The buttons of those that ran when the server last told. */
let operationIconList: readonly number[] = [];

export function watchActivityIcons() {
  ClientSocket.listen(SC843_ActivityShowIconSchema, watchActivityIcons, onActivityShowIconRspd);
}

/** The server names all operation activities that run: each has a button of the menu, and no others have. */
export function onActivityShowIconRspd({ list }: SC843_ActivityShowIcon) {
  const { systemPrem, tabBase } = Global.model;
  // Taken before the list is replaced below; otherwise nothing would ever be found to have ended.
  const before = operationIconList;
  // Keys without an icon row or a menu row drop out, so each id that is kept has a menu row to
  // reset later.
  const running = list.flatMap(({ key, value }) => {
    const icon = tabBase.tbActivityIconData[key];
    const row = icon && tabBase.tbMainMenuData[icon.sysID];
    return row ? [{ icon, row, value }] : [];
  });
  const ids = (operationIconList = running.map(({ row }) => row.id));
  for (const { icon, row, value } of running) {
    // Icon and data come before the switch, which tells the menus at once.
    row.dynamicIcon = icon.iconSkin;
    row.data = icon.id;
    systemPrem.switchSysBtn(row.id, true);
    HongdianManager.instance.changeHongDianValue(`${UIEnum.OPERATION_ACTIVITY}_${row.id}`, value);
  }
  for (const id of before) {
    if (ids.includes(id)) MessageManager.event(EventEnum.SYS_OPEN_CHANGE_ICON, id);
    else {
      Object.assign(tabBase.tbMainMenuData[id], { dynamicIcon: '', data: undefined });
      systemPrem.switchSysBtn(id, false);
    }
  }
}
